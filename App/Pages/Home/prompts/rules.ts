// Which prompt the home page owes a member.

import type {UpdateNotice} from '@/Service/records/home'
import {UpdateType} from '@/Service/records/home'
import type {PremiumReminder} from '@/Service/records/login'
import {hasEnteredMarket, hasSignedWithBank, hasTradingPermission, isEnterprise} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {EntryStage} from '@/Service/records/user'
import type {Destination} from '@/State/navigator'
import {is, nameOf} from '@/Utils/codes'
import {day2timestamp} from '@/Utils/dates'

/** A refusal holds for a day. */
export const isConsentDue = (rejectTime: number | null, now: number) =>
  !rejectTime || now - rejectTime > day2timestamp(1)

/** In its last seven days the reminder of the premium membership's end can be switched off. */
export function reminderKind(reminder: Partial<PremiumReminder> | null) {
  if (!reminder?.isRepeatRemind) return undefined
  if (reminder.isSevenDays) return 'withOptOut'
  return reminder.isRemind && reminder.isSevenDays === false ? 'plain' : undefined
}

type Progress = Partial<Pick<UserInfo, 'authenticateFlag' | 'bankSignFlag' | 'authorityFlag' | 'authType'>>

export const needsGuide = (user: Progress) =>
  Boolean(Number(user.authenticateFlag)) &&
  !(hasEnteredMarket(user) && hasSignedWithBank(user) && hasTradingPermission(user))

/** A step is done, still ahead, or open: then it is the screen that it opens. */
export type StepState = 'done' | 'ahead' | Destination

function entryStep(user: Progress): StepState {
  const params = {showGuidePop: false}
  switch (nameOf(user.authenticateFlag, EntryStage)) {
    case 'toQualify':
      return {name: 'SubmitQualificationIndex'}
    case 'qualificationInReview':
      return {name: 'SubmitQualificationDetails', params}
    case 'toApply':
      return {name: 'ApplyMarketReadingRisks', params: {authType: user.authType}}
    case 'applicationInReview':
      return {name: isEnterprise(user) ? 'ApplyMarketCompanyThird' : 'ApplyMarketPersonThird', params}
    default:
      return 'done'
  }
}

function bankStep(user: Progress, Bankurl: string): StepState | undefined {
  const stage = nameOf(user.authenticateFlag, EntryStage)
  if (stage === 'toQualify' || stage === 'qualificationInReview') return 'ahead'
  if (hasSignedWithBank(user)) return hasEnteredMarket(user) ? 'done' : undefined
  return stage ? {name: 'BankCertification', params: {Bankurl}} : undefined
}

function permissionStep(user: Progress): StepState {
  if (!hasEnteredMarket(user)) return 'ahead'
  if (hasTradingPermission(user)) return 'done'
  return hasSignedWithBank(user) ? {name: 'ApplyJurisdictionIndex'} : 'ahead'
}

/** The guide leaves out a step without a state. `bankUrl` is the bank's signing page. */
export const guideSteps = (user: Progress, bankUrl: string) => ({
  entry: entryStep(user),
  bank: bankStep(user, bankUrl),
  permission: permissionStep(user),
})

export const updateScreen = ({updateType}: UpdateNotice): Destination =>
  is(updateType, UpdateType.authorisation)
    ? {name: 'AuthorizeIndex'}
    : {name: 'SubmitQualificationDetails', params: {showGuidePop: false}}
