import type {LucideIcon} from 'lucide-react-native'
import {type ComponentRef, type Ref, useLayoutEffect} from 'react'
import {Keyboard, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {applicable} from '@/Utils/checks'
import {beginTouch, touchHasCorrected} from './corrections'
import {Row} from './Layout'
import {noteArrival} from './quickTaps'
import {Tap} from './Tap'
import {Text} from './Text'
import {useIsNarrow} from './useColumnWidth'

const looks = {
  solid: {fill: Colors.mainTone, line: Colors.mainTone, text: 'white'},
  hollow: {fill: Colors.white, line: Colors.mainTone, text: 'mainTone'},
  plain: {fill: Colors.white, line: Colors.outline, text: 'gray6'},
  urgent: {fill: Colors.red, line: Colors.red, text: 'white'},
} as const

export type Look = keyof typeof looks

type Props = {
  text: string
  /** While the promise that it returns is pending, further taps are ignored. */
  onPress?: () => unknown
  look?: Look
  /** For cards and rows: drawn 32 high, still 44 to the finger. */
  small?: boolean
  /** Takes the room that its row has left. */
  fill?: boolean
  disabled?: boolean
  harmless?: boolean
  style?: StyleProp<ViewStyle>
}

/**
 * What a button does that may send a form. On a phone a field keeps the focus through a tap elsewhere, and its rule for
 * being left must run before the button's.
 */
const afterTheField = (onPress?: () => unknown) => ({
  onPointerDown: beginTouch,
  onTouchStart: beginTouch,
  onPressIn: Keyboard.dismiss,
  onPress: () => (touchHasCorrected() ? undefined : onPress?.()),
})

export function Button({text, onPress, look = 'solid', small, fill, disabled, harmless, style}: Props) {
  const narrow = useIsNarrow()
  const colors = looks[look]
  const paint = {backgroundColor: colors.fill, borderColor: colors.line}
  return (
    <Tap
      {...afterTheField(onPress)}
      disabled={disabled}
      harmless={harmless}
      style={[styles.touch, fill && styles.fill, style]}>
      <View
        style={[
          Helpers.center,
          styles.shape,
          narrow && styles.tight,
          small && styles.small,
          paint,
          disabled && styles.disabled,
        ]}>
        <Text color={colors.text} size={small ? 'note' : 'large'} bold={!small} lines={1}>
          {text}
        </Text>
      </View>
    </Tap>
  )
}

type LinkProps = {text: string; onPress: () => unknown; color?: keyof typeof Colors}

/** A tappable word, as in a bar or at the end of a row. */
export function TextButton({text, onPress, color = 'mainTone'}: LinkProps) {
  return (
    <Tap {...afterTheField(onPress)} style={[Helpers.center, styles.touch]}>
      <Text color={color}>{text}</Text>
    </Tap>
  )
}

type IconProps = Omit<LinkProps, 'text'> & {
  ref?: Ref<ComponentRef<typeof View>>
  icon: LucideIcon
  label: string
  size?: number
  disabled?: boolean
  harmless?: boolean
}

export function IconButton({icon: Icon, color = 'word', size = 22, disabled, ...rest}: IconProps) {
  return (
    <Tap {...rest} disabled={disabled} style={[Helpers.center, styles.touch]}>
      <Icon size={size} color={Colors[disabled ? 'disabled' : color]} />
    </Tap>
  )
}

export type Action = {
  text: string
  run: () => unknown
  when?: unknown
  look?: Look
  disabled?: boolean
  /** See `Tap`. */
  harmless?: boolean
}

/** The actions whose `when` holds, the last one stressed: across a page's footer, or `small` at a card's right. */
export function Actions({actions, small}: {actions: readonly Action[]; small?: boolean}) {
  const shown = applicable(actions)
  const usable = shown.flatMap(({text, disabled}) => (disabled ? [] : text)).join()
  // One may come under the finger in another's place, or become usable there. Those of cards come with every scroll.
  useLayoutEffect(() => {
    if (!small) noteArrival()
  }, [small, usable])
  if (shown.length === 0) return null
  const [usual, stressed] = small ? (['plain', 'hollow'] as const) : (['hollow', 'solid'] as const)
  return (
    <Row wrap style={[styles.actions, small && styles.smallActions]}>
      {shown.map((action, index) => (
        <Button
          key={action.text}
          text={action.text}
          onPress={action.run}
          disabled={action.disabled}
          harmless={action.harmless}
          look={action.look ?? (index === shown.length - 1 ? stressed : usual)}
          small={small}
          style={!small && styles.grow}
        />
      ))}
    </Row>
  )
}

const styles = StyleSheet.create({
  touch: {minHeight: Metrics.touch, minWidth: Metrics.touch, justifyContent: 'center'},
  fill: {flex: 1},
  grow: {flexGrow: 1},
  shape: {height: Metrics.touch, paddingHorizontal: 16, borderRadius: 22, borderWidth: 1},
  tight: {paddingHorizontal: 10},
  small: {height: 32, paddingHorizontal: 13},
  disabled: {opacity: 0.4},
  actions: {justifyContent: 'flex-end'},
  smallActions: {rowGap: 0, marginVertical: -6},
})
