// What a contract says of the requests on it, to each side.

import type {Side} from '@/Service/records/common'
import {otherSide} from '@/Service/records/common'
import type {ContractEvents} from '@/Service/records/contract'
import {ChangeStatus, CloseStatus, isPassedOn, TransferStatus} from '@/Service/records/contract'
import {RenewalStatus} from '@/Service/records/contractChanges'
import {ConfirmStatus, FlowBizType} from '@/Service/records/funds'
import {isReviewer} from '@/Service/records/standing'
import {byCode, Flag, is} from '@/Utils/codes'
import type {Member} from '../members/members'
import {flows} from '../money/accounts'
import {isChangeable} from './contracts'
import {isPrepaid} from './deals'
import type {StoredClose, StoredContract} from './store'
import {sideNames} from './store'

const {asked, agreed, rejected, inReview, withdrawn, traderAgreed, traderRefused} = CloseStatus

/**
 * A request counts as open from the moment it is asked until it is agreed, rejected or withdrawn.
 * While it is open, `requestsView` offers no button to end the contract.
 */
export const isClosing = ({close}: StoredContract) => is(close?.status, asked, inReview, traderAgreed, traderRefused)

/** The buyer learns of a trader's request only once it has been passed. */
export const isCloseSeenBy = (side: Side, {status}: StoredClose) => side === 'sale' || !is(status, inReview, withdrawn)

/** What a sub-account of the seller has asked or answered is decided by a reviewer alone. */
export function mayDecideClose({close}: StoredContract, side: Side, reader: Member) {
  // These statuses lie with the seller's own reviewer, so the buyer can decide nothing here, nor
  // can a sale member who is not a reviewer. They must be dealt with before the next line, which
  // looks only at which side asked.
  if (is(close?.status, inReview, traderAgreed, traderRefused)) return side === 'sale' && isReviewer(reader)
  // A plain request is decided by the side that did not make it: if the buyer asked, `by` is `buy`
  // and only the sale side gets true.
  return is(close?.status, asked) && close?.by !== side
}

function closeView(contract: StoredContract, side: Side, reader: Member): ContractEvents {
  const {close} = contract
  // An empty object adds no fields when `requestsView` spreads it, so a hidden request looks to
  // the buyer just like none.
  if (!close || !isCloseSeenBy(side, close)) return {}
  // What a trader has answered is not yet the seller's answer. The buyer therefore goes on reading
  // the request as asked until its status changes again.
  const status = side === 'buy' && is(close.status, traderAgreed, traderRefused) ? asked : close.status
  const answerer = sideNames[otherSide(close.by)]
  // The statuses that wait for the seller's reviewer have no text here and take the fallback
  // below, which names the main account. The buyer does not meet it for them: `inReview` is hidden
  // above, and the trader's answers have been turned into `asked`.
  const texts = {
    [asked]: `待${answerer}审核`,
    [agreed]: '合同解除',
    [rejected]: `${answerer}已拒绝`,
    [withdrawn]: '已驳回',
  }
  return {
    hasCloseInfo: true,
    contractCloseStatus: status,
    contractCloseStatusStr: byCode(status, texts) ?? '待主账号审核',
    contractCloseGmtCreate: close.steps[0]?.gmtCreate,
    buttonStr: mayDecideClose(contract, side, reader) ? '处理' : '查看',
  }
}

/** An advance cannot be passed on, so such a contract is offered no transfer: 0. */
export const transferStatusOf = ({transfer, order}: StoredContract) =>
  transfer?.status ?? (isPrepaid(order) ? 0 : TransferStatus.none)

export function requestsView(contract: StoredContract, side: Side, reader: Member): ContractEvents {
  const {delay, renewal, events} = contract
  const flag = (holds: unknown) => (holds ? Flag.yes : Flag.no)
  const isRenewalAsked = renewal?.status === RenewalStatus.asked
  // A delay or renewal that awaits an answer takes precedence over the tag kept in `events`. The
  // flag to answer a delay goes to the side that did not ask, the one for a renewal to the seller.
  return {
    delayStatus: flag(delay && delay.by !== side),
    delayTagStatus: delay ? ChangeStatus.asked : events.delayTagStatus,
    delayButtonStatus: flag(isChangeable(contract) && !isPassedOn(events)),
    delayPayEntId: contract.order.buyer,
    extensionStatus: flag(isRenewalAsked && side === 'sale'),
    extensionTagStatus: isRenewalAsked ? ChangeStatus.asked : events.extensionTagStatus,
    canShowEndButton: flag(isChangeable(contract) && !isClosing(contract)),
    changeGoodsInstStatus: transferStatusOf(contract),
    advancePayDate: unconfirmedRefundsOf(contract).at(-1)?.gmtCreate,
    ...closeView(contract, side, reader),
  }
}

/**
 * Flows are tied to a contract by its number, not by `conId`. The list is filtered anew at each
 * call, so a refund drops out once its `confirmStatus` is no longer `awaited`.
 */
export const unconfirmedRefundsOf = ({conCode}: StoredContract) =>
  flows.filter(
    ({contractNo, flowBizType, confirmStatus}) =>
      contractNo === conCode && flowBizType === FlowBizType.offlineRefund && confirmStatus === ConfirmStatus.awaited,
  )
