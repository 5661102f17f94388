// The buttons under an objection and on its card. The two sides' tables are no mirror images.

import type {Side} from '@/Service/records/common'
import {ObjectionKind} from '@/Service/records/contract'
import {Decision} from '@/Service/records/contractChanges'
import type {DisManage} from '@/Service/records/objection'
import {AnswerPeriod, Approval, AtFault, ObjectionResult, ObjectionStatus, OwedBy} from '@/Service/records/objection'
import type {ActionOf} from '@/Service/records/rightCodes'
import type {Account} from '@/Service/records/standing'
import {isAuditor, isMainAccount, isReviewer} from '@/Service/records/standing'
import type {Can} from '@/State/signedIn'
import {isPresent} from '@/Utils/absent'
import type {Code} from '@/Utils/codes'
import {is} from '@/Utils/codes'

export type Deed =
  'agree' | 'refuse' | 'pay' | 'withdraw' | 'arbitrate' | 'withdrawArbitration' | 'reviewRaising' | 'reviewAnswer'

type Objection = Partial<DisManage>

/** `inArbitration` holds until the platform has said otherwise. */
type Reader = {user: Account; can: Can; inArbitration: boolean}

const isCleared = (flag?: Code) => is(flag, Approval.given, Approval.needless)
const isAwaited = (flag?: Code) => is(flag, Approval.awaited)
const isFree = (flag?: Code) => is(flag, Approval.denied, Approval.needless)

const deeds = (offers: Partial<Record<Deed, unknown>>) => (Object.keys(offers) as Deed[]).filter(deed => offers[deed])

function factsOf(objection: Objection) {
  const {dissentStatus: status, resultType, breakPrice} = objection
  return {
    isOpen: is(status, ObjectionStatus.open),
    isLive: is(status, ObjectionStatus.open, ObjectionStatus.finished, ObjectionStatus.closed),
    mayBeRetracted: is(status, ObjectionStatus.inArbitration) && objection.canCancelRenege,
    inTime: is(objection.disDeadline, AnswerPeriod.open),
    onContract: is(objection.dissentType, ObjectionKind.contract),
    noResult: is(resultType, ObjectionResult.none),
    isRefused: is(resultType, ObjectionResult.refused, ObjectionResult.overruled),
    withoutMoney: isPresent(breakPrice) && Number(breakPrice) === 0,
    unanswered: is(objection.resultTypeOrg, ObjectionResult.none),
    midCleared: isCleared(objection.midOperateApprovalFlag),
  }
}

function buyersBar(objection: Objection, {can, inArbitration}: Reader) {
  const {isOpen, isLive, mayBeRetracted, inTime, noResult, isRefused, midCleared, ...claim} = factsOf(objection)
  const noAnswer = claim.withoutMoney ? noResult : claim.unanswered
  const mayUpdate = can('buy:dissentManager:updateRestDisManage')
  if (is(objection.endType, AtFault.sale)) {
    const isStuck = !inTime || (!noAnswer && isRefused && !inArbitration)
    return deeds({
      withdrawArbitration: mayBeRetracted && can('buy:violation:cancelRenege'),
      withdraw: isLive && inTime && noAnswer && mayUpdate,
      arbitrate: isLive && isStuck && can('buy:dissentManager:createRenegeForDisManage'),
    })
  }
  if (!is(objection.endType, AtFault.buy) || !inTime || !midCleared) return []
  const toAnswer = isLive && noAnswer && isCleared(objection.addApprovalFlag)
  const owes = is(objection.resultTypeOrg, ObjectionResult.accepted) && is(objection.payStatus, OwedBy.buy)
  const mayPay = can('buy:dissentManager:objectionPayment')
  return deeds({refuse: toAnswer && mayUpdate, agree: toAnswer && mayPay, pay: isOpen && noResult && owes && mayPay})
}

const sellerOwes = ({payStatus, midOperateApprovalFlag}: Objection) =>
  is(payStatus, OwedBy.sale) && isCleared(midOperateApprovalFlag)

