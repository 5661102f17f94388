import type {Side} from '@/Service/records/common'
import {sendLetter} from '../letters/letters'
import {partyOf, type StoredBill, type StoredContract, type StoredOrder, sideNames} from './store'

/** Tells the other side what `actor` has done on a contract, with a link to it. `deed` is HTML. */
export function tellOtherSide({order, conId, conCode}: StoredContract, actor: Side, title: string, deed: string) {
  const [reader, route] =
    actor === 'buy' ? (['sale', 'SaleContractDetail'] as const) : (['buy', 'BuyContractDetail'] as const)
  sendLetter(partyOf(order, reader), {
    title: `【${title}】`,
    content: `您的合同${conCode}，${sideNames[actor]}${deed}。`,
    routeLink: `${route}?params={conId:${conId}}`,
  })
}

/** The same for an order. */
export function tellOfOrder(order: StoredOrder, actor: Side, title: string, deed: string) {
  const [reader, route] =
    actor === 'buy' ? (['sale', 'SaleOrderDetail'] as const) : (['buy', 'BuyOrderDetail'] as const)
  sendLetter(partyOf(order, reader), {
    title: `【${title}】`,
    content: `您的订单${order.trdOrderCode}，${sideNames[actor]}${deed}。`,
    routeLink: `${route}?params={id:${order.trdOrderId}}`,
  })
}

/** Tells one side the news of a bill, with a link to it. */
export function tellOfBill({billId, billNo, contract}: StoredBill, reader: Side, news: string) {
  sendLetter(partyOf(contract.order, reader), {
    title: `【${news}】`,
    content: `合同${contract.conCode}的提单${billNo}：${news}。`,
    routeLink: `${reader === 'buy' ? 'BuyBillDetail' : 'SaleBillDetail'}?params={id:${billId}}`,
  })
}
