import type {StateLook} from '@/Components/Deal/DealCard'
import {AuctionOf} from '@/Service/records/auction'
import type {Side} from '@/Service/records/common'
import {type Contract, ContractStatus, MarginRefund} from '@/Service/records/contract'
import type {Can} from '@/State/signedIn'
import {applicable} from '@/Utils/checks'
import {is} from '@/Utils/codes'

const running = {text: '进行中', color: 'mainTone'} as const

/** An ended contract has no state text on its card. */
export const stateTexts: Record<number, StateLook> = {
  [ContractStatus.toStart]: running,
  [ContractStatus.delivering]: running,
  [ContractStatus.completed]: {text: '已完成', color: 'gray9'},
  [ContractStatus.overdue]: {text: '已逾期', color: 'red'},
}

export function detailOf(side: Side, conId: number, assetAucStatus: number, can: Can) {
  if (side === 'buy') {
    return can('buy:contractManager:getBuyV2ConDetail')
      ? ({name: 'BuyContractDetail', params: {conId}} as const)
      : undefined
  }
  const asAsset = is(assetAucStatus, AuctionOf.asset) && can('sale:assectContractManage:getAssetConDetail')
  return asAsset || can('sale:contractManager:getConDetailById')
    ? ({name: 'SaleContractDetail', params: {conId, assetAucStatus}} as const)
    : undefined
}

const routes = {
  buy: {objection: 'BuyObjectionDetail', objections: 'BuyObjectionList', breach: 'BuyBreachDetail'},
  sale: {objection: 'SaleObjectionDetail', objections: 'SaleObjectionList', breach: 'SaleBreachDetail'},
} as const

/** The platform gives the objection "0" for a contract that has no single one to show. */
export function linksOf(side: Side, {disMngId, renegeId}: Partial<Contract>, can: Can) {
  const {objection, objections, breach} = routes[side]
  return applicable([
    {
      text: '查看异议',
      when: disMngId && can(`${side}:dissentManager:getRestDisManageById`),
      opens: Number(disMngId) === 0 ? {name: objections} : {name: objection, params: {id: disMngId}},
    },
    {
      text: '查看违约',
      when: renegeId && can(`${side}:violation:sellDetail`),
      opens: {name: breach, params: {id: renegeId}},
    },
  ])
}

const refundTexts: Record<number, string> = {
  [MarginRefund.inReview]: '审核中',
  [MarginRefund.rejected]: '已驳回',
  [MarginRefund.refunded]: '已退保证金',
}

/** Where the return of the buyer's margin stands, and whether the reader may apply for it. */
export function marginRefundOf(side: Side, {assLineStatus = 0}: Partial<Contract>, can: Can) {
  const allowed = can('sale:contractManager:sellerRefundDepositApplay')
  const open = is(assLineStatus, MarginRefund.possible, MarginRefund.rejected)
  return {mayApply: allowed && open && side === 'sale', text: allowed ? refundTexts[assLineStatus] : undefined}
}
