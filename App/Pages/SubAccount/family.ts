// The six families of sub-accounts share five screens. A family says in what it differs; what it lacks, it leaves out.
import type {Answer} from '@/Service/answer'
import type {Id, Outcome, PageResult} from '@/Service/records/common'
import type {OfferedProject} from '@/Service/records/project'
import type {AccountChange, NewAccount, NewPassword, NewPayPassword, TraderAccount} from '@/Service/records/staff'
import type {FormPlan} from './accountChecks'
import type {FamilyRights} from './rights'

type ListRoute = 'SubAccount' | 'Trader' | 'Calculater' | 'Examine' | 'Commander' | 'Auditor'
type Asked<Data> = Promise<Answer<Data>>
type Change<Args extends unknown[]> = (...args: Args) => Asked<Outcome>

export type ProjectAssignment = {
  send: Change<[account: TraderAccount, project: OfferedProject]>
  offered: () => Asked<OfferedProject[]>
  current: (body: object, query: {username: string}) => Asked<{projectId?: Id}>
  mayChoose: (project: OfferedProject) => boolean
}

export type Family = {
  /** In its titles: "交易员管理", "添加交易员". */
  noun: string
  detailTitle?: string
  rights: FamilyRights
  detailRoute: `${ListRoute}Detail`
  list: (page: number) => Asked<Omit<PageResult<TraderAccount>, 'pageCount'>>
  /** `listed` is the account as its list showed it. */
  load: (listed: TraderAccount) => Asked<TraderAccount>
  /** An enterprise gets one of them at most. */
  single?: true
  add: {send: Change<[NewAccount]>; route: `Add${ListRoute}`; form: FormPlan}
  edit: {send: Change<[AccountChange]>; route: `Edit${ListRoute}`; form: FormPlan}
  roles?: {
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
