/*
 * Maps document titles to page names and turns such a map into menu rows. The titles are both the
 * text of a row and its key in Menu, and the rows follow the order written here.
 */
import {h5Address} from '@/Components/Web/h5Address'
import {navigator} from '@/State/navigator'

/** The platform's documents by title, each with its name on the H5 site. */
export const agreements = {
  渡鸥网入市协议: 'enterMarket',
  渡鸥网个人会员入市申请须知: 'individualBidding',
  渡鸥网企业会员入市申请须知: 'corporateBidding',
  渡鸥网交易风险说明书: 'tradingRisk',
  电子签章会员须知: 'signature',
  高级会员服务协议: 'seniorMember',
  用户协议: 'userProtocol',
  隐私政策: 'privacy',
  个人信息收集清单: 'personInfoCollect',
  第三方信息收集清单: 'personInfoShare',
  应用权限说明: 'appRootInfo',
}

export const tradingRules = {
  渡鸥网平台交易规则总则: 'tradeRuleAll',
  买方交易规则: 'buyerTradeRule',
  卖方交易规则: 'sellerTradeRule',
  交收规则: 'settlementRule',
  保证金与服务费规则: 'serverPrice',
  异议规则: 'objectionRule',
  违约规则: 'defaultRule',
}

/**
 * The entry 隐私政策 with the name privacy, for example, opens policy/privacy under its own title.
 */
export const documentRows = (documents: Record<string, string>) =>
  Object.entries(documents).map(([title, name]) => ({
    title,
    onPress: () =>
      navigator.navigate('PrivacyPolicy', {title, PrivacyUrl: h5Address(`policy/${name}`, {}, 'h5HttpsUrl')}),
  }))
