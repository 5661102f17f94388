// Giving up a certification: by request, at the platform's demand, or at once before market entry is complete.
import {Contact} from '@/Service/endpoints/Contact'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {FacePurpose} from '@/Service/records/confirmations'
import {
  type QualificationRemoveInfo,
  RemovalBy,
  type RemovalOperator,
  RemovalStatus as Status,
} from '@/Service/records/qualification'
import {hasEnteredMarket, mayRemoveCertificationEarly, mayRequestCertificationRemoval} from '@/Service/records/standing'
import {AuthType} from '@/Service/records/user'
import {onFaceMatched} from '../confirmations/faces'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {counter, lookup} from '../core/store'
import {enterprise, memberLabel, memberNamed} from '../members/members'
import {marketEntries} from './marketEntries'
import {isQualified, operatorsOf, qualifications} from './qualifications'
import {changeAccounts, dropNotices, mainAccountsWhere, stations} from './standing'

/** Both by `entId`. */
const removals = lookup<number, QualificationRemoveInfo>()
/**
 * Holds the one code per `entId` that an early removal still waits to have matched by face check.
 * Applying again overwrites it, so only the latest code is accepted.
 */
const earlyCodes = lookup<number, string>()
/**
 * One sequence serves both the `JC` codes and the bare `verifyCode`, so an early application uses
 * up two numbers.
 */
const nextNumber = counter(4001)
const nextCode = () => `JC${nextNumber()}`

/**
 * Run by `decertify` in the order they were registered.
 */
const sequels: ((entId: number) => void)[] = []

/** What an area forgets when a member is no longer certified. */
export const onDecertified = (sequel: (entId: number) => void) => sequels.push(sequel)

/**
 * Deletes whatever was recorded under `entId`, the removal itself included, so a caller that wants
 * to keep the removal has to read it first. The sequels run last and so find the records gone and
 * the accounts already changed.
 */
function decertify(entId: number) {
  for (const records of [qualifications, marketEntries, removals, earlyCodes]) records.delete(entId)
  dropNotices(entId)
  // `idNo` is listed with the value undefined on purpose: `Object.assign` copies it and so clears
  // the old number, which leaving the key out would not do.
  const lost = {authType: AuthType.uncertified, selfEmployedFlag: 2, idNo: undefined, authorityFlag: 2}
  changeAccounts(entId, {...stations.turnedAway, ...lost})
  for (const sequel of sequels) sequel(entId)
}

/**
 * Origin and status must both match. A pending demand by the platform is therefore not pending for
 * `RemovalBy.member`, and the other way round.
 */
function isPending(entId: number, by: number) {
  const removal = removals.get(entId)
  return removal?.createType === by && removal.status === Status.pending
}

/**
 * Gives back just these two fields, so that callers can merge the result into a stored removal
 * without taking over anything else from the request body.
 */
function checkedOperator(entId: number, {operatorIdNo, operatorName}: RemovalOperator) {
  if (!operatorsOf(entId).some(({userBaseIdNo}) => userBaseIdNo === operatorIdNo)) refuse('操作人不存在')
  return {operatorIdNo, operatorName}
}

answer(MemberInfo.queryQualificationRemoveInfo, ({member: {entId}}) => {
  // One who is certified anew starts without the request that ended the last certification.
  if (removals.get(entId)?.status === Status.done && isQualified(entId)) removals.delete(entId)
  // A member without a removal gets a record with status `none`, not an empty answer.
  return removals.get(entId) ?? {status: Status.none}
})

// Only the member's own pending request turns this to false; a demand by the platform does not.
answer(Contact.findCurrentUserIsAccount, ({member: {entId}}) => ({
  result: hasEnteredMarket(enterprise(entId)) && !isPending(entId, RemovalBy.member),
}))

answer(MemberInfo.checkLimitStatus, ({member}) => ({result: !isPending(member.entId, RemovalBy.member)}))

answer(MemberInfo.queryOperatorList, ({member}) => {
  const operatorList = operatorsOf(member.entId)
  // The flag is 1 when there is a choice of operators, so from two upwards; one operator or none
  // gives 2.
  return {operatorList, flag: operatorList.length > 1 ? 1 : 2}
})