const isAccepted = ({resultType}: Objection) => is(resultType, ObjectionResult.accepted)

/** A sub-account has accepted, and needs no further approval. */
const isAcceptedBySub = ({resultType, operateResult, operateApprovalFlag}: Objection) =>
  is(resultType, ObjectionResult.none) && is(operateResult, Decision.agree) && isCleared(operateApprovalFlag)

const awaitsSellersAnswer = ({addApprovalFlag, operateApprovalFlag, midOperateApprovalFlag}: Objection) =>
  !isAwaited(addApprovalFlag) && isFree(operateApprovalFlag) && isCleared(midOperateApprovalFlag)

const sellers = (can: Can) => (right: ActionOf<'sale:dissentManager'>) => can(`sale:dissentManager:${right}`)

function sellersBar(objection: Objection, {user, can, inArbitration}: Reader) {
  const {isOpen, isLive, mayBeRetracted, inTime, onContract, noResult, isRefused, ...claim} = factsOf(objection)
  const may = sellers(can)
  const noAnswer = noResult && (claim.withoutMoney || claim.unanswered)
  if (is(objection.endType, AtFault.buy)) {
    const toReview = noResult && onContract && isAwaited(objection.addApprovalFlag)
    return deeds({
      withdrawArbitration: mayBeRetracted && can('sale:violation:cancelRenege'),
      arbitrate: isLive && (!inTime || (isRefused && !inArbitration)) && may('createRenegeForDisManage'),
      reviewRaising: isLive && inTime && toReview && isReviewer(user) && may('approvalAddDissent'),
      withdraw: isLive && inTime && noAnswer && may('updateRestDisManage'),
    })
  }
  if (!is(objection.endType, AtFault.sale) || !isLive || !inTime) return []
  if (isOpen && noResult && onContract && isAwaited(objection.operateApprovalFlag)) {
    return deeds({reviewAnswer: isReviewer(user) && may('approvalOperateDissent')})
  }
  const isDue = sellerOwes(objection) && (isAccepted(objection) || (isAcceptedBySub(objection) && !isAuditor(user)))
  if (isOpen && isDue && may('objectionPayment')) return deeds({pay: true})
  const toAnswer = noAnswer && awaitsSellersAnswer(objection)
  return deeds({refuse: toAnswer && may('updateRestDisManage'), agree: toAnswer && may('objectionPayment')})
}

export const barOf = {buy: buyersBar, sale: sellersBar}

function sellerHandles(objection: Objection, user: Account, can: Can) {
  const may = sellers(can)
  const reviews =
    factsOf(objection).onContract &&
    ((isAwaited(objection.addApprovalFlag) && may('approvalAddDissent')) ||
      (isAwaited(objection.operateApprovalFlag) && may('approvalOperateDissent')))
  if (isAuditor(user)) return reviews
  const acts =
    (['createRenegeForDisManage', 'updateRestDisManage', 'objectionPayment'] as const).some(right => may(right)) ||
    can('sale:violation:cancelRenege')
  const pays = sellerOwes(objection) && (isAccepted(objection) || isAcceptedBySub(objection)) && may('objectionPayment')
  const isDue = awaitsSellersAnswer(objection) || pays || (reviews && isMainAccount(user))
  return acts && isDue && may('getRestDisManageById')
}

export function cardButtonOf(side: Side, objection: Objection, user: Account, can: Can) {
  const {isOpen, midCleared} = factsOf(objection)
  const handles =
    side === 'buy' ? midCleared && isCleared(objection.addApprovalFlag) : sellerHandles(objection, user, can)
  const maySee = can(`${side}:dissentManager:getRestDisManageById`)
  if (isOpen && handles && (maySee || side === 'sale')) return '处理'
  return maySee ? '查看' : undefined
}

export const maySeeItsBreach = (side: Side, {renegeNo}: Objection, can: Can) =>
  Boolean(renegeNo) && can(`${side}:violation:sellDetail`)
