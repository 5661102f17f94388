/*
 * Shows the logo, the platform's name and one introduction text.
 */
import {Card, Column} from '@/Kit/Layout'
import {Logo} from '@/Kit/Logo'
import {Page} from '@/Kit/Page'
import {Text} from '@/Kit/Text'

/**
 * With || a variable set to an empty string falls back to the built-in text too. Expo puts
 * EXPO_PUBLIC_ values into the bundle when it is built, so a new text needs a new bundle.
 */
const introduction =
  process.env.EXPO_PUBLIC_ABOUT_TEXT ||
  '渡鸥网是面向废钢及再生资源行业的线上交易平台，为产废企业、贸易商和钢厂等终端用户提供交易、结算、交收、物流与金融的一站式服务。' +
    '平台设有现货挂牌、采购求购和秒杀竞价等多种交易方式，合同在线签署，货款经合作银行的资金账户结算，从成交到提货、验货、开票的每一步都有据可查。' +
    '平台每日发布行业资讯、钢厂调价和成交价格走势，帮助会员看清行情、把握时机。' +
    '我们希望让每一吨再生资源都卖得明白、买得放心。欢迎关注渡鸥网，与我们一起推动资源循环利用。'

export function AboutUs() {
  return (
    <Page title="关于我们" scroll>
      <Column gap={12} align="center" style={{paddingVertical: 24}}>
        <Logo size={96} />
        <Text size="title" color="word" bold>
          渡鸥网
        </Text>
      </Column>
      <Card>
        <Text size="large" color="gray6" style={{lineHeight: 27}}>
          {introduction}
        </Text>
      </Card>
    </Page>
  )
}
