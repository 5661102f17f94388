// An objection from its raising to its end. Its arbitration is a breach.

import {BillStatus} from '@/Service/records/bill'
import type {Id, Side} from '@/Service/records/common'
import {otherSide} from '@/Service/records/common'
import {ObjectionKind, objectionNames} from '@/Service/records/contract'
import {Decision} from '@/Service/records/contractChanges'
import type {BankType} from '@/Service/records/funds'
import {InvoiceStatus} from '@/Service/records/invoice'
import {Approval, highestClaim, ObjectionResult, ObjectionStatus} from '@/Service/records/objection'
import {isMainAccount, isReviewer} from '@/Service/records/standing'
import {byCode, is} from '@/Utils/codes'
import {formatNum} from '@/Utils/format'
import {clock, day, timeText} from '../core/clock'
import {refuse} from '../core/refuse'
import {counter} from '../core/store'
import {sendLetter} from '../letters/letters'
import {lotCode} from '../lots/lot'
import type {Member} from '../members/members'
import {checkCovered, moveMoney, platformEntId, purseOf} from '../money/accounts'
import {checkUnfinished, hasEnded, logBill, logChange, touch} from '../trade/contracts'
import {dissolveContract} from '../trade/endings'
import type {StoredContract} from '../trade/store'
import {billsOf, invoicesOf, isParty, partyOf, sideNames, sideOf} from '../trade/store'
import {hasBillsUnderWay, percentOf} from '../trade/sums'
import type {StoredObjection} from './store'
import {objections} from './store'

/** In percent; the platform keeps it out of what is paid. */
export const objectionFeeRate = 1

/**
 * Used twice: for answering from the raising on, and again from the answer on for paying an
 * accepted claim.
 */
const answerPeriod = 3 * day
const nextId = counter(91_001)

/**
 * A refused objection is closed and so not under way, even though arbitration may still follow; in
 * the meantime its bill or invoice is free.
 */
const isUnderWay = ({status}: StoredObjection) => is(status, ObjectionStatus.open, ObjectionStatus.inArbitration)

/**
 * At dueBy itself an answer is still in time. Only an open objection can be late, so the old dueBy
 * of a closed one has no effect.
 */
export const isLate = ({status, dueBy}: StoredObjection) => status === ObjectionStatus.open && clock.now() > dueBy

/**
 * A claim of 0 does not stay in this state, as takeAnswer finishes it at once.
 */
export const awaitsItsPayment = ({status, result}: StoredObjection) =>
  status === ObjectionStatus.open && result === ObjectionResult.accepted

export const logHandling = ({log}: StoredObjection, handlerPerson: string, resultTypeStr: string) =>
  log.push({gmtTime: timeText(), handlerPerson, resultTypeStr})

/** While it is under way it holds up its bill or invoice, and shows on its contract. */
export function setStatus(objection: StoredObjection, status: number) {
  // Status changes must go through here, or the marks on the bill, invoice and contract go stale.
  // Clearing a mark cannot wipe out another objection's, because checkNoneUnderWay lets only one
  // be under way for the same target.
  const {contract, bill, invoice, disManId, kind} = objection
  objection.status = status
  const holds = isUnderWay(objection)
  if (bill) bill.objection = holds ? {disManId, dissentType: kind} : undefined
  if (invoice) invoice.disManId = holds ? disManId : undefined
  // The contract shows the latest of its objections under way. With A and then B open, finishing B
  // brings A back into view; finishing A as well clears the flag but leaves A's id in disMngId.
  const open = objections.findLast(row => row.contract === contract && isUnderWay(row))
  touch(contract).objectionRaised = open && {by: open.by, at: open.gmtCreate}
  Object.assign(contract.events, {flag: Boolean(open), dissentType: open?.kind, disMngId: open?.disManId ?? disManId})
}

function tell({contract, disManId, disManNo}: StoredObjection, reader: Side, news: string) {
  sendLetter(partyOf(contract.order, reader), {
    title: '【异议通知】',
    content: `合同${contract.conCode}的异议${disManNo}：${news}。`,
    routeLink: `${reader === 'buy' ? 'BuyObjectionDetail' : 'SaleObjectionDetail'}?params={id:${disManId}}`,
  })
}

const announce = (objection: StoredObjection) => tell(objection, otherSide(objection.by), '请及时处理')

type Grievance = {kind: number; relId?: Id; price: number; words: string; ends?: boolean}

/**
 * An objection to the contract has no further target. For the other kinds the record must belong
 * to this contract and be at the stage the kind is about: an invoice to be checked, a bill to be
 * inspected or to be shipped.
 */
