import './contractDetail'
import './calendarServices'
import './contractLists'
import './signing'

import {Auction} from '@/Service/endpoints/Auction'
import {Bill} from '@/Service/endpoints/Bill'
import {Contract} from '@/Service/endpoints/Contract'
import {Order} from '@/Service/endpoints/Order'
import {AuctionOf} from '@/Service/records/auction'
import {billReader} from '@/Service/records/bill'
import {behindDynamicCode} from '../confirmations/dynamicCodes'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import type {Member} from '../members/members'
import {billView} from './deliveryViews'
import {awaitsPayment} from './orders'
import {ownBill, ownContract, ownOrder} from './store'
import {contractView, orderView} from './views'

answer(Order.getTrdOrderDetail, ({member, id}) => orderView(ownOrder(member, id, 'buy'), 'buy'), {
  right: 'buy:orderManager:getTrdOrderDetail',
})

answer(Order.getSellerDetail, ({member, id}) => orderView(ownOrder(member, id, 'sale'), 'sale'), {
  right: 'sale:orderManager:getTrdOrderDetail',
})

answer(
  Auction.saveTrdOrderDeliverAddr,
  ({member, body}) => {
    const order = ownOrder(member, body.trdOrderId, 'buy')
    if (!awaitsPayment(order)) refuse('当前订单不可修改送货地')
    if (!body.deliverAddr?.trim()) refuse('送货地不能为空')
    order.deliverAddr = body.deliverAddr
  },
  {right: 'buy:orderManager:payTrdOrder'},
)

answer(Contract.getConDetailBuyer, ({member, id}) => contractView(ownContract(member, id, 'buy'), 'buy'), {
  right: 'buy:contractManager:getBuyV2ConDetail',
})

/** An asset contract is guarded by a dynamic code, whichever endpoint asks for it. */
function sellersContract({member, id}: {member: Member; id: number}) {
  const view = contractView(ownContract(member, id, 'sale'), 'sale')
  return view.assetAucStatus === AuctionOf.asset ? behindDynamicCode(member, () => view) : view
}

answer([Contract.getConDetailSeller, Contract.getAssetConDetail], sellersContract, {
  right: ['sale:contractManager:getConDetailById', 'sale:assectContractManage:getAssetConDetail'],
})

answer(
  Bill.getRestSetBill,
  ({member, body}) => {
    const side = Number(body.billApplicant) === billReader.buy ? 'buy' : 'sale'
    return billView(ownBill(member, body.billId, side), side)
  },
  {right: ['buy:contractManager:getRestSetBill', 'sale:contractManager:getRestSetBill']},
)
