// Service-fee statements: the platform issues one, the member confirms it, the platform settles it, the member pays.
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import type {Id} from '@/Service/records/common'
import {FacePurpose} from '@/Service/records/confirmations'
import {type RestAccount, StatementConfirmed, StatementPaid, StatementStatus} from '@/Service/records/memberServices'
import {is} from '@/Utils/codes'
import {contactsOf} from '../addresses/addresses'
import {onFaceMatched} from '../confirmations/faces'
import {clock, day, dayText, timeText} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {holds, pageOf, within} from '../core/paging'
import {found, refuse} from '../core/refuse'
import {counter, table} from '../core/store'
import {documentUrl, wordDocuments} from '../files/documents'
import {operatorsOf} from '../joining/qualifications'
import {anyMember, enterprise} from '../members/members'
import {projectsOf} from '../members/projects'
import {cancelPayables, createPayable, isSettled, onPaid, payableOf} from '../money/payables'
import {settlementPicture} from './settlementPicture'

const {toConfirm, toSettle, toPay} = StatementStatus

/** `operator`: the identity number of whoever is about to confirm it. */
type Statement = RestAccount & {entId: number; accountDate: string; operator?: string}

export const statements = table<Statement>()
const nextId = counter(9101)

/**
 * `kind` begins the document's name, and the pattern given to `wordDocuments` below finds its text
 * by that beginning. The two must change together.
 */
const fileOf = (kind: string, {accountNo}: Statement) => ({
  fileName: `${kind}${accountNo}.pdf`,
  fileUrl: documentUrl(`${kind}${accountNo}`),
})

wordDocuments(/^服务费(对账|结算)单/, {
  lines: [
    '一、本单据列明结算周期内该项目应付的平台交易服务费。',
    '二、服务费按已完成交收的货款和约定费率计算。',
    '三、如有异议，请在确认前联系平台客服。',
  ],
})

/**
 * The one way a statement changes status. It refuses unless the statement stands at `from`, before
 * anything is written, so a repeated or late step has no effect. The next status is `from + 1`,
 * which relies on the statuses being consecutive numbers; it is written after `changes`, so these
 * cannot override it.
 */
function advance(statement: Statement, from: number, at: number, changes: Partial<Statement>) {
  if (statement.accountRestStatus !== from) refuse('对账单状态已变更，请刷新')
  Object.assign(statement, changes, {accountRestStatus: from + 1})
  statement.logDTOList?.push({gmtCreate: timeText(at)})
}

/** For the thirty days before `at`. */
export function issueStatement(entId: number, projectName: string, currentFeePrice: number, at = clock.now()) {
  const accountId = nextId()
  const [contact] = contactsOf(entId)
  // The id is drawn first because the number contains it: id 9101 issued on 2026-03-10 gives
  // JS202603109101. The cycle then runs from 2026-02-08 to 2026-03-09, thirty days with both ends
  // counted. An enterprise without contacts gets a statement without a contact name and phone.
  const statement: Statement = {
    entId,
    accountId,
    accountNo: `JS${dayText(at).replaceAll('-', '')}${accountId}`,
    accountDate: timeText(at),
    projectName,
    cycleDate: `${dayText(at - 30 * day)} 至 ${dayText(at - day)}`,
    currentFeePrice,
    accountRestStatus: toConfirm,
    entGeneralName: enterprise(entId).entGeneralName,
    userName: contact?.contactName,
    userPhone: contact?.phone,
    logDTOList: [{gmtCreate: timeText(at)}],
  }
  // Set after the object exists, as the file is named by its `accountNo`.
  statement.voucherFile = fileOf('服务费对账单', statement)
  statements.push(statement)
  return statement
}

export function confirmStatement(statement: Statement, confirmType: number, at = clock.now()) {
  advance(statement, toConfirm, at, {confirmType, confirmTime: timeText(at)})
}

/**
 * Fixes the final fee, which may differ from the estimate: the seeded 5280 is settled at 5126.4.
 * Without `fee` the estimate stands, or 0 if there is none. The payable is created last, so a
 * statement at the wrong status is refused before any money is asked for.
 */
export function settleStatement(statement: Statement, fee = statement.currentFeePrice ?? 0, at = clock.now()) {
  advance(statement, toSettle, at, {
    currentRealFeePrice: fee,
    confirmPayTime: timeText(at + 15 * day),
    windFile: fileOf('服务费结算单', statement),
  })
  // Follows `advance`, because the picture shows the real fee set there.
  statement.accountImageUrl = settlementPicture(statement)
  const {accountId: ref, entId: payer, accountNo: bizCode} = statement
  createPayable({kind: 'feeStatement', ref, payer, bizCode, lines: {fee}})
}

