// The buyer's answer to the offers on its request with a price range.

import {PurBuying} from '@/Service/endpoints/PurBuying'
import type {Id} from '@/Service/records/common'
import {SupplyStatus} from '@/Service/records/purchase'
import {answer} from '../core/handlers'
import {holds, pageOf} from '../core/paging'
import {found, refuse} from '../core/refuse'
import type {StoredPurchase} from '../lots/purchases'
import {supplies, supplyRow} from '../lots/supplies'
import type {Member} from '../members/members'
import {purchaseDeal} from '../trade/deals'
import {tellOfOrder} from '../trade/notify'
import {placeOrder} from '../trade/orders'
import {ownPosting, postingKinds} from './kinds'

const ownRequest = (member: Member, purId: Id) => ownPosting(postingKinds.purchase, member, purId) as StoredPurchase

answer(
  PurBuying.listByPurId,
  ({member, body, query}) => {
    const {purId, leftCount} = ownRequest(member, body.purId)
    const rows = supplies.filter(supply => supply.purId === purId && holds(body.entName, supply.entName))
    const {content, total} = pageOf(rows.map(supplyRow), query)
    return {list: {content, totalElements: total}, leftCount}
  },
  {right: 'buy:purchaseOnShelfManage:listpurchaseSupplyByPurId'},
)

function openSupply(member: Member, id: Id) {
  const supply = found(
    supplies.find(supply => supply.id === Number(id)),
    '供货记录不存在',
  )
  const request = ownRequest(member, supply.purId)
  if (supply.status !== SupplyStatus.open) refuse('该供货记录已处理')
  return {supply, request}
}

answer(
  PurBuying.acceptSupply,
  ({member, body}) => {
    const {supply, request} = openSupply(member, body.id)
    const deal = purchaseDeal(request, supply.entId, supply.supplyCount)
    const {supplyPrice: price, deliverAddr = deal.deliverAddr, username} = supply
    const order = placeOrder({...deal, price, deliverAddr, username})
    supply.status = SupplyStatus.accepted
    tellOfOrder(order, 'buy', '供货确认', '已确认您的供货')
  },
  {right: 'buy:purchaseOnShelfManage:acceptpurchaseSupply'},
)

answer(
  PurBuying.cancelSupply,
  ({member, body}) => {
    openSupply(member, body.id).supply.status = SupplyStatus.cancelled
  },
  {right: 'buy:purchaseOnShelfManage:cancelpurchaseSupply'},
)
