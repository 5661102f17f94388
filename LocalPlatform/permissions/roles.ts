// A member's applications for the buyer's and the seller's role, and for more varieties.
import type {Side} from '@/Service/records/common'
import {
  FeePeriod,
  SellerDeposit,
  type SellerTerms,
  RoleStatus as Status,
  type VarietyApplication,
} from '@/Service/records/permissions'
import {Flag} from '@/Utils/codes'
import {timeText} from '../core/clock'
import {offer} from '../core/dev'
import {refuse} from '../core/refuse'
import {counter, lookup} from '../core/store'
import {operatorsOf} from '../joining/qualifications'
import {onDecertified} from '../joining/removals'
import {changeAccounts, mainAccountsWhere} from '../joining/standing'
import {catalogue} from '../lots/catalogue'
import {enterprise, memberLabel, memberNamed} from '../members/members'

export type Subject = Side | 'varieties'

export const roleNames = {buy: '买方权限', sale: '卖方权限'}

/**
 * Keyed by enterprise, with at most one application for each subject. Entries are created on first
 * use by `applicationsOf`.
 */
const applications = lookup<number, Partial<Record<Subject, VarietyApplication>>>()
const nextId = counter(8101)

// With the entry gone, the next read starts anew from the enterprise's authority flag.
onDecertified(entId => applications.delete(entId))

const usualTerms: SellerTerms = {
  depositStatus: SellerDeposit.asked,
  depositRate: '5',
  depositQuota: '50000',
  serviceFeeCircle: FeePeriod.monthly,
  serviceFeeCircleStr: '按月度',
}

/**
 * Each name must be in the catalogue, or reading `catId` throws.
 */
const lines = (...names: string[]) =>
  names.map(name => ({catName: name, catId: catalogue.find(({catName}) => catName === name)!.catId, serviceFee: '0.5'}))

/**
 * Functions, so that the catalogue is read when an application is made and each application gets
 * its own list of varieties.
 */
const usual = {
  buy: () => ({}),
  sale: () => ({entApplyRoleSaleDTO: usualTerms, entApplyRoleCatDTOS: lines('重型废钢', '中小型废钢', '废铜')}),
  varieties: () => ({entApplyRoleCatDTOS: lines('废铝')}),
}

const usualApplication = (entId: number, subject: Subject, status: number): VarietyApplication => ({
  ...usual[subject](),
  id: nextId(),
  entId,
  status,
  applyTime: timeText(),
  authorizerName: operatorsOf(entId)[0]?.userBaseName,
})

/** The stored records themselves. A member who was added as one who may trade holds both roles. */
export function applicationsOf(entId: number) {
  const granted = (side: Side) => usualApplication(entId, side, Status.granted)
  // The flag counts only while nothing is stored. Storing the result, even an empty one, matters
  // because an approval later sets that flag: without an entry, the next read would take it as a
  // grant of both roles.
  const held =
    applications.get(entId) ??
    (enterprise(entId).authorityFlag === 1 ? {buy: granted('buy'), sale: granted('sale')} : {})
  applications.set(entId, held)
  return held
}

export const holdsRole = (entId: number, side: Side) => applicationsOf(entId)[side]?.status === Status.granted

/** Approved varieties are listed apart until their notice is dismissed, or more are applied for. */
export function absorbVarieties(entId: number) {
  const {sale, varieties} = applicationsOf(entId)
  // The `readed` mark keeps the same varieties from being added twice. Without a seller's record
  // there is nothing to add them to, so they stay as they are.
  if (!sale || varieties?.status !== Status.granted || varieties.readed === Flag.yes) return
  sale.entApplyRoleCatDTOS = [...(sale.entApplyRoleCatDTOS ?? []), ...(varieties.entApplyRoleCatDTOS ?? [])]
  varieties.readed = Flag.yes
}

/** Keeps an application until a face check submits it. */
export function hold(entId: number, subject: Subject, content: Partial<VarietyApplication>) {
  const held = applicationsOf(entId)
  const last = held[subject]
  if (last?.status === Status.inReview) refuse('申请正在审核中，请勿重复提交')
  // A granted role is final, but more varieties can be applied for again and again.
  if (last?.status === Status.granted && subject !== 'varieties') refuse('该权限已开通')
  // Must run before the record is replaced below, or varieties approved but not yet merged would
  // be lost.
  if (subject === 'varieties') absorbVarieties(entId)
  // A held or rejected application keeps its id when it is sent in again, while a first one, or
  // one after a grant, gets a new id.
  const id = last && last.status !== Status.granted ? last.id : nextId()
  held[subject] = {...content, id, entId, status: Status.held, applyTime: timeText()}
  return id
}

/** As if the member had applied and passed the face check. */
export function applyForRole(username: string, subject: Subject) {
  // Puts the usual application straight into review, without the held state that `hold` leaves
  // behind.
  const {entId} = memberNamed(username)
  applicationsOf(entId)[subject] = usualApplication(entId, subject, Status.inReview)
}

/** The staff approve an application, or reject it with a reason. */
export function reviewRole(username: string, subject: Subject, rejection?: string) {
  const {entId} = memberNamed(username)
  const application = applicationsOf(entId)[subject]
  if (application?.status !== Status.inReview) refuse('没有待审核的权限申请')
  const status = rejection ? Status.rejected : Status.granted
  // Changes the stored record in place and marks its notice as unread. Approved varieties thus
  // wait for `absorbVarieties` before they join the seller's list.
  Object.assign(application, {status, auditRemark: rejection, readed: Flag.no})
  // Approval of any subject sets the flag, while a rejection leaves it untouched.
  if (!rejection) changeAccounts(entId, {authorityFlag: 1})
}

for (const [subject, what, reason] of [
  ['buy', 'the right to buy', '操作人未获得企业授权'],
  ['sale', 'the right to sell', '服务费比例低于平台标准'],
  ['varieties', 'more varieties', '该品种需提供经营许可'],
] as const) {
  // The waiting list reads the table directly, not through `applicationsOf`, so that merely
  // showing it creates no entries.
  offer('Membership', `Review an application for ${what}`, {
    waiting: mainAccountsWhere(entId => applications.get(entId)?.[subject]?.status === Status.inReview),
    name: memberLabel,
    inputs: {reason: String(reason)},
    buttons: {
      Approve: ({username}) => reviewRole(username, subject),
      Reject: ({username}, {reason}) => reviewRole(username, subject, reason),
    },
  })
}
