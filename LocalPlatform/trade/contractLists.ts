// What the two contract lists ask of the platform.

import {Contract} from '@/Service/endpoints/Contract'
import {AuctionOf} from '@/Service/records/auction'
import type {Side} from '@/Service/records/common'
import {
  ChangeStatus,
  type ContractFilter,
  type Contract as ContractRecord,
  ContractStatus,
  isEndAsked,
  MarginRefund,
} from '@/Service/records/contract'
import {answer} from '../core/handlers'
import {holds, pageOf, sorted, within} from '../core/paging'
import {refuse} from '../core/refuse'
import type {Member} from '../members/members'
import {touch} from './contracts'
import {mayDecideClose} from './requestViews'
import {contracts, isParty, ownContract} from './store'
import {contractView} from './views'

/** By `contractChangeType`. */
const changeFilters: Record<number, (contract: ContractRecord) => boolean> = {
  // Relies on the status codes being in order, with everything up to delivering counted. A delay
  // that was already granted does not exclude a contract, so such a row can match both 1 and 3.
  1: row => row.status <= ContractStatus.delivering && !isEndAsked(row) && row.delayTagStatus !== ChangeStatus.asked,
  2: row => row.delayTagStatus === ChangeStatus.asked,
  3: row => row.delayTagStatus === ChangeStatus.granted,
  6: isEndAsked,
  7: row => row.stop === 1,
}

/**
 * Filter fields compared as numbers, because the request may carry them as text: '1' matches a
 * row's 1.
 */
const codes = ['deliveryType', 'paymentType', 'assetAucStatus', 'freezeStatus'] as const

/**
 * All conditions must hold, and one that is not set lets every row through. The status is a
 * comma-separated list, so '3,4' matches a row of status 3 or 4. A contractChangeType without an
 * entry in changeFilters restricts nothing, but an empty conIdList matches no row at all.
 */
const matches = (row: ContractRecord, wanted: ContractFilter) =>
  holds(wanted.conCode, row.conCode) &&
  holds(wanted.goodsName, row.goodsName) &&
  holds(wanted.sellerEntName, row.partyAName) &&
  holds(wanted.buyerEntName, row.partyBName) &&
  holds(wanted.projectName, row.projectName) &&
  within(row.gmtCreate, wanted.gmtCreateStart, wanted.gmtCreateEnd) &&
  codes.every(code => !wanted[code] || Number(wanted[code]) === row[code]) &&
  (!wanted.status || wanted.status.split(',').includes(String(row.status))) &&
  (changeFilters[Number(wanted.contractChangeType)]?.(row) ?? true) &&
  (wanted.conIdList?.includes(row.conId) ?? true)

/**
 * New contracts are pushed to the end of the store, so reversing puts the newest first. Filtering
 * comes after contractView because matches compares fields of the view, not of the stored
 * contract.
 */
const rowsOf = (member: Member, side: Side, wanted: ContractFilter) =>
  contracts
    .filter(contract => isParty(member, contract.order, side))
    .toReversed()
    .map(contract => contractView(contract, side, member))
    .filter(row => matches(row, wanted))

const ordinary = {assetAucStatus: AuctionOf.goods}
/**
 * The counts are returned in this order without a label, so the position identifies the tab. The
 * empty filter counts every ordinary contract.
 */
const tabFilters: ContractFilter[] = [{}, {status: '1,2'}, {status: '3,4'}, {freezeStatus: 1}]

for (const [side, list, counts] of [
  ['buy', Contract.getConListBuyer, Contract.getContractStatusCountBuyer],
  ['sale', Contract.getConListSeller, Contract.getContractStatusCountSeller],
] as const) {
  // For the buying side this gives buy:contractManager and buy:assectContractManage.
  const right = [`${side}:contractManager`, `${side}:assectContractManage`] as const
  // Sorting comes before paging, so that the order runs across the whole list and not just within
  // a page.
  answer(list, ({member, body, query}) => pageOf(sorted(rowsOf(member, side, body), query), query), {right})
  answer(
    counts,
    ({member}) => tabFilters.map(tab => ({statusCount: rowsOf(member, side, {...ordinary, ...tab}).length})),
    {right},
  )
}

/**
 * The rows are views, while mayDecideClose needs the stored contract, so each is looked up again
 * by its conId. The count and the id list below both use this and therefore agree.
 */
const awaitingReview = (member: Member) =>
  rowsOf(member, 'sale', ordinary).filter(({conId}) => mayDecideClose(ownContract(member, conId), 'sale', member))

answer(Contract.getContractCloseCountSeller, ({member}) => ({auditCount: awaitingReview(member).length}))

answer(Contract.getSellerContractCloseIdsSeller, ({member}) => awaitingReview(member).map(row => row.conId), {
  right: 'sale:contractManager:getSellerContractCloseIds',
})

answer(
  Contract.sellerRefundDepositApplay,
  ({member, body}) => {
    const contract = ownContract(member, body.conId, 'sale')
    // A first application and one after a rejection are allowed. An undefined status, one in
    // review or one already refunded is refused, so an application cannot be made twice.
    const {assLineStatus} = contract.events
    if (assLineStatus !== MarginRefund.possible && assLineStatus !== MarginRefund.rejected)
      refuse('当前不可申请退保证金')
    // From here reviewMarginRefund takes over, which accepts only this status and sets refunded or
    // rejected.
    touch(contract).events.assLineStatus = MarginRefund.inReview
  },
  {right: 'sale:contractManager:sellerRefundDepositApplay'},
)
