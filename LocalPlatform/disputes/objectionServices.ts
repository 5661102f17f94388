/*
 * Connects the objection endpoints to the rules for objections and breaches. A request that acts
 * on an objection first finds it among the member's own, then checks the right for the member's
 * side and, where asked, the SMS confirmation, and only then calls the domain function that
 * changes the state. Reading requests turn stored objections into rows seen from one side of the
 * contract, and the list and the status counts start from the same rows. Payment differs in that
 * the change is handed to a bank order as a callback.
 */
import {Objection} from '@/Service/endpoints/Objection'
import type {Id, Side} from '@/Service/records/common'
import {Direction, otherSide, SideCode} from '@/Service/records/common'
import type {SmsAction} from '@/Service/records/confirmations'
import {objectionNames} from '@/Service/records/contract'
import {Decision} from '@/Service/records/contractChanges'
import type {DisManage, ObjectionFilter} from '@/Service/records/objection'
import {AnswerPeriod, Approval, AtFault, ObjectionResult, ObjectionStatus, OwedBy} from '@/Service/records/objection'
import type {ActionOf, InterfaceCode} from '@/Service/records/rightCodes'
import type {Code} from '@/Utils/codes'
import {is, isYes} from '@/Utils/codes'
import {roundTo} from '@/Utils/decimal'
import {shown} from '@/Utils/words'
import {checkSmsConfirmed} from '../confirmations/businessSms'
import {answer} from '../core/handlers'
import {holds, pageOf, within} from '../core/paging'
import {refuse} from '../core/refuse'
import {bankOf} from '../funds/holders'
import type {Member} from '../members/members'
import {checkPayPassword, hasRight} from '../members/members'
import {bankOrder} from '../money/bank'
import {loadOf} from '../trade/deliveryViews'
import type {StoredContract} from '../trade/store'
import {isParty, ownContract, sideNames, sideOf} from '../trade/store'
import {priceOf, shippedPriceOf} from '../trade/sums'
import {contractView} from '../trade/views'
import {applyForArbitration, askToRetract, mayRetract} from './breaches'
import {
  answerObjection,
  approveObjection,
  awaitsItsPayment,
  checkPayable,
  isLate,
  objectionFeeRate,
  payObjection,
  raiseObjection,
  withdrawObjection,
} from './objections'
import type {StoredObjection} from './store'
import {arbitrationOf, isUnfinished, objections, ownBreach, ownObjection} from './store'

function progressOf(objection: StoredObjection) {
  const other = sideNames[otherSide(objection.by)]
  // Lateness comes first, so an accepted claim left unpaid past its time also shows as timed out,
  // not as waiting for payment.
  if (isLate(objection)) return `${other}超时未处理`
  // Both approvals arise only on the seller's side, which is why the text names the seller whoever
  // raised the objection.
  if ([objection.raisingApproval, objection.answerApproval].includes(Approval.awaited)) return '待卖方审核'
  return `待${other}${awaitsItsPayment(objection) ? '支付' : '处理'}`
}

/**
 * The reader decides how the contract is shown and whether the arbitration can be retracted; the
 * objection's own fields are the same for both sides.
 */
