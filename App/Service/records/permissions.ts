// The trading roles for which a member applies. A seller's comes with terms and varieties.
import type {Id} from './common'

/** `directionType` of a list of roles: not the `Direction` of the trade lists. */
export const RoleDirection = {buy: 1, sale: 2} as const

/** `applyRoleId` */
export const RoleId = {buy: 1, sale: 2} as const

/** Of a role's application, and of one for more varieties. `held` is saved, but neither under review nor in force. */
export const RoleStatus = {inReview: 1, granted: 2, rejected: 3, held: 4} as const

/** The path value of `findFaceCheckMan`: the business whose operators are wanted. */
export const OperatorsFor = {sellerRole: 2, buyerRole: 3, serviceFee: 24} as const

/** `depositStatus`: with a deposit by ratio and quota, or without one under a written condition. */
export const SellerDeposit = {asked: 1, waived: 2} as const

/** `serviceFeeCircle` */
export const FeePeriod = {monthly: 1, quarterly: 2, onSite: 3} as const

export type SellerTerms = {
  depositStatus?: number
  depositStatusStr?: string
  /** In percent. */
  depositRate?: string
  depositQuota?: string
  depositCondition?: string
  serviceFeeCircle?: number
  serviceFeeCircleStr?: string
}

/** A variety, with its service fee in percent of the trade amount. */
export type EntApplyRoleCat = {catName?: string; catId?: Id; catIds?: string; serviceFee?: string; delShow?: boolean}

export type EntApplyRole = {
  id: Id
  status?: number
  auditRemark?: string
  authorizerName?: string
  entId?: number
  entApplyRoleSaleDTO?: SellerTerms
  entApplyRoleCatDTOS?: EntApplyRoleCat[]
}

/** `readed` is the `Flag` that the notice of its approval has been dismissed. */
export type VarietyApplication = EntApplyRole & {readed?: number; applyTime?: string}

export type ApplyRoleDetail = EntApplyRole & {entAuthType?: number; entName?: string; entPhone?: string}

export type ApplyRole = {id: Id; name?: string; entApplyRole?: EntApplyRole; entApplyCat?: VarietyApplication}

/** With `operateNotifyFlag` the member still gets the list's guide. */
export type RoleList = {applyList?: ApplyRole[]; operateNotifyFlag?: number}

/** For the seller role without `entApplyRoleSale`, it asks for more varieties. */
export type RoleApplication = {
  applyRoleId: Id
  entApplyRoleId?: Id
  authorizerName: string
  authorizerIdNo: string
  entId?: number
  entApplyRoleSale?: SellerTerms
  entApplyCat?: EntApplyRoleCat[]
}
