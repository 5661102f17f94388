// Where a member stands. Screens ask these and never read the flags; a guest is and has none of it.
import {type Code, Flag, is, isYes} from '@/Utils/codes'
import {Bank, type BankType} from './funds'
import {
  AccountRole,
  AuthType,
  BankTie,
  EntryStage,
  EsignStatus,
  MemberStatus,
  MemberType,
  TraderType,
  type UserInfo,
} from './user'

/** The signed-in user, or any record with that field of a user's: a qualification, a lot's contact card. */
type With<Field extends keyof UserInfo> = {[Name in Field]?: Code} | null | undefined

// The account

export const isMainAccount = (user: With<'usrRoleType'>) => is(user?.usrRoleType, AccountRole.main)
export const isSubAccount = (user: With<'usrRoleType'>) => is(user?.usrRoleType, AccountRole.sub)
/** 交易子账号, which has a fund account of its own; a trader (交易员) has none. */
export const isTradingSubAccount = (user: With<'tradeChildAccountFlag'>) => isYes(user?.tradeChildAccountFlag)
/** Not the opposite: a record that does not say is neither. */
export const isNoTradingSubAccount = (user: With<'tradeChildAccountFlag'>) => is(user?.tradeChildAccountFlag, Flag.no)
export const isAuditor = (user: With<'auditorChildAccountFlag'>) => isYes(user?.auditorChildAccountFlag)
export type Account = With<'usrRoleType' | 'auditorChildAccountFlag'>
/** Approves what the enterprise's other accounts do. */
export const isReviewer = (user: Account) => isMainAccount(user) || isAuditor(user)
/** Not the opposite: a record that does not say is neither. */
export const isNoAuditor = (user: With<'auditorChildAccountFlag'>) => is(user?.auditorChildAccountFlag, Flag.no)
export const isAccountingClerk = (user: With<'traderType'>) => is(user?.traderType, TraderType.accountingClerk)
export const managesTraders = (user: With<'traderManagement'>) => isYes(user?.traderManagement)

// The kind of member. While the record names no kind, none of these holds.

export const isUncertified = (user: With<'authType'>) => is(user?.authType, AuthType.uncertified)
/** An individual business counts as one. */
export const isEnterprise = (user: With<'authType'>) => is(user?.authType, AuthType.enterprise)
export const isPerson = (user: With<'authType'>) => is(user?.authType, AuthType.person)
/** 个体工商户 */
export const isSelfEmployed = (user: With<'selfEmployedFlag'>) => isYes(user?.selfEmployedFlag)

// The road to trading: certification, market entry, bank signing, a trading permission

export const lacksCertification = (user: With<'status'>) => is(user?.status, ...MemberStatus.notCertified)
export const isCertificationInReview = (user: With<'status'>) => is(user?.status, MemberStatus.inReview)
/** The certification can be removed at once, by a face check. */
export const mayRemoveCertificationEarly = (user: With<'status'>) => is(user?.status, ...MemberStatus.removableEarly)
/** The certification is removed by a request that the platform reviews. */
export const mayRequestCertificationRemoval = (user: With<'status'>) => is(user?.status, MemberStatus.full)
/** Its name and its postal address change only through a review. */
export const isFullMember = (user: With<'status'>) => is(user?.status, MemberStatus.full)
export const isCertified = (user: With<'status'>) => is(user?.status, ...MemberStatus.certified)

export const lacksQualification = (user: With<'authenticateFlag'>) => is(user?.authenticateFlag, EntryStage.toQualify)
export const hasEnteredMarket = (user: With<'authenticateFlag'>) => is(user?.authenticateFlag, EntryStage.done)
export const hasSignedWithBank = (user: With<'bankSignFlag'>) => isYes(user?.bankSignFlag)
export const hasTradingPermission = (user: With<'authorityFlag'>) => isYes(user?.authorityFlag)

// What the member has opened

export const isPremium = (user: With<'memberType'>) => is(user?.memberType, MemberType.premium)
export const isOrdinary = (user: With<'memberType'>) => is(user?.memberType, MemberType.ordinary)

export const hasSeal = (user: With<'esignStatus'>) => is(user?.esignStatus, EsignStatus.opened)
/** Of a sub-account. */
export const mainAccountHasSeal = (user: With<'parentEsignStatus'>) => is(user?.parentEsignStatus, EsignStatus.opened)
export const mainAccountLacksSeal = (user: With<'parentEsignStatus'>) =>
  is(user?.parentEsignStatus, EsignStatus.notOpened)

type Accounts = With<'spabAcc' | 'czcbAcc'>

export const hasPingAnAccount = (user: Accounts) => isYes(user?.spabAcc)
export const hasChouzhouAccount = (user: Accounts) => isYes(user?.czcbAcc)
export const hasFundAccount = (user: Accounts) => hasPingAnAccount(user) || hasChouzhouAccount(user)
export const isTiedToBank = (user: With<'isReal'>) => is(user?.isReal, BankTie.tied)
export const hasAccountAt = (user: Accounts, bankType: Code) =>
  is(bankType, Bank.chouzhou) ? hasChouzhouAccount(user) : hasPingAnAccount(user)

/** A trader pays from the enterprise's account and has none of its own to lack. */
export const lacksAccountAt = (user: Accounts & With<'usrRoleType' | 'tradeChildAccountFlag'>, bankType: Code) =>
  !(isSubAccount(user) && isNoTradingSubAccount(user)) && !hasAccountAt(user, bankType)

/** The bank through which a member pays and is paid: the one that is asked for or, without an account there, the other. */
export function bankFor(user: Accounts, asked: BankType = Bank.pingAn): BankType {
  const other = asked === Bank.pingAn ? Bank.chouzhou : Bank.pingAn
  return !hasAccountAt(user, asked) && hasAccountAt(user, other) ? other : asked
}
