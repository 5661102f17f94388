/*
 * Opens the screens for staff accounts, roles, subscriptions and service-fee statements, nearly
 * all of them as the seeded buyer. Detail, edit and role screens receive the account view of one
 * staff member, built from the platform's records when the visit asks for it. The reviewer is the
 * exception among the staff, being hired by the visit itself.
 */
import {flattenMenu} from '@/State/rights'
import {statement} from '../../../LocalPlatform/memberServices/seed'
import {memberNamed} from '../../../LocalPlatform/members/members'
import {rightsOf} from '../../../LocalPlatform/members/rights'
import {ent} from '../../../LocalPlatform/members/seed'
import {rolesOf} from '../../../LocalPlatform/staff/roles'
import {hireReviewer} from '../../../LocalPlatform/staff/seed'
import {accountView} from '../../../LocalPlatform/staff/staff'
import type {Visits} from './visit'

/**
 * Serves both as a whole entry, for screens without parameters, and as the base that other entries
 * spread and extend, so a change here reaches nearly the whole table.
 */
const buyer = {as: 'buyer'}
/**
 * `username` is the account being looked at, not the one signed in: `about('trader')` stays signed
 * in as the buyer and passes the trader's view.
 */
const about = (username: string) => ({...buyer, params: () => accountView(memberNamed(username))})
/**
 * Hiring happens inside the function, so the platform gains its reviewer only when such a screen
 * is visited. `Examine` does the same for its list: it calls `hireReviewer` for the effect and
 * then passes empty parameters.
 */
const aboutReviewer = {...buyer, params: () => accountView(hireReviewer())}

// biome-ignore format: one line a route
export const enterpriseVisits = {
  AccountManage: {...buyer, params: () => ({treeList: flattenMenu(rightsOf(memberNamed('buyer')).treeList)})},
  SubAccount: buyer,
  AddSubAccount: buyer,
  SubAccountDetail: about('trader'),
  EditSubAccount: about('trader'),
  SubAccountRoleMenu: about('trader'),
  Trader: buyer,
  AddTrader: buyer,
  TraderDetail: about('dealer01'),
  EditTrader: about('dealer01'),
  RoleMenu: about('dealer01'),
  Calculater: buyer,
  AddCalculater: buyer,
  CalculaterDetail: about('clerk01'),
  EditCalculater: about('clerk01'),
  RoleCalculater: about('clerk01'),
  Examine: {...buyer, params: () => hireReviewer() && {}},
  AddExamine: buyer,
  ExamineDetail: aboutReviewer,
  EditExamine: aboutReviewer,
  ExamineRoleMenu: aboutReviewer,
  Commander: buyer,
  AddCommander: buyer,
  CommanderDetail: about('chief01'),
  EditCommander: about('chief01'),
  Auditor: buyer,
  AddAuditor: buyer,
  AuditorDetail: about('keeper01'),
  EditAuditor: about('keeper01'),
  Project: buyer,
  Permission: buyer,
  AddPermission: buyer,
  EditPermission: {...buyer, params: () => ({item: {subRoleId: rolesOf(ent.buyer)[1]!.subRoleId}})},

  Subscription: buyer,
  EditSub: {as: 'rival'},
  AddSub: buyer,
  SmsManagement: buyer,
  ServiceFeeSettlement: buyer,
  ServiceFeeSettlementDetails: {...buyer, params: () => ({id: statement.toPay})},
  ServiceFeeSettlementPreview: {...buyer, params: () => ({id: statement.toConfirm})},
  Confirmer: buyer,
} satisfies Visits