/** The platform has seen the member's bank transfer. */
export function bookOfflinePayment(statement: Statement, at = clock.now()) {
  advance(statement, toPay, at, {payType: StatementPaid.offline, payDate: timeText(at)})
  // The open payable goes, so that the fee is not asked for online once the transfer is booked. It
  // is found by the `accountId` that `settleStatement` gave as `ref`.
  cancelPayables(payableOf('feeStatement', statement.accountId))
}

/**
 * Matches owner and id together, so another member's statement looks like a missing one. An
 * undefined `entId` matches none and is refused too.
 */
const ownStatement = (entId: number | undefined, id: Id | undefined) =>
  found(
    statements.find(statement => statement.entId === entId && is(id, statement.accountId)),
    '对账单不存在',
  )

/**
 * Takes off the fields kept for the platform, above all the operator's identity number, before a
 * statement goes to the client.
 */
const view = ({entId, operator, ...statement}: Statement): RestAccount => statement
const mayLook = {right: 'totalManage:feeSettlement'} as const

answer(
  MemberInfo.getRestAccountPage,
  ({member, body, query}) => {
    // Newest first, by comparing the time texts as strings. The sort works on the filtered list,
    // so the stored order stays as it is.
    const rows = statements
      .filter(({entId, projectName}) => entId === member.entId && holds(body.projectName, projectName))
      .filter(({accountDate}) => within(accountDate, body.startDate, body.endDate))
      .sort((a, b) => b.accountDate.localeCompare(a.accountDate))
    return pageOf(rows.map(view), query)
  },
  mayLook,
)

answer(MemberInfo.getRestAccountById, ({member, body}) => view(ownStatement(member.entId, body.accountId)), mayLook)

// First half of confirming: it checks and remembers who will act but leaves the status alone. The
// face match below completes it.
answer(
  MemberInfo.createAccountFaceInfo,
  ({member, body}) => {
    const statement = ownStatement(member.entId, body.accountId)
    if (statement.accountRestStatus !== toConfirm) refuse('对账单已确认')
    // Number and name must belong to the same authorised operator; a number from one and a name
    // from another do not pass.
    const mayAct = operatorsOf(member.entId).some(
      one => one.userBaseIdNo === body.idNo && one.userBaseName === body.name,
    )
    if (!mayAct) refuse('操作人未获授权')
    // A new attempt replaces the operator of an earlier one.
    statement.operator = body.idNo
    return {accountId: String(statement.accountId)}
  },
  mayLook,
)

// Second half of confirming. It needs the operator stored above, and `confirmStatement` still
// refuses if the statement was confirmed in the meantime.
onFaceMatched(FacePurpose.serviceFee, ({member, bizCode}) => {
  const statement = ownStatement(member?.entId, bizCode)
  if (!statement.operator) refuse('请先选择操作人')
  confirmStatement(statement, StatementConfirmed.byMember)
  return undefined
})

// The online counterpart of `bookOfflinePayment`. Nothing changes until the payable counts as
// settled; then the payable's `payer` and `ref` lead back to the statement.
onPaid('feeStatement', payable => {
  const changes = {payType: StatementPaid.online, payDate: timeText()}
  if (isSettled(payable)) advance(ownStatement(payable.payer, payable.ref), toPay, clock.now(), changes)
})

/**
 * Returns a function, so the choice under `/dev` is worked out when asked for and follows each
 * status change.
 */
const at = (status: number) => () => statements.filter(statement => statement.accountRestStatus === status)
const name = ({accountNo, entGeneralName, currentFeePrice}: Statement) =>
  `${accountNo} ${entGeneralName} ${currentFeePrice}`

offer('Enterprise', 'Issue a service-fee statement', {
  ...anyMember,
  inputs: {fee: 1800},
  buttons: {Issue: ({entId}, {fee}) => issueStatement(entId, projectsOf(entId)[0]!.projectName, fee)},
})

offer('Enterprise', 'Confirm a statement automatically', {
  among: at(toConfirm),
  name,
  buttons: {Confirm: statement => confirmStatement(statement, StatementConfirmed.automatically)},
})

offer('Enterprise', 'Settle a confirmed statement', {
  waiting: at(toSettle),
  name,
  buttons: {Settle: statement => settleStatement(statement)},
})

offer('Enterprise', "Book a statement's offline payment", {
  among: at(toPay),
  name,
  buttons: {Book: statement => bookOfflinePayment(statement)},
})
