import {is} from '@/Utils/codes'
import type {LoginInfo} from './user'

/** What the platform sends an SMS code for: its `bizType`. A code serves for nothing else. */
export const SmsPurpose = {registration: 1, newPhone: 3, recovery: 5, login: 10, confirmation: 11} as const

/** How a login was made: its `loginSource`. */
export const LoginSource = {password: 333, sms: 3} as const

export type PasswordLogin = {userName: string; userPassword: string; loginSource: number; verCode: string}

export type SmsLogin = {phone: string; smsCode: string; loginSource: number}

export type AccountLogin = SmsLogin & {username: string; checkToken: string}

/** One of the accounts that share a mobile number. */
export type BoundAccount = {username?: string; entLogoUrl?: string; premiumMemberFlag?: boolean; loginTime?: string}

export const SmsLoginResult = {signedIn: 1, severalAccounts: 2} as const

type AccountChoice = {result: typeof SmsLoginResult.severalAccounts; loginInfoList?: BoundAccount[]; checkToken: string}

export type SmsLoginAnswer = ({result: typeof SmsLoginResult.signedIn} & LoginInfo) | AccountChoice

export const asksForAccount = (answer: SmsLoginAnswer): answer is AccountChoice =>
  is(answer.result, SmsLoginResult.severalAccounts)

/** Whether to remind of the premium membership's end. Stored under "memberEndTime" at each login. */
export type PremiumReminder = {isRemind: boolean; isRepeatRemind: boolean; isSevenDays: boolean; remindMsg: string}

export type Registration = {
  userName: string
  password: string
  entName: string
  payPassword: string
  phone: string
  messageVerifyCode: string
  invitationCode: string
  email?: string
}

export type PasswordRecovery = {entId: number; username: string; password: string; phoneVerifyCode: string}

export const ApprovalType = {person: 1, enterprise: 2} as const

/** The application for a new payment password: stored paths of pictures, "" for one that is not sent. */
export type PayPasswordApplication = {
  approvalType: number
  accountLicenseUrl: string
  bizLicenseUrl: string
  guaranteeUrl: string
  legalPersonIdEmblemUrl: string
  legalPersonIdPortraitUrl: string
  handheldPersonIdUrl: string
}

/** Where that application stands. The last three all let the member apply. */
export const ApprovalStatus = {underReview: 1, approved: 2, rejected: 3, used: 4, none: 5} as const
/** `num` of the password recovery: whence it was opened. */
export const RecoveryFrom = {login: 0, settings: 1} as const
