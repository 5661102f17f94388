import {useEffect, useEffectEvent, useState} from 'react'
import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {Tabs} from '@/Kit/Tabs'
import type {Side} from '@/Service/records/common'
import {useFocused} from '@/State/focus'
import {navigator, tabs} from '@/State/navigator'
import {flattenMenu} from '@/State/rights'
import {useCan, useSignedIn} from '@/State/signedIn'
import {useTabVisit} from '@/State/useTabVisit'
import {seesAuctions, seesDeliveries, sideOnVisit, sidesOf} from './rules'
import {TaskHeader} from './TaskHeader'
import {TodayBidding} from './TodayBidding'
import {TodayDelivery} from './TodayDelivery'

const segments = [
  {title: '我的秒杀', allowed: seesAuctions, List: TodayBidding},
  {title: '今日交收', allowed: seesDeliveries, List: TodayDelivery},
]

export function TodayTask() {
  const {login, user, rights} = useSignedIn()
  const menus = flattenMenu(rights?.treeList)
  const can = useCan()
  const focused = useFocused()
  const [tab, setTab] = useState(0)
  const [side, setSide] = useState(sideOnVisit(user, menus, 'buy'))
  const [sideTaps, setSideTaps] = useState(0)
  const {allowed, List} = segments[tab]!

  // A visit begins when the tab is chosen, not on each focus: a guest must be able to come back from the login.
  const visit = useTabVisit(tabs.today)
  const beginVisit = useEffectEvent(() => {
    setSide(sideOnVisit(user, menus, side))
    if (!login && focused) navigator.navigate('LoginPage')
  })
  useEffect(() => {
    if (visit) beginVisit()
  }, [visit])

  /** A tap on the side already chosen loads its list anew too. */
  function chooseSide(tapped: Side) {
    setSide(tapped)
    setSideTaps(sideTaps + 1)
  }

  return (
    <Page>
      <TaskHeader sides={sidesOf(user, menus)} side={side} onSide={chooseSide} />
      <Tabs tabs={segments.map(({title}) => title)} tab={tab} onTab={setTab} />
      {login && (allowed(can) ? <List key={sideTaps} side={side} /> : <NotContent text="没有操作权限" />)}
    </Page>
  )
}
