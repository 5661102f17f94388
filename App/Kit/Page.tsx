import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import {type ComponentRef, type ReactNode, type Ref, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {SafeAreaInsetsContext, useSafeAreaInsets} from 'react-native-safe-area-context'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {applicable} from '@/Utils/checks'
import {type Action, Actions, IconButton} from './Button'
import {useExit} from './exits'
import {LayerTitle} from './LayerTitle'
import {Row} from './Layout'
import {ResumeContext} from './ResumeContext'
import {StatusIcons} from './StatusIcons'

type BarProps = {
  /** A text, or something in its place, such as a search field. */
  title?: ReactNode
  right?: ReactNode
  /** What the back arrow does in the place of going back, as in a pop-up; `false` draws none. */
  onBack?: (() => void) | false
}

type Props = BarProps & {
  /** Stays under the bar. */
  header?: ReactNode
  /** Stays at the bottom. */
  footer?: ReactNode
  /** The buttons of the footer, which is left out when none applies. */
  actions?: readonly Action[]
  /** The children are cards in a scrolling, padded column; without it they fill the page. */
  scroll?: boolean
  /** The one shown, of the tabs in the `header`. Another starts at the top. */
  tab?: number
  scroller?: Ref<ComponentRef<typeof ScrollView>>
  white?: boolean
  /** A picture behind the bar and the content. */
  backdrop?: ReactNode
  children?: ReactNode
}

/** A screen's frame. Without a title it has no bar, and the screen minds the top safe area itself. */
export function Page(props: Props) {
  const {title, right, onBack, header, footer, actions = [], scroll, tab, scroller, white, backdrop, children} = props
  const insets = useSafeAreaInsets()
  const [scrollEnabled, setScrollEnabled] = useState(true)
  const hasFooter = Boolean(footer) || applicable(actions).length > 0
  // A footer keeps the content clear of the bottom safe area.
  const inner = hasFooter ? {...insets, bottom: 0} : insets
  return (
    <View style={[Helpers.fill, {backgroundColor: white ? Colors.white : Colors.ground}]}>
      {backdrop}
      {title !== undefined && <NavBar title={title} right={right} onBack={onBack} clear={Boolean(backdrop)} />}
      {header}
      {scroll ? (
        <ScrollView
          key={tab}
          ref={scroller}
          scrollEnabled={scrollEnabled}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.cards, {paddingBottom: Metrics.gap + inner.bottom}]}>
          <ResumeContext value={setScrollEnabled}>{children}</ResumeContext>
        </ScrollView>
      ) : (
        <View style={Helpers.fill}>
          <SafeAreaInsetsContext value={inner}>{children}</SafeAreaInsetsContext>
        </View>
      )}
      {hasFooter && (
        <View style={[styles.footer, Helpers.lineAbove, {paddingBottom: Math.max(insets.bottom, 8)}]}>
          {footer}
          <Actions actions={actions} />
        </View>
      )}
    </View>
  )
}

/** On every screen that has one: the back key does what it does. */
export function BackArrow({onPress = navigator.goBack, color}: {onPress?: () => void; color?: 'white'}) {
  const ref = useExit(onPress, {isArrow: true})
  return <IconButton ref={ref} icon={ChevronLeft} size={26} label="返回" color={color} onPress={onPress} harmless />
}

export function NavBar({title, right, onBack = navigator.goBack, clear}: BarProps & {clear?: boolean}) {
  const {top} = useSafeAreaInsets()
  const isText = typeof title === 'string'
  return (
    <View style={[!clear && [styles.bar, Helpers.lineBelow], {paddingTop: top}]}>
      <StatusIcons on="light" />
      <Row gap={0} spread style={styles.barRow}>
        {isText && (
          <View style={[Helpers.cover, Helpers.center, {marginHorizontal: right ? 88 : 52}]}>
            <LayerTitle text={title} lines={1} />
          </View>
        )}
        {onBack ? <BackArrow onPress={onBack} /> : <View style={styles.edge} />}
        {!isText && <View style={Helpers.fill}>{title}</View>}
        <Row gap={0} style={styles.right}>
          {right}
        </Row>
      </Row>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {backgroundColor: Colors.white},
  barRow: {height: 46},
  edge: {width: Metrics.gap},
  right: {paddingRight: 8},
  cards: {padding: Metrics.gap, gap: Metrics.gap},
  footer: {paddingTop: 8, paddingHorizontal: Metrics.gap, gap: 8, backgroundColor: Colors.white},
})
