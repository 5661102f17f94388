import {usePremiumOffered} from '@/Components/Premium/usePremiumOffered'
import {useLoad} from '@/Data/useLoad'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {isAuditor, isMainAccount} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {Config} from '@/State/Config'
import {flattenMenu} from '@/State/rights'
import {setRights, setUser, useCan, useSignedIn} from '@/State/signedIn'
import type {Viewer} from './entries'

/** A failure keeps the stored user: only an ended login, which the request layer sees to, removes it. */
async function refreshUser() {
  const user = await Api.Contact.getUserDetail()
  if (failed(user)) return user
  setUser(user)
  if (useSignedIn.getState().rights?.treeList) return user
  const rights = await Api.Login.getMenuList()
  if (failed(rights)) return rights
  setRights(rights)
  return user
}

async function loadOverview(user: UserInfo) {
  const {username, entId} = user
  const readsQualification = isMainAccount(user) || isAuditor(user)
  const [project, statistics, counts, qualification, limit] = await Promise.all([
    Api.Pay.getProjectName({username}, {username}),
    Api.Home.getEntTrdStatistics(),
    Api.Home.getUserBizCount(),
    readsQualification ? Api.MemberInfo.queryQualificationInfo({entId}) : undefined,
    Api.MemberInfo.checkLimitStatus({entId}),
  ])
  if (failed(project)) return project
  if (failed(statistics)) return statistics
  if (failed(counts)) return counts
  return {
    projectName: project.projectName,
    statistics,
    counts,
    updateFlag: failed(qualification) ? 0 : qualification?.updateFlag,
    mayTrade: !failed(limit) && limit.result,
  }
}

/** Who looks at the personal centre, and their figures; read anew each time the tab is shown. */
export function useCentre() {
  const {user, rights} = useSignedIn()
  const can = useCan()
  const premiumOffered = usePremiumOffered()
  const refreshed = useLoad({load: refreshUser, enabled: Boolean(user)}).data
  const overview = useLoad({load: () => loadOverview(user!), enabled: Boolean(user), quiet: true}).data
  const viewer: Viewer = {
    user,
    menus: flattenMenu(rights?.treeList),
    can,
    premiumOffered,
    mayTrade: overview?.mayTrade ?? true,
    special: Boolean(user && Config.specialAccounts.includes(user.username)),
  }
  return {viewer, overview, settled: Boolean(refreshed && overview)}
}
