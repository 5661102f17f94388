/*
 * Turns the menu tree into the entries of the sub-account menu. Each row of a table ties a title
 * and a route to a menu code, and `applicable` gets the rows with the outcome in `when`.
 */
import type {MenuCode} from '@/Service/records/rightCodes'
import type {MenuNode} from '@/Service/records/user'
import {applicable} from '@/Utils/checks'

/** The areas that the menu tree grants. A node that leads to its `noAccess` page grants nothing. */
export function hubEntries(treeList: readonly MenuNode[]) {
  // Looks at the given nodes alone, not at children below them. With `noAccess`, one node that has
  // the code and a different url is enough.
  const holds = (code: MenuCode, noAccess?: string) =>
    treeList.some(({menuCode, url}) => menuCode === code && (!noAccess || url !== noAccess))
  // Used twice: the role area needs its own code and the reviewers' as well.
  const hasReviewers = holds('childAccount:auditorChildAccount')
  // biome-ignore format: a table
  const entries = [
    {title: '交易子账号', route: 'SubAccount', when: holds('childAccount:tradeChildAccount', '/bisness/noSubAccount')},
    {title: '交易员管理', route: 'Trader', when: holds('childAccount:traderMag', '/bisness/noTrader')},
    {title: '核算员管理', route: 'Calculater', when: holds('childAccount:staffAuditor')},
    {title: '审核员管理', route: 'Examine', when: hasReviewers},
    {title: '物资主管管理', route: 'Commander', when: holds('childAccount:trader:commanderMag')},
    {title: '物资核算员管理', route: 'Auditor', when: holds('childAccount:trader:auditorMag')},
    {title: '权限管理', route: 'Permission', when: holds('childAccount:trader:perm') && hasReviewers},
    {title: '项目管理', route: 'Project', when: holds('childAccount:trader:traderProject')},
  ] as const
  return applicable(entries)
}