function targetOf(contract: StoredContract, {kind, relId}: Grievance) {
  if (kind === ObjectionKind.contract) return {}
  if (kind === ObjectionKind.invoice) {
    const invoice = invoicesOf(contract).find(row => is(relId, row.insTicketId) && row.status === InvoiceStatus.toCheck)
    return {invoice: invoice ?? refuse('当前发票不可提出异议')}
  }
  const status = byCode(kind, {
    [ObjectionKind.inspection]: BillStatus.toInspect,
    [ObjectionKind.shipment]: BillStatus.toShip,
  })
  const bill = billsOf(contract).find(row => is(relId, row.billId) && row.status === status)
  return {bill: bill ?? refuse('当前提单不可提出异议')}
}

const checkNoneUnderWay = (
  {contract, bill, invoice}: Pick<StoredObjection, 'contract' | 'bill' | 'invoice'>,
  but?: StoredObjection,
) => {
  // Records are compared by identity. For an objection to the contract both bill and invoice are
  // undefined, so it does not clash with one on a bill of the same contract.
  const isSame = (row: StoredObjection) => row.contract === contract && row.bill === bill && row.invoice === invoice
  if (objections.some(row => row !== but && isSame(row) && isUnderWay(row))) refuse('已有处理中的异议')
}

/**
 * Everything is checked before the id is drawn and the record stored, so a refusal leaves nothing
 * behind.
 */
export function raiseObjection(contract: StoredContract, member: Member, grievance: Grievance) {
  const {kind, price, words, ends = false} = grievance
  checkUnfinished(contract)
  const target = {contract, ...targetOf(contract, grievance)}
  const onContract = kind === ObjectionKind.contract
  checkNoneUnderWay(target)
  // Written as a negated range so that NaN is refused too. The highest claim itself is allowed.
  if (!(price <= highestClaim && (price > 0 || (onContract && price === 0)))) refuse('赔付金额有误')
  if (!words) refuse('异议说明不得为空')
  // Ending the contract cannot be asked for while bills are still under way; endContractFor looks
  // at this again when the objection ends.
  if (ends && hasBillsUnderWay(contract)) refuse('合同尚有未完成的提单')

  const by = sideOf(member, contract.order)
  // When a seller's sub-account objects to the contract, the buyer hears of it only after
  // approveObjection has passed it.
  const isReviewed = onContract && by === 'sale' && !isMainAccount(member)
  const disManId = nextId()
  // dueBy counts from the raising, and a later approval does not restart it: passed after two
  // days, it leaves the buyer one.
  const objection: StoredObjection = {
    ...target,
    ...{disManId, kind, by, price, words},
    disManNo: lotCode('YY', disManId),
    proposer: member.username,
    gmtCreate: timeText(),
    ends: ends && onContract,
    status: ObjectionStatus.open,
    result: ObjectionResult.none,
    dueBy: clock.now() + answerPeriod,
    raisingApproval: isReviewed ? Approval.awaited : Approval.needless,
    answerApproval: Approval.needless,
    log: [],
  }
  // Must come before setStatus, which searches this list for the objection to show on the
  // contract.
  objections.push(objection)
  setStatus(objection, ObjectionStatus.open)
  if (target.bill) logBill(target.bill, `${sideNames[by]}提出${objectionNames[kind]}`)
  if (!isReviewed) announce(objection)
  return objection
}

function checkUnanswered(objection: StoredObjection) {
  // An accepted claim waiting for payment is still open, so the result has to be looked at as well
  // as the status.
  if (objection.status !== ObjectionStatus.open || objection.result !== ObjectionResult.none) refuse('该异议已处理')
  if (isLate(objection)) refuse('已超过异议处理期限')
}

/** Also while it is frozen, as for another arbitration: only its margins wait for the thaw. */
export function endContractFor({contract, ends}: StoredObjection) {
  // Does nothing if the contract has already ended or if bills have come under way since the
  // objection was raised; the objection is then settled without ending the contract.
  if (ends && !hasEnded(contract) && !hasBillsUnderWay(contract)) dissolveContract(contract)
}

function finish(objection: StoredObjection) {
  // The marks are cleared first, so the objection is no longer under way when the contract is
  // dissolved.
  setStatus(objection, ObjectionStatus.finished)
  logChange(objection.contract, `${objectionNames[objection.kind]}已处理完成`, objection.words)
  endContractFor(objection)
}

/** A refusal closes it, and leaves arbitration open to the side that raised it. */
function takeAnswer(objection: StoredObjection, agrees: boolean) {
  // Agreeing to a claim of 100 leaves the objection open with a new three-day period for the
  // payment; agreeing to 0 finishes it straight away.
  objection.result = agrees ? ObjectionResult.accepted : ObjectionResult.refused
  objection.dueBy = clock.now() + answerPeriod
  if (!agrees) setStatus(objection, ObjectionStatus.closed)
  else if (objection.price === 0) finish(objection)
  tell(objection, objection.by, `对方已${agrees ? '同意' : '拒绝'}`)
}

