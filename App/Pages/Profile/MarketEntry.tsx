import {holderLabel} from '@/Components/Qualification/papers'
import {NotContent} from '@/Kit/NotContent'
import {type RowData, Section} from '@/Kit/Rows'
import {type ApplyMarket, MarketStatus} from '@/Service/records/applications'
import {isEnterprise, isPerson} from '@/Service/records/standing'
import {is} from '@/Utils/codes'
import {ReviewCard} from './ReviewCard'
import {kindText, marketNotice, marketReview, notQualified, type Profile} from './rules'

const applicantRows = (market: ApplyMarket, isCompany: boolean): RowData[] => [
  {label: isCompany ? '申请单位名称' : '申请人姓名', value: market.entGeneralName},
  {label: '通讯地址', value: market.regionName},
  {label: '详情地址', value: market.entAddrDetail},
  {label: '统一社会信用代码', value: market.taxRegistrationNo, when: isCompany},
  {label: holderLabel('法定代表人姓名')(market), value: market.legalRep, when: isCompany},
  {label: '证件类型', value: market.certificatesType},
  {label: '证件号码', value: market.idNo},
  {label: '结算银行', value: market.cleanBank, when: isCompany},
  {label: '结算账户', value: market.cleanAccount, when: isCompany},
  {label: '移动电话', value: market.traderPhone},
  {label: '企业电话', value: market.entPhone, when: isCompany},
]

/** The tab "申请入市". */
export function MarketEntry({profile}: {profile: Profile}) {
  const {account, market} = profile
  if (is(market.status, MarketStatus.notQualified)) return <NotContent text={notQualified} />
  const isCompany = isEnterprise(account)
  const hasKind = isCompany || isPerson(account)
  const hasApplied = !is(market.status, MarketStatus.none)
  const notice = hasKind ? marketNotice(profile) : notQualified
  return (
    <>
      <ReviewCard
        review={marketReview(market)}
        kind={{label: '申请类型', value: kindText('申请', account, market), when: hasApplied}}
      />
      {hasKind && hasApplied && (
        <>
          <Section blank title={isCompany ? '申请企业信息' : '申请人信息'} rows={applicantRows(market, isCompany)} />
          <Section
            blank
            title="会员有效期"
            rows={[
              {label: '开始日期', value: market.beginTime},
              {label: '结束日期', value: market.expireTime},
            ]}
          />
        </>
      )}
      {notice ? <NotContent text={notice} /> : null}
    </>
  )
}
