// The six families of sub-accounts share five screens. A family says in what it differs; what it lacks, it leaves out.
import type {Answer} from '@/Service/answer'
import type {Id, Outcome, PageResult} from '@/Service/records/common'
import type {OfferedProject} from '@/Service/records/project'
import type {InterfaceCode} from '@/Service/records/rightCodes'
import type {AccountChange, NewAccount, NewPassword, NewPayPassword, TraderAccount} from '@/Service/records/staff'
import type {Can} from '@/State/signedIn'
import type {FormPlan} from './accountChecks'

type ListRoute = 'SubAccount' | 'Trader' | 'Calculater' | 'Examine' | 'Commander' | 'Auditor'
type Asked<Data> = Promise<Answer<Data>>
type Change<Args extends unknown[]> = {right: InterfaceCode; send: (...args: Args) => Asked<Outcome>}

export type ProjectAssignment = Change<[account: TraderAccount, project: OfferedProject]> & {
  offered: () => Asked<OfferedProject[]>
  current: (body: object, query: {username: string}) => Asked<{projectId?: Id}>
  mayChoose: (project: OfferedProject) => boolean
}

export type Family = {
  /** In its titles: "交易员管理", "添加交易员". */
  noun: string
  detailTitle?: string
  detailRoute: `${ListRoute}Detail`
  list: (page: number) => Asked<Omit<PageResult<TraderAccount>, 'pageCount'>>
  /** `listed` is the account as its list showed it. */
  load: (listed: TraderAccount) => Asked<TraderAccount>
  /** An enterprise gets one of them at most. */
  single?: true
  add: Change<[NewAccount]> & {route: `Add${ListRoute}`; form: FormPlan}
  edit: Change<[AccountChange]> & {route: `Edit${ListRoute}`; form: FormPlan}
  roles?: {
    right: InterfaceCode
    route: 'SubAccountRoleMenu' | 'RoleMenu' | 'RoleCalculater' | 'ExamineRoleMenu'
    kind: number
  }
  project?: ProjectAssignment
  password: Change<[NewPassword]>
  payPassword?: Change<[NewPayPassword]>
  /** A family that cannot be frozen shows no status. */
  freeze?: Change<[entId: Id, wanted: number]>
  remove: Change<[account: TraderAccount]>
}

/** The actions of an account's detail that the family has and the member may take. */
export function allowedActions(family: Family, can: Can) {
  const granted = <Action extends {right: InterfaceCode}>(action?: Action) =>
    action && can(action.right) ? action : undefined
  return {
    edit: granted(family.edit),
    roles: granted(family.roles),
    project: granted(family.project),
    password: granted(family.password),
    payPassword: granted(family.payPassword),
    freeze: granted(family.freeze),
    remove: granted(family.remove),
  }
}

type Listed = {rows: unknown[]; loading?: unknown; failure?: unknown}

/** Where there can be only one, the platform must just have said that there is none. */
export const mayAdd = ({add, single}: Family, {rows, loading, failure}: Listed, can: Can) =>
  can(add.right) && (!single || (rows.length === 0 && !loading && !failure))
