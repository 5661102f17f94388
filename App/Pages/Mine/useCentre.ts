import {usePremiumOffered} from '@/Components/Premium/usePremiumOffered'
import {refreshMember} from '@/Data/refreshMember'
import {useLoad} from '@/Data/useLoad'
import {Api} from '@/Service/Api'
import {isAuditor, isMainAccount} from '@/Service/records/standing'
import {Config} from '@/State/Config'
import {flattenMenu} from '@/State/rights'
import {useCan, useSignedIn} from '@/State/signedIn'
import type {Viewer} from './entries'

/** Who looks at the personal centre, and their figures; read anew each time the tab is shown. */
export function useCentre() {
  const {user, rights} = useSignedIn()
  const can = useCan()
  const premiumOffered = usePremiumOffered()
  const {username = '', entId = 0} = user ?? {}
  const ofUser = {key: username, enabled: user !== null, quiet: true}
  const readsQualification = isMainAccount(user) || isAuditor(user)

  // Each is missing while it loads, and when it has failed: until the next visit.
  const member = useLoad({key: username, enabled: user !== null, quiet: true, load: refreshMember})
  const project = useLoad({...ofUser, load: () => Api.Pay.getProjectName({username}, {username})})
  const statistics = useLoad({...ofUser, load: () => Api.Home.getEntTrdStatistics()})
  const counts = useLoad({...ofUser, load: () => Api.Home.getUserBizCount()})
  const limit = useLoad({...ofUser, load: () => Api.MemberInfo.checkLimitStatus({entId})})
  const qualification = useLoad({
    ...ofUser,
    enabled: readsQualification,
    load: () => Api.MemberInfo.queryQualificationInfo({entId}),
  })

  const viewer: Viewer = {
    user,
    menus: flattenMenu(rights?.treeList),
    can,
    premiumOffered,
    // Until that is known, the platform decides.
    mayTrade: limit.data?.result ?? true,
    special: Boolean(user && Config.specialAccounts.includes(user.username)),
  }
  return {
    viewer,
    projectName: project.data?.projectName,
    statistics: statistics.data,
    counts: counts.data,
    updateFlag: qualification.data?.updateFlag,
    settled: [member, project, statistics, counts, limit].every(({data}) => data !== undefined),
  }
}