function objectionView(objection: StoredObjection, reader: Side): DisManage {
  const {disManId, disManNo, gmtCreate, contract, kind, bill, invoice, by, price, result, subAnswer} = objection
  const view = contractView(contract, reader)
  const {settPlanNo, partyAName, partyBName, username, tradeChildAccountFlag, projectName} = view
  const {goodsName, catName, unitName, count, amount, deliverDate} = view
  // Set only between an acceptance and its payment. The side that did not raise the objection
  // pays.
  const payer = awaitsItsPayment(objection) ? otherSide(by) : undefined
  const breach = arbitrationOf(objection)
  // Two prices meet here: the destructured price is the claim and goes to breakPrice and
  // totalPrice, while the row's own price is the contract's. If a buyer has accepted a claim of
  // 100 but not paid, resultType is none while resultTypeOrg keeps the stored result; a seller's
  // main account accepting the same claim shows as accepted at once. A subAnswer stays on the
  // objection after its approval, so that acceptance too shows as none until paid.
  return {
    ...{
      disManId,
      disManNo,
      gmtCreate,
      settPlanNo,
      partyAName,
      partyBName,
      username,
      tradeChildAccountFlag,
      projectName,
    },
    ...{goodsName, catName, unitName, count, amount, deliverDate},
    conNo: view.conCode,
    imgUrl: view.coverImgUrl,
    price: view.price,
    currentCount: view.deliverCount,
    currentPrice: view.deliverPrice,
    entSellerName: partyAName,
    entUrl: view.partyALogo,
    dissentType: kind,
    dissentTypeStr: objectionNames[kind],
    dissentDesc: objection.words,
    dissentStatus: objection.status,
    disDescStr: progressOf(objection),
    breakPerson: SideCode[by],
    endType: AtFault[otherSide(by)],
    proposerPer: objection.proposer,
    breakPrice: price,
    totalPrice: price,
    disDeadline: isLate(objection) ? AnswerPeriod.over : AnswerPeriod.open,
    // Only the seller's own acceptance is in force before it has been paid.
    resultType: payer === 'buy' || (payer && subAnswer) ? ObjectionResult.none : result,
    resultTypeOrg: String(result),
    payStatus: payer && String(OwedBy[payer]),
    addApprovalFlag: objection.raisingApproval,
    operateApprovalFlag: objection.answerApproval,
    operateResult: subAnswer,
    midOperateApprovalFlag: Approval.needless,
    renegeId: breach?.id,
    renegeNo: breach?.renegeNo,
    canCancelRenege: Boolean(breach && reader === by && mayRetract(breach)),
    retractStatus: breach?.retractStatus,
    dissentTicketDTO: invoice && {gmtCreate: invoice.gmtCreate, ticketPrice: invoice.amount},
    dissentSettlmentDTO: bill && {
      ...loadOf(bill),
      billNo: bill.billNo,
      billPlanPrice: priceOf(bill.price, bill.planCount),
      billPrice: shippedPriceOf(bill),
    },
    handleDTOs: objection.log,
  }
}

function rowsOf(member: Member, directionType: string) {
  // Any code other than buy is read as the selling side.
  const side = is(directionType, Direction.buy) ? 'buy' : 'sale'
  // New objections are appended to the store, so reversing puts the latest first.
  return objections
    .filter(({contract}) => isParty(member, contract.order, side))
    .toReversed()
    .map(objection => objectionView(objection, side))
}

/**
 * All conditions must hold together. A status or endType left empty in the filter does not narrow
 * the list. The seller's name is matched against party A and the buyer's against party B.
 */
const isWanted = (row: DisManage, wanted: ObjectionFilter) =>
  holds(wanted.disManNo, row.disManNo) &&
  holds(wanted.goodsName, row.goodsName) &&
  holds(wanted.entSellerName, row.partyAName) &&
  holds(wanted.entBuyName, row.partyBName) &&
  holds(wanted.projectName, row.projectName) &&
  within(shown(row.gmtCreate), wanted.startDate, wanted.endDate) &&
  (['dissentStatus', 'endType'] as const).every(code => !wanted[code] || is(wanted[code], row[code]))

answer(Objection.getRestDisManagePage, ({member, body, query}) => {
  // Filtering comes before paging, so pages are cut from the matching rows only.
  const rows = rowsOf(member, body.directionType).filter(row => isWanted(row, body))
  return {pageDTOPage: pageOf(rows, query)}
})

answer(Objection.getDisManageStatusCount, ({member, body}) => {
  const rows = rowsOf(member, body.directionType)
  const {open, finished, closed, inArbitration} = ObjectionStatus
  // The caller gets counts by position: the total first, then open, finished, closed and in
  // arbitration. Keep this order. A row in another status would count only towards the total.
  const counts = [open, finished, closed, inArbitration].map(
    status => rows.filter(row => row.dissentStatus === status).length,
  )
  return [rows.length, ...counts].map(statusCount => ({statusCount}))
})

answer(Objection.getDisCharge, () => ({paramValue: String(objectionFeeRate)}))

/** Each side has its own code for the same right. */
function sideWith(member: Member, {order}: StoredContract, right: ActionOf<`${Side}:dissentManager`>) {
  const side = sideOf(member, order)
  // The side is part of the right's code, as in buy:dissentManager:addRestDisManage, so it has to
  // be known before the right can be checked. The cast is needed because the code is put together
  // at run time.
  return hasRight(member, `${side}:dissentManager:${right}` as InterfaceCode)
    ? side
    : refuse('没有操作权限', {resCode: 403})
}

