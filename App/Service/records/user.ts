export type LoginInfo = {token: string}

export type UserInfo = {
  userId: number
  username: string
  entId: number
  entName: string
  entGeneralName: string
  entLogoUrl?: string
  phone: string
  /** 1 main account, 2 sub-account. */
  usrRoleType: number
  /** 1 trade sub-account, 2 any other. */
  tradeChildAccountFlag: number
  /** 1 auditor sub-account, 2 any other. */
  auditorChildAccountFlag: number
  traderType?: number
  traderRealName?: string
  /** 1 when the enterprise works with trader accounts. */
  traderManagement?: number
  /** 1 premium, 2 ordinary. */
  memberType: number
  /** When the premium membership ends. */
  memberExpireTime?: string
  /** 1 not certified, 2 enterprise, 3 person. */
  authType: number
  /** 1 for an individual business. */
  selfEmployedFlag: number
  /** 2 when the fund account is tied to a bank. */
  isReal: number
  status: number
  /** Progress of the market entry; 5 is done. */
  authenticateFlag: number
  /** 1 when done. */
  bankSignFlag: number
  authorityFlag: number
  /** 1 while the guide to that step may be shown. */
  authenticateRepeatFlag: number
  bankSignRepeatFlag: number
  authorityRepeatFlag: number
  /** 3 when the e-seal is opened. */
  esignStatus: number
  parentEsignStatus: number
  /** 1 when the fund account at 平安银行 is open. */
  spabAcc: number
  /** 1 when the fund account at 稠州银行 is open. */
  czcbAcc: number
  czcbPhone?: string
  payCenterComNo?: string
  custAcctId?: string
  relatedAcctId?: string
  taxRegistrationNo?: string
  idNo?: string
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
