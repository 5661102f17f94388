export type LoginInfo = {token: string}

/** `usrRoleType` */
export const AccountRole = {main: 1, sub: 2} as const
export const MemberType = {premium: 1, ordinary: 2} as const
export const AuthType = {uncertified: 1, enterprise: 2, person: 3} as const
export const EsignStatus = {notOpened: 1, opened: 3} as const
/** `isReal`: whether the fund account is tied to a bank. */
export const BankTie = {none: 1, tied: 2} as const
export const TraderType = {trader: 1, accountingClerk: 6} as const
/** `authenticateFlag`: how far the member has come towards the market. */
export const EntryStage = {toQualify: 1, qualificationInReview: 2, toApply: 3, applicationInReview: 4, done: 5} as const
/** `type` of the premium purchase: whence it was opened. Only a renewal changes what is bought. */
export const PremiumEntry = {signing: 1, promotion: 2, renewal: 3} as const
/** The parameters of the premium offer where a service that needs the membership leads to it. */
export const promptedOffer = {type: 3}
/** The user's `status`. The platform has more states than the app tells apart. */
export const MemberStatus = {
  notCertified: [1, 5],
  inReview: 2,
  certified: [3, 7, 8, 9, 10],
  full: 3,
  removableEarly: [7, 8, 10],
} as const

/** Its codes and flags are read through `standing.ts`. */
export type UserInfo = {
  userId: number
  username: string
  entId: number
  entName: string
  entGeneralName: string
  entLogoUrl?: string
  phone: string
  /** The phone of this account, where the platform names it apart. */
  traderPhone?: string
  usrRoleType: number
  traderType?: number
  /** 1 trade sub-account, 2 any other. */
  tradeChildAccountFlag: number
  /** 1 auditor sub-account, 2 any other. */
  auditorChildAccountFlag: number
  /** 1 when the enterprise works with trader accounts. */
  traderManagement?: number
  memberType: number
  /** When the premium membership ends. */
  memberExpireTime?: string
  authType: number
  /** 1 for an individual business. */
  selfEmployedFlag: number
  isReal: number
  status: number
  authenticateFlag: number
  /** 1 when done. */
  bankSignFlag: number
  authorityFlag: number
  /** 1 while the guide to that step may be shown. */
  authenticateRepeatFlag: number
  bankSignRepeatFlag: number
  authorityRepeatFlag: number
  esignStatus: number
  parentEsignStatus: number
  /** 1 when the fund account at 平安银行 is open. */
  spabAcc: number
  /** 1 when the fund account at 稠州银行 is open. */
  czcbAcc: number
  czcbPhone?: string
  payCenterComNo?: string
  idNo?: string
  taxRegistrationNo?: string
  /** The member's number at 平安银行, and the outside account that is tied to it. */
  custAcctId?: string
  relatedAcctId?: string
  bankName?: string
  bankNo?: string
  /** Of a sub-account: the person who uses it. */
  traderRealName?: string
  ProjectName?: string
}

export type MenuNode = {
  menuCode: string
  /** 1 directory, 2 menu; other types are buttons and interfaces. */
  menuType: number
  url?: string
  children?: MenuNode[]
}

/** The permission codes of a user, and the menu tree. */
export type MenuRights = {
  directoryList?: string[]
  menuList?: string[]
  specialButtonList?: string[]
  interfaceList?: string[]
  premiumMemberList?: string[]
  treeList?: MenuNode[]
}