// Saves a member's request with status `none`. It becomes `pending`, and so open to the staff,
// once the face check for its `applyCode` has matched.
answer(
  MemberInfo.saveFront,
  ({member, body}) => {
    if (!mayRequestCertificationRemoval(member)) refuse('当前状态不能申请解除认证')
    // A pending demand by the platform blocks this too. A request saved but not yet face-checked
    // has status `none`, so it may be replaced, and its old code then no longer matches.
    if (removals.get(member.entId)?.status === Status.pending) refuse('已有解除申请正在处理中')
    if (!body.removeReason) refuse('解除原因不能为空')
    const applyCode = nextCode()
    const request = {createType: RemovalBy.member, status: Status.none, removeReason: body.removeReason, applyCode}
    // The operator is checked before `set` runs, so an unknown one leaves any earlier removal as
    // it was.
    removals.set(member.entId, {...request, ...checkedOperator(member.entId, body)})
    return {applyCode, result: true}
  },
  {right: 'member:certInfo:qualificationRemoveSaveFront'},
)

// Answers the platform's demand by naming the operator. The removal stays `pending` under the
// `applyCode` it was given at the start, and the face check with that code completes it.
answer(
  MemberInfo.commitMidCreateRemove,
  ({member: {entId}, body}) => {
    if (!isPending(entId, RemovalBy.platform)) refuse('没有待确认的解除认证')
    const {applyCode = ''} = Object.assign(removals.get(entId)!, checkedOperator(entId, body))
    return {applyCode, result: true}
  },
  {right: 'member:certInfo:commitMidCreateRemove'},
)

// Both ways of removal meet here and part again: a member's own request now goes to the staff,
// while a demand by the platform is carried out at once.
onFaceMatched(FacePurpose.removal, ({member, bizCode}) => {
  const removal = member && removals.get(member.entId)
  // A demand has no operator until `commitMidCreateRemove` has stored one, so a face check before
  // that step is refused.
  if (!member || removal?.applyCode !== bizCode || !removal.operatorIdNo) refuse('解除申请不存在')
  if (removal.createType === RemovalBy.member) removal.status = Status.pending
  else finish(member.entId)
  return undefined
})

/**
 * `decertify` deletes the removal, so it is read before and put back after, now as `done`. With
 * the order changed, the member could no longer see how the request ended.
 */
function finish(entId: number) {
  const removal = removals.get(entId)
  decertify(entId)
  removals.set(entId, {...removal, status: Status.done})
}

// The short way: no reason, operator or staff decision, only a code that the face check has to
// bring back.
answer(MemberInfo.subQualificationRemoveApply, ({member}) => {
  if (!mayRemoveCertificationEarly(member)) refuse('当前状态不能解除认证')
  const applyCode = nextCode()
  earlyCodes.set(member.entId, applyCode)
  return {applyCode, verifyCode: String(nextNumber())}
})

onFaceMatched(FacePurpose.earlyRemoval, ({member, bizCode}) => {
  if (!member || earlyCodes.get(member.entId) !== bizCode) refuse('解除申请不存在')
  // This also deletes the early code, so it serves once. Unlike `finish`, it leaves no removal
  // marked `done`.
  decertify(member.entId)
  return undefined
})

/**
 * Stores a removal that is `pending` from the start, in place of any earlier one. It names no
 * operator, and the usual reason applies only where the argument is left out.
 */
const start =
  (createType: number) =>
  (username: string, removeReason = '不再从事相关业务') =>
    void removals.set(memberNamed(username).entId, {
      createType,
      status: Status.pending,
      removeReason,
      applyCode: nextCode(),
    })

/** As if the member had asked, and passed the face check. */
export const requestRemoval = start(RemovalBy.member)
export const demandRemoval = start(RemovalBy.platform)

/** The staff approve a member's request, or reject it with a reason. */
export function reviewRemoval(username: string, rejection?: string) {
  const {entId} = memberNamed(username)
  if (!isPending(entId, RemovalBy.member)) refuse('没有待审核的解除申请')
  // The rejected removal stays stored, so the member can read `checkDes`. Being no longer pending,
  // it does not keep `saveFront` from taking a new request.
  if (rejection) Object.assign(removals.get(entId)!, {status: Status.rejected, checkDes: rejection})
  else finish(entId)
}

offer('Membership', 'Review a request to give up the certification', {
  waiting: mainAccountsWhere(entId => isPending(entId, RemovalBy.member)),
  name: memberLabel,
  inputs: {reason: '尚有未完成的合同'},
  buttons: {
    Approve: ({username}) => reviewRemoval(username),
    Reject: ({username}, {reason}) => reviewRemoval(username, reason),
  },
})

offer('Membership', 'Demand that a member give up the certification', {
  among: mainAccountsWhere(entId => mayRequestCertificationRemoval(enterprise(entId))),
  name: memberLabel,
  inputs: {reason: '营业执照已注销'},
  buttons: {Demand: ({username}, {reason}) => demandRemoval(username, reason)},
})
