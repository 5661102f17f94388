/*
 * Lays out a company's registration data, introduction and main goods. Both props may be missing;
 * the sections then stay, with empty values.
 */
import {Page} from '@/Kit/Page'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import type {ShopEnterprise} from '@/Service/records/shop'
import {formatNum} from '@/Utils/format'
import {withUnit} from '@/Utils/words'

export function CompanyProfile({company, mainGoods}: {company?: ShopEnterprise; mainGoods?: string}) {
  // The capital is multiplied by ten thousand to give 元: 500 becomes 5000000 before formatting.
  // Without a company the text is empty instead of NaN.
  const capital = company ? formatNum(Number(company.registerMoney) * 10_000) : ''
  // The founding date keeps its first ten characters, so "2015-03-01 00:00:00" shows as
  // "2015-03-01".
  return (
    <Page scroll>
      <Section
        title="公司工商信息"
        rows={[
          {label: '登记机关：', value: company?.registrationAuthority},
          {label: '成立日期：', value: company?.beginTime?.slice(0, 10)},
          {label: '经营状态：', value: company?.operateStatus},
          {label: '注册资金：', value: withUnit(capital, '元')},
          {label: '企业类型：', value: company?.entType},
        ]}
      />
      <Section title="公司介绍">
        <Text color="gray6">{company?.simpleInfo}</Text>
      </Section>
      <Section title="主营产品">
        <Text color="gray6">{mainGoods}</Text>
      </Section>
    </Page>
  )
}