/** The buyer's SMS names the contract, the seller's the objection. */
function objectionFor(member: Member, id: Id | undefined, right: Parameters<typeof sideWith>[2], sms?: SmsAction) {
  // Ownership is checked before the right, so someone outside the contract is told that the
  // objection does not exist, not that a right is missing.
  const objection = ownObjection(member, id)
  const side = sideWith(member, objection.contract, right)
  if (sms) checkSmsConfirmed(member, sms, side === 'buy' ? objection.contract.conCode : String(objection.disManId))
  return objection
}

const taken = {result: true}

answer(Objection.getRestDisManageById, ({member, body}) => {
  const objection = objectionFor(member, body.disManId, 'getRestDisManageById')
  // The side comes from the contract, not from the request, so the view matches the member's real
  // role.
  return objectionView(objection, sideOf(member, objection.contract.order))
})

// Asks for no special right beyond being able to see the objection; without an arbitration the
// result is false.
answer(Objection.hasUnfinishedRenege, ({member, id}) => {
  const breach = arbitrationOf(ownObjection(member, id))
  return {result: Boolean(breach && isUnfinished(breach))}
})

answer(Objection.addRestDisManage, ({member, body}) => {
  const contract = ownContract(member, body.conNo)
  sideWith(member, contract, 'addRestDisManage')
  // There is no objection id yet, so here the confirmation names the contract for both sides.
  checkSmsConfirmed(member, 'raiseObjection', contract.conCode)
  // The kind is turned into a number because raiseObjection compares it strictly. The claim is
  // rounded before its limits are checked: 0.004 becomes 0, which is then refused for a bill or an
  // invoice.
  raiseObjection(contract, member, {
    kind: Number(body.dissentType),
    relId: body.dissentRelId,
    price: roundTo(body.breakPrice, 2),
    words: body.dissentDesc,
    ends: isYes(body.closeContractFlag),
  })
  return taken
})

function answering(member: Member, id: Id, decision: Code) {
  // Agreeing asks for the payment right, since an accepted claim has to be paid; refusing asks
  // only for the right to handle objections. Anything other than agree counts as a refusal.
  const agrees = is(decision, Decision.agree)
  answerObjection(
    objectionFor(member, id, agrees ? 'objectionPayment' : 'updateRestDisManage', 'settleObjection'),
    member,
    agrees,
  )
  return taken
}

answer(Objection.updateRestDisManage, ({member, body: {disManId, resultType}}) => {
  // One field carries two meanings: the withdrawn code takes the objection back, and any other
  // value is passed on as a decision. Withdrawing needs no SMS confirmation, answering does.
  if (!is(resultType, ObjectionResult.withdrawn)) return answering(member, disManId, resultType)
  withdrawObjection(objectionFor(member, disManId, 'updateRestDisManage'), member)
  return taken
})

answer(Objection.updateRestDisManageNew, ({member, body}) => answering(member, body.disManId, body.operateResult))

// The endpoint's name doubles as the name of the right, and the second entry is the field of the
// objection that holds the approval concerned.
for (const [name, step] of [
  ['approvalAddDissent', 'raisingApproval'],
  ['approvalOperateDissent', 'answerApproval'],
] as const) {
  answer(Objection[name], ({member, body}) => {
    approveObjection(objectionFor(member, body.disManId, name), member, step, is(body.approvalResult, Decision.agree))
  })
}

answer(Objection.objectionPayment, ({member, body}) => {
  const objection = objectionFor(member, body.disManId, 'objectionPayment')
  checkPayPassword(member, body.password)
  const bankType = bankOf(body.bankType)
  // Checked before the bank order is made, so that a claim that cannot be paid is refused at once.
  // payObjection checks again when the order runs it.
  checkPayable(objection, member, bankType)
  return bankOrder(member, () => payObjection(objection, member, bankType))
})

answer(Objection.createRenegeForDisManage, ({member, body}) => {
  applyForArbitration(
    objectionFor(member, body.disManId, 'createRenegeForDisManage', 'raiseBreach'),
    member,
    body.applyReason,
  )
  return taken
})

answer(
  Objection.cancelRenege,
  ({member, body}) => {
    askToRetract(
      ownBreach(member, ({renegeNo}) => renegeNo === body.renegeNo),
      member,
      body.retractReason,
    )
    return taken
  },
  {right: ['buy:violation:cancelRenege', 'sale:violation:cancelRenege']},
)
