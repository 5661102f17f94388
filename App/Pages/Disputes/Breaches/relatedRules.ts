// The business that a breach comes from, as rows.

import type {RowData} from '@/Kit/Rows'
import type {RouteName} from '@/routes'
import {MarginWay} from '@/Service/records/auction'
import type {Renege} from '@/Service/records/breach'
import {BreachOrigin} from '@/Service/records/breach'
import type {Id, Side} from '@/Service/records/common'
import {sideWords} from '@/Service/records/common'
import {PaymentType} from '@/Service/records/lot'
import {AtFault} from '@/Service/records/objection'
import type {InterfaceCode} from '@/Service/records/rightCodes'
import type {Destination} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import {applicable} from '@/Utils/checks'
import {byCode, is} from '@/Utils/codes'
import {inYuan} from '@/Utils/format'
import {joined, withUnit} from '@/Utils/words'
import {sideByCode} from './breachRules'

/** A row `opens` its record, or `explains` itself in a pop-up. */
export type RelatedRow = RowData & {value?: string; opens?: Destination; explains?: true}

type Origin = keyof typeof BreachOrigin
type Target = Origin | 'contract' | 'bill'

const links = {
  buy: {
    objection: ['BuyObjectionDetail', 'buy:dissentManager:getRestDisManageById'],
    contract: ['BuyContractDetail', 'buy:contractManager:getBuyV2ConDetail'],
    bill: ['BuyBillDetail', 'buy:contractManager:getRestSetBill'],
    auction: ['AuctionCenterDetails'],
    listing: ['GoodsInStock'],
    order: ['BuyOrderDetail', 'buy:orderManager:getTrdOrderDetail'],
  },
  sale: {
    objection: ['SaleObjectionDetail', 'sale:dissentManager:getRestDisManageById'],
    contract: ['SaleContractDetail', 'sale:contractManager:getConDetailById'],
    bill: ['SaleBillDetail', 'sale:contractManager:getRestSetBill'],
    auction: ['OfferByAuctionDetails', 'sale:offerAuctionManager:getAuction'],
    listing: ['ListingDetails'],
    order: ['SaleOrderDetail', 'sale:orderManager:getTrdOrderDetail'],
  },
} satisfies Record<Side, Record<Target, [RouteName, InterfaceCode?]>>

function memberRows(breach: Partial<Renege>, withMarginWay: boolean): RelatedRow[] {
  const hasMargin = is(breach.paymentType, PaymentType.atBill, PaymentType.atInspection)
  const isOffline = withMarginWay && is(breach.buyerDepositType, MarginWay.offline)
  return [
    {label: '卖方会员', value: breach.sellerEntName},
    {label: '卖方实名认证', value: breach.sellerEntGeneralName},
    {label: '卖方保证金', value: inYuan(breach.sellerDeposit)},
    {label: '买方会员', value: breach.buyerEntName},
    {label: '买方实名认证', value: breach.buyerEntGeneralName},
    {when: hasMargin, label: '买方保证金', value: inYuan(breach.buyerDeposit)},
    {when: isOffline, label: '买方保证金方式', value: breach.buyerDepositTypeStr},
    {when: isOffline, label: '线下保证金说明', explains: true},
  ]
}

/** None for an origin that the app does not know. */
export function relatedRows(side: Side, breach: Partial<Renege>, can: Can, {withMarginWay = true} = {}) {
  const {dissent, auction: lot, order} = breach

  function link(label: string, target: Target, value?: string, id?: Id): RelatedRow {
    const [name, right]: [RouteName, InterfaceCode?] = links[side][target]
    const params = target === 'contract' ? {conId: id} : {id}
    return {label, value, opens: value && (!right || can(right)) ? ({name, params} as Destination) : undefined}
  }

  const goods = (of?: {catName?: string; goodsName?: string}) => [
    {label: '品种', value: of?.catName},
    {label: '品名', value: of?.goodsName},
  ]
  const lotRows = (origin: Origin, people: string) => [
    link('关联单号', origin, lot?.aucCode, lot?.id),
    {label: '卖方保证金', value: inYuan(breach.sellerDeposit)},
    {label: people, value: withUnit(lot?.registerNum, '人')},
    ...goods(lot),
  ]
  const fault = byCode(dissent?.endType, {[AtFault.nobody]: '无违约', [AtFault.buy]: '买方违约'}) ?? '卖方违约'
  const rows: Record<Origin, RelatedRow[]> = {
    objection: [
      link('关联单号', 'objection', dissent?.disManNo, dissent?.id),
      link('合同编号', 'contract', dissent?.contract?.conNo, dissent?.contract?.id),
      link('提单编号', 'bill', dissent?.billNo, dissent?.billId),
      ...memberRows(breach, withMarginWay),
      {label: '提出方', value: sideWords[sideByCode(dissent?.dissentApplicant)]},
      {label: '提出时间', value: dissent?.gmtCreate},
      {label: '异议原因', value: fault},
      {label: '异议说明', value: dissent?.dissentDesc},
    ],
    auction: [
      ...lotRows('auction', '报名人数'),
      {label: '拍卖量', value: withUnit(lot?.aucTurnover, lot?.unitName)},
      {label: '起订量', value: withUnit(lot?.aucMiniturnover, lot?.unitName)},
      {label: '起拍价', value: inYuan(lot?.unitPrice)},
      {label: '竞拍阶梯', value: inYuan(lot?.bidLadder)},
      {label: '拍卖日期', value: lot?.aucDate},
      {label: '场次时间', value: joined('-', lot?.seasonStartdate, lot?.seasonEnddate)},
    ],
    listing: [
      ...lotRows('listing', '出价人数'),
      {label: '现货量', value: withUnit(lot?.aucTurnover, lot?.unitName)},
      {label: '起始单价', value: inYuan(lot?.unitPrice)},
      {label: '阶梯价格', value: inYuan(lot?.bidLadder)},
      {label: '上架时间', value: joined(' ', lot?.aucDate, lot?.seasonStartdate)},
      {label: '结束时间', value: lot?.finishTime},
    ],
    order: [
      link('关联单号', 'order', order?.trdOrderCode, order?.id),
      {label: '成交时间', value: order?.gmtCreate},
      {label: '成交金额', value: inYuan(order?.amount)},
      ...goods(order),
      {label: '成交量', value: withUnit(order?.count, order?.unitName)},
      ...memberRows(breach, withMarginWay),
    ],
  }
  const origin = (Object.keys(rows) as Origin[]).find(name => is(breach.renegeType, ...BreachOrigin[name]))
  return origin ? applicable<RelatedRow>(rows[origin]) : []
}
