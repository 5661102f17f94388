// Ending a contract early. On the seller's side, what a sub-account asks or answers waits for its reviewer.

import {Contract} from '@/Service/endpoints/Contract'
import type {Id, Side} from '@/Service/records/common'
import {SideCode} from '@/Service/records/common'
import {CloseStatus} from '@/Service/records/contract'
import type {CloseDetail, CloseStep} from '@/Service/records/contractChanges'
import {CloseRole} from '@/Service/records/contractChanges'
import {isMainAccount, isReviewer} from '@/Service/records/standing'
import {is} from '@/Utils/codes'
import {checkSmsConfirmed} from '../confirmations/businessSms'
import {timeText} from '../core/clock'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import type {Member} from '../members/members'
import {checkChangeable, logChange, touch} from '../trade/contracts'
import {dissolveContract} from '../trade/endings'
import {tellOtherSide} from '../trade/notify'
import {isCloseSeenBy, isClosing} from '../trade/requestViews'
import type {StoredContract} from '../trade/store'
import {ownContract, sideNames, sideOf} from '../trade/store'
import {hasBillsUnderWay} from '../trade/sums'
import {contractAsked, nextFuncId} from './requests'

/**
 * `inReview` waits for the seller's reviewer and `asked` for the other side. `traderAgreed` and
 * `traderRefused` are a seller's answers that wait for review. `agreed`, `rejected` and
 * `withdrawn` end the request, as no function here takes it further from them. `answerReturned` is
 * only ever a step, since the request itself goes back to `asked`.
 */
const {asked, agreed, rejected, inReview, withdrawn, traderAgreed, traderRefused, answerReturned} = CloseStatus

/** The step is listed as `stepStatus`, and leaves the request at `status`. */
function record(
  contract: StoredContract,
  member: Member,
  step: CloseStep & {stepStatus: number},
  status = step.stepStatus,
) {
  // The request must already be on the contract, which is why `askToClose` assigns `close` before
  // it records the first step.
  const close = found(touch(contract).close)
  close.status = status
  // `step` is spread last, so a caller can replace the default reviewer role, as is done for a
  // seller's sub-account.
  close.steps.push({
    gmtCreate: timeText(),
    contractRole: SideCode[sideOf(member, contract.order)],
    applicantRole: CloseRole.reviewer,
    username: member.username,
    ...step,
  })
}

/**
 * Guards each move: the request has to be in one of the given statuses, so a repeated click or a
 * late answer is refused. A contract without a request is refused in the same way.
 */
function closeIn(contract: StoredContract, ...statuses: number[]) {
  const {close} = contract
  return close && statuses.includes(close.status) ? close : refuse('该申请已处理')
}

/**
 * Runs when the end is asked for and again when it is agreed to, because a bill or a dissent may
 * have come up in between.
 */
function checkEndable(contract: StoredContract) {
  checkChangeable(contract)
  if (hasBillsUnderWay(contract)) refuse('合同尚有未完成的提单')
  if (contract.events.flag) refuse('合同尚有未处理的异议')
}

const announce = (contract: StoredContract, by: Side) =>
  tellOtherSide(contract, by, '合同结束', '申请结束合同，请及时处理')

export function askToClose(contract: StoredContract, member: Member) {
  checkEndable(contract)
  if (isClosing(contract)) refuse('已有待处理的结束申请')
  const by = sideOf(member, contract.order)
  // Only the selling side has this extra stage. A seller who is no reviewer starts at `inReview`
  // with the trader role; a buyer or a reviewing seller starts at `asked`.
  const isReviewed = by === 'sale' && !isReviewer(member)
  const role = isReviewed ? CloseRole.trader : CloseRole.reviewer
  // The new object starts with no steps, so those of an earlier, finished request are dropped.
  contract.close = {funcId: nextFuncId(), by, role, status: asked, steps: []}
  record(contract, member, {stepStatus: isReviewed ? inReview : asked, applicantRole: role})
}

/**
 * The buyer is told only when the request passes and becomes `asked`. One that is turned down ends
 * as `withdrawn`, without a message to the buyer.
 */
function reviewRequest(contract: StoredContract, member: Member, passes: boolean, remark?: string) {
  closeIn(contract, inReview)
  record(contract, member, {stepStatus: passes ? asked : withdrawn, remark})
  if (passes) announce(contract, 'sale')
}

/**
 * Both ways to a final answer meet here: the direct one from `answerClose` and the reviewed one
 * from `reviewAnswer`. The check comes before the step is recorded, so a contract that can no
 * longer be ended keeps its request open. A rejection is not checked, as it leaves the contract
 * running.
 */
function conclude(contract: StoredContract, member: Member, agrees: boolean, step: CloseStep) {
  const side = sideOf(member, contract.order)
  if (agrees) checkEndable(contract)
  record(contract, member, {...step, stepStatus: agrees ? agreed : rejected})
  if (agrees) dissolveContract(contract)
  else logChange(contract, `${sideNames[side]}拒绝结束合同`, step.remark)
  tellOtherSide(contract, side, '合同结束', `已${agrees ? '同意' : '拒绝'}结束合同`)
}

export function answerClose(contract: StoredContract, member: Member, agrees: boolean, remark?: string) {
  const side = sideOf(member, contract.order)
  if (closeIn(contract, asked).by === side) refuse('请等待对方处理')
  if (!agrees && !remark) refuse('请填写拒绝原因')
  // Buyers and the seller's main account settle the request at once. Another seller account only
  // leaves its answer for review, and the buyer hears nothing until `conclude` runs.
  if (side === 'buy' || isMainAccount(member)) return conclude(contract, member, agrees, {remark})
  record(contract, member, {stepStatus: agrees ? traderAgreed : traderRefused, applicantRole: CloseRole.trader, remark})
}

