import type {StateLook} from '@/Components/Deal/DealCard'
import type {Side} from '@/Service/records/common'
import {
  desks,
  type HistoryRow,
  mostMoney,
  type NegotiationDetail,
  type NegotiationFilter,
  type NegotiationKind,
  Party,
  turnOf,
} from '@/Service/records/negotiation'
import type {Can} from '@/State/signedIn'
import type {Check} from '@/Utils/checks'
import {Flag, is, isYes} from '@/Utils/codes'

/** By status, from 1: on the cards of both sides and in the buyer's detail. */
export const usualStatuses: StateLook[] = [
  {text: '待卖方处理', color: 'amber'},
  {text: '待买方处理', color: 'amber'},
  {text: '已成交', color: 'green'},
  {text: '已取消', color: 'gray9'},
]

const sellersStatuses: StateLook[] = [
  {text: '待卖方处理', color: 'red'},
  {text: '待买方处理', color: 'amber'},
  {text: '已成交', color: 'mainTone'},
  {text: '洽谈取消', color: 'gray9'},
]

export const sides = {
  buy: {
    name: '买方',
    entName: 'buyerEntName',
    other: 'sale',
    detailRoute: 'BuyNegotiationDetail',
    orderRoute: 'BuyOrderDetail',
    /** The kind whose rights show "同意" and "取消洽谈" on both kinds; the platform still asks for the true kind's. */
    closesWith: 'purchase',
    statuses: usualStatuses,
    sent: '洽谈已发送,请至买家中心-洽谈管理中查看结果',
    cancelling: {message: '您是否确认取消洽谈？', ok: '确认取消'},
  },
  sale: {
    name: '卖方',
    entName: 'sellerEntName',
    other: 'buy',
    detailRoute: 'SaleNegotiationDetail',
    orderRoute: 'SaleOrderDetail',
    closesWith: 'listing',
    statuses: sellersStatuses,
    sent: '洽谈已发送,请至卖家中心-洽谈管理中查看结果',
    cancelling: {message: '取消后将不可再次修改单价', ok: '继续取消'},
  },
} as const

/** Which buttons an open offer has. On a purchase request the right of either kind will do. */
export function answersAllowed(side: Side, kind: NegotiationKind, can: Can) {
  function allowed(action: 'send' | 'agree' | 'cancel', onListing: NegotiationKind) {
    const kinds = kind === 'listing' ? [onListing] : (['listing', 'purchase'] as const)
    return kinds.some(one => can(desks[side][one].rights[action]))
  }
  const {closesWith} = sides[side]
  const send = allowed('send', 'listing')
  return {
    send,
    reply: send || side === 'buy',
    agree: allowed('agree', closesWith),
    cancel: allowed('cancel', closesWith),
  }
}

export const writerOf = (row: HistoryRow): Side => (is(row.transactionParty, Party.buy) ? 'buy' : 'sale')

export const isOpenOffer = ({pending, ended}: HistoryRow, status: number, side: Side) =>
  isYes(pending) && is(ended, Flag.no) && is(status, turnOf[side])

/** A bound that the record lacks holds nothing back. */
export function replyChecks(
  {leftCount, instMincount}: Pick<NegotiationDetail, 'leftCount' | 'instMincount'>,
  reply: {count: string; price: string},
): Check[] {
  const [count, price] = [Number(reply.count), Number(reply.price)]
  return [
    [count > Number(leftCount), '库存不足'],
    [count < Number(instMincount), '采购量不能小于起订量'],
    [!(count > 0), '请输入大于0的采购量'],
    [!(price >= 1 && price <= mostMoney), '洽谈价格只能在1-10000000000之间'],
    [count * price > mostMoney, '单价x数量不可超过100亿'],
  ]
}

type Counts = readonly {statusCount: number}[]

/** A message names neither half: the requests open first where only they wait for this side. */
export function halfToOpen(side: Side, [listings, requests]: readonly Counts[] = []) {
  const waiting = (counts?: Counts) => Number(counts?.[turnOf[side]]?.statusCount) || 0
  return waiting(listings) === 0 && waiting(requests) > 0 ? 1 : 0
}

export const noFilter = {goodsName: '', code: '', from: '', to: '', projectName: '', username: ''}

/** `tab` is the status, or 0 for all. */
export function listBody(side: Side, kind: NegotiationKind, tab: number, filter: typeof noFilter): NegotiationFilter {
  const {goodsName, code, from, to, projectName, username} = filter
  const named =
    kind === 'listing'
      ? {commCode: code, gmtCreateStart: from, gmtCreateEnd: to}
      : {negotiationNum: code, createStart: from, createEnd: to}
  return {goodsName, ...named, projectName, ...(side === 'sale' && {username}), status: tab || null}
}
