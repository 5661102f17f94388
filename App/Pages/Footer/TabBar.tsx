/*
 * Draws the bottom bar from `frameTabs` and reports a press by the tab's position, while the
 * caller keeps which tab is shown. The position ties it all together: it is compared with
 * `activeIndex`, handed to `onChoose`, and matched with `tabs.messages` to place the unread count.
 * So the order of `frameTabs` has to agree with the numbers in `tabs`.
 */
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {useUnreadCount} from '@/Components/Notices/unreadCount'
import {useExit} from '@/Kit/exits'
import {Badge} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {tabs} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {frameTabs} from './tabs'

export function TabBar({activeIndex, onChoose}: {activeIndex: number; onChoose: (index: number) => void}) {
  // The inset becomes padding of the bar itself, so its white ground reaches the screen's edge
  // while the buttons stay above the system's area.
  const {bottom} = useSafeAreaInsets()
  const countNum = useUnreadCount()
  return (
    <View role="tablist" aria-label="主导航" style={[styles.bar, Helpers.lineAbove, {paddingBottom: bottom}]}>
      {frameTabs.map((tab, index) => (
        <TabButton
          key={tab.title}
          {...tab}
          chosen={index === activeIndex}
          count={index === tabs.messages ? countNum : undefined}
          onPress={() => onChoose(index)}
        />
      ))}
    </View>
  )
}

type Props = Omit<(typeof frameTabs)[number], 'Screen'> & {chosen: boolean; count?: number; onPress: () => void}

function TabButton({title, Icon, chosen, count, onPress}: Props) {
  const color = chosen ? 'mainTone' : 'gray6'
  // A count of 0 still reaches `Badge`; only undefined, as on the tabs other than the messages,
  // leaves it out.
  return (
    <Tap ref={useExit(onPress)} role="tab" aria-selected={chosen} onPress={onPress} style={styles.tab}>
      <Icon size={23} strokeWidth={1.8} color={Colors[color]} fill={chosen ? Colors.paleBlue : 'none'} />
      <Text size="small" color={color} bold={chosen}>
        {title}
      </Text>
      <View style={styles.badge}>{count !== undefined && <Badge count={count} />}</View>
    </Tap>
  )
}

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', backgroundColor: Colors.white},
  tab: {height: 54, gap: 1, ...Helpers.fillCenter},
  badge: {position: 'absolute', top: 3, left: '55%'},
})