/** A seller's sub-account answers an objection to the contract only subject to approval. */
export function answerObjection(objection: StoredObjection, member: Member, agrees: boolean) {
  const side = sideOf(member, objection.contract.order)
  checkUnanswered(objection)
  if (side === objection.by) refuse('请等待对方处理')
  // Covers both directions: an objection not yet approved cannot be answered, and an answer
  // awaiting approval cannot be given a second time.
  if ([objection.raisingApproval, objection.answerApproval].includes(Approval.awaited)) refuse('该异议正在审核中')
  logHandling(objection, member.username, `${sideNames[side]}${agrees ? '同意' : '拒绝'}异议`)
  const isReviewed = side === 'sale' && objection.kind === ObjectionKind.contract && !isMainAccount(member)
  objection.answerApproval = isReviewed ? Approval.awaited : Approval.needless
  // Keeps the sub-account's decision until approveObjection puts it into force; until then the
  // result stays none.
  objection.subAnswer = isReviewed ? Decision[agrees ? 'agree' : 'refuse'] : undefined
  if (!isReviewed) takeAnswer(objection, agrees)
}

/**
 * Possible only before an answer is in force. Arbitration is then closed as well, because
 * checkArbitrable asks for a refusal.
 */
export function withdrawObjection(objection: StoredObjection, member: Member) {
  checkUnanswered(objection)
  if (sideOf(member, objection.contract.order) !== objection.by) refuse('仅提出方可撤销异议')
  objection.result = ObjectionResult.withdrawn
  logHandling(objection, member.username, '撤销异议')
  setStatus(objection, ObjectionStatus.closed)
}

export function approveObjection(
  objection: StoredObjection,
  member: Member,
  step: 'raisingApproval' | 'answerApproval',
  passes: boolean,
) {
  checkUnanswered(objection)
  if (!isReviewer(member) || !isParty(member, objection.contract.order, 'sale')) refuse('仅主账号或审核员可审核')
  if (objection[step] !== Approval.awaited) refuse('没有待审核的事项')
  objection[step] = passes ? Approval.given : Approval.denied
  logHandling(objection, member.username, passes ? '审核通过' : '审核驳回')
  // A denied answer leaves the result at none, so the seller can answer again until dueBy.
  if (step === 'answerApproval') return passes && takeAnswer(objection, objection.subAnswer === Decision.agree)
  if (passes) return announce(objection)
  // A denied raising ends like a withdrawal, and the buyer, who was never told of it, gets no
  // letter.
  objection.result = ObjectionResult.withdrawn
  setStatus(objection, ObjectionStatus.closed)
}

/** Gives the account from which it is paid. */
export function checkPayable(objection: StoredObjection, member: Member, bankType?: BankType) {
  // Lateness is not checked, so payment can still be made after dueBy as long as the objection is
  // open.
  if (!awaitsItsPayment(objection) || sideOf(member, objection.contract.order) === objection.by)
    refuse('该异议无需支付')
  const purse = purseOf(member.entId, bankType)
  checkCovered(purse, objection.price)
  return purse
}

export function payObjection(objection: StoredObjection, member: Member, bankType?: BankType) {
  const {contract, price, by, disManNo: bizCode} = objection
  const purse = checkPayable(objection, member, bankType)
  // The payee is credited at the same bank the payer uses.
  const [payee, fee] = [purseOf(partyOf(contract.order, by), purse.bankType), percentOf(price, objectionFeeRate)]
  const about = {bizCode, contractNo: contract.conCode}
  // The claim moves before the fee, so the payee can bear the fee out of it: of 1000 received, 10
  // goes on to the platform and 990 remains. Finishing comes last, so if a transfer throws, the
  // objection still awaits payment.
  moveMoney(price, purse, payee, {...about, flowBizTypeName: '异议赔付款'})
  if (fee > 0) moveMoney(fee, payee, purseOf(platformEntId), {...about, flowBizTypeName: '异议服务费'})
  logHandling(objection, member.username, `已支付赔付款${formatNum(price)}元`)
  finish(objection)
  tell(objection, by, '对方已支付赔付款')
}

/** After a refusal, or once the other side has let its time pass. */
export function checkArbitrable(objection: StoredObjection, member: Member) {
  const isRefused = objection.status === ObjectionStatus.closed && objection.result === ObjectionResult.refused
  if (sideOf(member, objection.contract.order) !== objection.by) refuse('仅提出方可申请仲裁')
  // Being late covers both an objection never answered and an accepted claim never paid.
  if (!isRefused && !isLate(objection)) refuse('当前异议不可申请仲裁')
  // The objection is passed as its own exception, since a late one is itself still under way.
  // Another objection raised on the same target after a refusal blocks arbitration of the earlier
  // one.
  checkNoneUnderWay(objection, objection)
}
