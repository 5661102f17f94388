// Which prompt the home page owes a member.

import type {UpdateNotice} from '@/Service/records/home'
import type {PremiumReminder} from '@/Service/records/login'
import type {UserInfo} from '@/Service/records/user'
import {AuthType} from '@/Service/records/user'
import type {Destination} from '@/State/navigator'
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

export function needsGuide({authenticateFlag, bankSignFlag, authorityFlag}: Progress) {
  return Boolean(authenticateFlag) && !(authenticateFlag === 5 && bankSignFlag === 1 && authorityFlag === 1)
}

/** A step is done, still ahead, or open: then it is the screen that it opens. */
export type StepState = 'done' | 'ahead' | Destination

function entryStep({authenticateFlag, authType}: Progress): StepState {
  const params = {showGuidePop: false}
  switch (authenticateFlag) {
    case 1:
      return {name: 'SubmitQualificationIndex'}
    case 2:
      return {name: 'SubmitQualificationDetails', params}
    case 3:
      return {name: 'ApplyMarketReadingRisks', params: {authType}}
    case 4:
      return {name: authType === AuthType.enterprise ? 'ApplyMarketCompanyThird' : 'ApplyMarketPersonThird', params}
    default:
      return 'done'
  }
}

function bankStep({authenticateFlag: stage = 0, bankSignFlag}: Progress, Bankurl: string): StepState | undefined {
  if (stage === 1 || stage === 2) return 'ahead'
  if (bankSignFlag === 1) return stage === 5 ? 'done' : undefined
  return [3, 4, 5].includes(stage) ? {name: 'BankCertification', params: {Bankurl}} : undefined
}

function permissionStep({authenticateFlag, bankSignFlag, authorityFlag}: Progress): StepState {
  if (authenticateFlag !== 5) return 'ahead'
  if (authorityFlag === 1) return 'done'
  return bankSignFlag === 1 ? {name: 'ApplyJurisdictionIndex'} : 'ahead'
}

/** The guide leaves out a step without a state. `bankUrl` is the bank's signing page. */
export const guideSteps = (user: Progress, bankUrl: string) => ({
  entry: entryStep(user),
  bank: bankStep(user, bankUrl),
  permission: permissionStep(user),
})

/** The words between the document's name and the deadline. */
export const updateCause = ({updateSource, updateReason}: UpdateNotice) =>
  updateSource === 1 ? '即将到有效期，请于' : `由于${updateReason ?? ''}，请于`

export const updateScreen = ({updateType}: UpdateNotice): Destination =>
  updateType === 4 ? {name: 'AuthorizeIndex'} : {name: 'SubmitQualificationDetails', params: {showGuidePop: false}}
