/*
 * Lists the tabs of the main frame and can fetch the code of their screens before they are first
 * shown. `Home` is imported directly, while the other screens come through `onDemand` by a dynamic
 * import.
 */
import type {LucideIcon} from 'lucide-react-native'
import CalendarCheck from 'lucide-react-native/icons/calendar-check'
import House from 'lucide-react-native/icons/house'
import MessageCircleMore from 'lucide-react-native/icons/message-circle-more'
import Newspaper from 'lucide-react-native/icons/newspaper'
import UserRound from 'lucide-react-native/icons/user-round'
import type {ComponentType} from 'react'
import {onDemand} from '@/Kit/onDemand'
import {Home} from '@/Pages/Home/Home'

type FrameTab = {title: string; Icon: LucideIcon; Screen: ComponentType & {fetchCode?: () => unknown}}

/**
 * An entry's place is the index by which `Footer` shows it, so moving one changes what a given
 * index opens. Titles serve as React keys and must differ.
 */
export const frameTabs: FrameTab[] = [
  {title: '首页', Icon: House, Screen: Home},
  {title: '资讯', Icon: Newspaper, Screen: onDemand(() => import('@/Pages/News/QuotesList'), 'NewsTab')},
  {title: '今日任务', Icon: CalendarCheck, Screen: onDemand(() => import('@/Pages/TodayTask/TodayTask'), 'TodayTask')},
  {
    title: '消息',
    Icon: MessageCircleMore,
    Screen: onDemand(() => import('@/Pages/Messages/MessageList'), 'MessagesTab'),
  },
  {title: '我的', Icon: UserRound, Screen: onDemand(() => import('@/Pages/Mine/Mine'), 'Mine')},
]

/**
 * A screen without `fetchCode` gives undefined instead of failing.
 */
export const fetchTabs = () => frameTabs.map(({Screen}) => Screen.fetchCode?.())
