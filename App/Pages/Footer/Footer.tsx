import {useNavigation} from '@react-navigation/native'
import {useEffect, useState} from 'react'
import {View} from 'react-native'
import {SafeAreaInsetsContext, useSafeAreaInsets} from 'react-native-safe-area-context'
import {refreshUnreadCount} from '@/Components/Notices/unreadCount'
import {checkUpgrade} from '@/Components/Upgrade/checkUpgrade'
import {Focused, Retaps, useFocus, useFocused, useReread} from '@/State/focus'
import {useParams} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {useUser} from '@/State/signedIn'
import {Helpers} from '@/Theme/Helpers'
import {TabBar} from './TabBar'
import {frameTabs} from './tabs'

/** The tab frame: the first route, below every other screen. Its `index` parameter is the tab shown. */
export function Footer() {
  const navigation = useNavigation()
  const index = Number(useParams<'Footer'>().index)
  const activeIndex = frameTabs[index] ? index : 0
  const userId = useUser()?.userId
  const [retaps, setRetaps] = useState(0)

  useEffect(() => {
    Storage.set('activeIndex', activeIndex)
  }, [activeIndex])
  useFocus(() => void refreshUnreadCount())
  useReread(refreshUnreadCount)
  useFocus(() => void checkUpgrade())

  function chooseTab(chosen: number) {
    if (chosen === activeIndex) setRetaps(retaps + 1)
    else navigation.setParams({index: chosen} as never)
    refreshUnreadCount()
  }

  return (
    <View style={Helpers.fill}>
      <Retaps value={retaps}>
        {/* When the login ends, nothing of the member may stay on a tab. */}
        <TabScreens key={userId} activeIndex={activeIndex} />
      </Retaps>
      <TabBar activeIndex={activeIndex} onChoose={chooseTab} />
    </View>
  )
}

/** A tab's screen is built when the tab is first chosen, and has the focus only while it is shown. */
function TabScreens({activeIndex}: {activeIndex: number}) {
  const focused = useFocused()
  const insets = useSafeAreaInsets()
  const [built, setBuilt] = useState([activeIndex])
  if (!built.includes(activeIndex)) setBuilt([...built, activeIndex])

  return (
    <SafeAreaInsetsContext value={{...insets, bottom: 0}}>
      {frameTabs.map(({title, Screen}, index) => (
        <View key={title} style={index === activeIndex ? Helpers.fill : {display: 'none'}}>
          <Focused value={focused && index === activeIndex}>{built.includes(index) && <Screen />}</Focused>
        </View>
      ))}
    </SafeAreaInsetsContext>
  )
}