/** An answer that is returned has to be given again. */
function reviewAnswer(contract: StoredContract, member: Member, passes: boolean, remark?: string) {
  // Passing confirms the answer as given, so a passed `traderRefused` ends as `rejected`. The last
  // step is still the trader's answer at this point, so its remark becomes the final one and the
  // reviewer is noted as `auditor`.
  const {status, steps} = closeIn(contract, traderAgreed, traderRefused)
  if (!passes) return record(contract, member, {stepStatus: answerReturned, remark}, asked)
  conclude(contract, member, status === traderAgreed, {auditor: member.username, remark: steps.at(-1)?.remark})
}

/**
 * The buyer gets only the steps `asked`, `agreed` and `rejected`, so the seller's internal review
 * stays out of its view. The reason is read from the last step, and only once the request is
 * rejected.
 */
function detailFor(side: Side, {close}: StoredContract): CloseDetail {
  if (!close || !isCloseSeenBy(side, close)) refuse('该合同没有结束申请')
  const {funcId, by, role, status, steps} = close
  return {
    applicant: SideCode[by],
    applicantRole: String(role),
    rejectReason: status === rejected ? steps.at(-1)?.remark : undefined,
    closeSteps: side === 'sale' ? steps : steps.filter(step => is(step.stepStatus, asked, agreed, rejected)),
    conFuncDTO: {funcId},
  }
}

answer([Contract.checkApprovalAuthBuyer, Contract.checkApprovalAuthSeller], ({member}) => ({
  result: isReviewer(member),
}))

// biome-ignore format: one line a line
for (const [side, line, right] of [
  ['buy', Contract.getContractCloseInfo4NewBuyer, 'buy:contractManager:getBuyContractCloseInfo4New'],
  ['buy', Contract.getContractCloseInfo4NewUnAuthBuyer, 'buy:contractManager:getBuyContractCloseInfo4NewUnAuth'],
  ['sale', Contract.getContractCloseInfo4NewSeller, 'sale:contractManager:getContractCloseInfo4New'],
  ['sale', Contract.getContractCloseInfo4NewUnAuthSeller, 'sale:contractManager:getContractCloseInfo4NewUnAuth'],
] as const) {
  // The paired lines differ in the right they need, not in what they do: `askToClose` judges by
  // the member whether a review comes first.
  answer(line, ({member, body}) => {
    const contract = ownContract(member, body.conId, side)
    checkSmsConfirmed(member, 'askEnd', contract.conCode)
    askToClose(contract, member)
    // A request still in review is not announced here; `reviewRequest` does that once it passes.
    if (contract.close?.status === asked) announce(contract, side)
  }, {right})
}

answer(Contract.getContractCloseDetail4NewBuyer, ({member, body}) =>
  detailFor('buy', ownContract(member, body.conId, 'buy')),
)
answer(Contract.getContractCloseDetail4NewSeller, ({member, body}) =>
  detailFor('sale', ownContract(member, body.conId, 'sale')),
)

function answering(side: Side, member: Member, id: Id | undefined, agrees: boolean, remark?: string) {
  const contract = contractAsked(member, 'close', id, side)
  checkSmsConfirmed(member, agrees ? 'agreeEnd' : 'refuseEnd', contract.conCode)
  answerClose(contract, member, agrees, remark)
}

answer(Contract.confirmContractClose4NewBuyer, ({member, id}) => answering('buy', member, id, true), {
  right: 'buy:contractManager:confirmBuyContractClose4New',
})
answer(
  Contract.rejectContractClose4NewBuyer,
  ({member, body}) => answering('buy', member, body.id, false, body.rejectReason),
  {
    right: 'buy:contractManager:rejectBuyContractClose4New',
  },
)
answer(Contract.confirmContractClose4NewSeller, ({member, id}) => answering('sale', member, id, true), {
  right: 'sale:contractManager:confirmContractClose4New',
})
answer(
  Contract.rejectContractClose4NewSeller,
  ({member, body}) => answering('sale', member, body.id, false, body.rejectReason),
  {
    right: 'sale:contractManager:rejectContractClose4New',
  },
)
// Any result other than `traderAgreed` counts as a refusal and therefore needs a reason.
answer(
  Contract.dealContractCloseUnAuthSeller,
  ({member, body}) => answering('sale', member, body.id, is(body.result, traderAgreed), body.rejectReason),
  {right: 'sale:contractManager:dealContractCloseUnAuth'},
)

// Each name picks both the endpoint and the right, so the two must stay spelled alike.
for (const [name, review, passes] of [
  ['applicantContractCloseApprovalPass', reviewRequest, true],
  ['applicantContractCloseApprovalReject', reviewRequest, false],
  ['confirmContractCloseApproval', reviewAnswer, true],
  ['rejectContractCloseApproval', reviewAnswer, false],
] as const) {
  answer(
    Contract[name],
    ({member, id, body}) => {
      if (!isReviewer(member)) refuse('仅主账号或审核员可审核')
      if (!passes && !body.remark) refuse('请填写驳回原因')
      review(contractAsked(member, 'close', id, 'sale'), member, passes, body.remark)
    },
    {right: `sale:contractManager:${name}`},
  )
}
