// Where a successful payment leads.

import type {RouteName} from '@/routes'
import {Channel} from '@/Service/records/lot'
import type {PayKind} from '@/Service/records/pay'
import {Payer} from '@/Service/records/pay'
import {is} from '@/Utils/codes'
import type {Entries, Item} from './terms'

/** All that the result page shows and opens. */
export type PayResultObj = {
  /** The success picture, or else the document. */
  ImageUrlFlag: boolean
  textTips: string
  /** Shows the line with the link `successText` to `routeName`. */
  isSucess: boolean
  successText: string
  successRightText: string
  routeName: RouteName
  /** Shows the button `payText`. */
  isShow: boolean
  payText: string
  backBtn?: string
  backRouteName?: RouteName
  backRouteParams?: object
}

/** What was paid offline counts once the payee has seen it arrive. */
export const headlineOf = (offline?: boolean) => (offline ? '已发送，等待对方确认' : '支付成功')

const paid: PayResultObj = {
  ImageUrlFlag: true,
  textTips: headlineOf(),
  isSucess: true,
  successText: '资金管理',
  successRightText: '中查看支付记录',
  routeName: 'AccountList',
  isShow: false,
  payText: '继续支付',
}

const back = (backBtn?: string, backRouteName?: RouteName, backRouteParams: object = {}) => ({
  backBtn,
  backRouteName,
  backRouteParams,
})

const toList = (backBtn: string, list: RouteName) => ({...back(backBtn, list), successRightText: '查看支付记录'})

const asOpenerSays = ({params}: Item) => back(params.backBtn, params.backRouteName, params.backRouteParams)

const liveScreenOf = ({info}: Item) =>
  is(info.marketAucStatus, Channel.directPurchase) ? 'SuperMarketAucDetail' : 'AuctionCenterDetails'

/** The kinds that have a result page. */
const resultPages: {[Kind in PayKind]?: (item: Item) => Partial<PayResultObj>} = {
  order: ({route}) => (route === 'OffLinePay' ? back : toList)('前往订单管理', 'OrderManagement'),
  listingDeposit: () => toList('返回列表', 'ListingList'),
  auctionDeposit: () => toList('返回列表', 'OfferByAuctionList'),
  feeTopUp: () => toList('返回列表', 'OfferByAuctionList'),
  signUp: item => {
    const {backRouteName, backRouteParams, enterInfo} = item.params
    return back('返回', backRouteName ?? liveScreenOf(item), backRouteParams ?? {id: enterInfo?.aucId})
  },
  bill: ({params}) => back('返回提单详情', 'BuyBillDetail', {id: params.billId}),
  firstFee: ({params}) => back('返回合同', 'BuyContractDetail', {conId: params.conId}),
  poundFee: item => (item.params.backBtn ? asOpenerSays(item) : back('返回提单列表', 'BuyBillList')),
  breachBond: ({params: {type, id}}) =>
    back('返回违约详情', is(type, Payer.buyer) ? 'BuyBreachDetail' : 'SaleBreachDetail', {id}),
  advance: asOpenerSays,
  refund: asOpenerSays,
  feeStatement: item => ({
    ...(item.params.backBtn ? asOpenerSays(item) : back('返回列表', 'ServiceFeeSettlement')),
    successText: '服务费对账结算',
    routeName: 'ServiceFeeSettlement',
  }),
}

/** A screen above the payment page, or with `aboveHome` alone above the home tab; none leads back to the opener. */
export function resultOf(
  item: Item,
  {offline}: Entries,
): {name: RouteName; params: object; aboveHome?: true} | undefined {
  const {route, kind, params} = item
  if (route === 'AllPay' && kind === 'order') {
    return {name: 'PayResultNew', params: {id: params.trdOrderId, payer: params.payer, offline}}
  }
  if (route === 'AllPay' && kind === 'signUp') {
    return {name: liveScreenOf(item), params: {id: params.enterInfo?.aucId, souce: 'pay'}, aboveHome: true}
  }
  const own = kind && resultPages[kind]?.(item)
  const outcome = {...paid, ImageUrlFlag: !offline, textTips: headlineOf(offline)}
  return own && {name: 'PayResult', params: {obj: {...outcome, ...own}}}
}
