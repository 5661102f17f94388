/*
 * Draws a round tick with a title as one tappable check box or radio button, and exports the tick
 * for rows that handle the tap themselves. Neither part keeps state: what is drawn follows from
 * `checked`.
 */
import Check from 'lucide-react-native/icons/check'
import {StyleSheet, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {Tap} from './Tap'
import {Text} from './Text'

type Props = {
  checked: boolean
  onChange: (checked: boolean) => void
  title: string
  /** One of several of which only one can be chosen. */
  radio?: boolean
  disabled?: boolean
  /** As the heading of those below it. */
  large?: boolean
}

/**
 * A tap only reports the opposite of `checked`; the mark changes once the owner passes the new
 * value back. A radio that is already on reports false as well, so its owner decides whether that
 * clears the choice.
 */
export function CheckBox({checked, onChange, title, radio, disabled, large}: Props) {
  return (
    <Tap
      role={radio ? 'radio' : 'checkbox'}
      aria-checked={checked}
      disabled={disabled}
      onPress={() => onChange(!checked)}
      style={[styles.box, large && styles.title, disabled && styles.disabled]}>
      <Tick checked={checked} />
      <Text size={large ? 'large' : 'note'} color={large ? 'word' : 'gray6'} bold={large} style={styles.title}>
        {title}
      </Text>
    </Tap>
  )
}

/** The mark alone, for a row that is tapped as a whole. */
export function Tick({checked}: {checked: boolean}) {
  return (
    <View style={[Helpers.center, styles.tick, checked && styles.ticked]}>
      {checked && <Check size={12} strokeWidth={3.5} color={Colors.white} />}
    </View>
  )
}

/**
 * `title` serves both the text and the large box: shrinking lets a long title wrap instead of
 * pushing past its row.
 */
const styles = StyleSheet.create({
  box: {minHeight: Metrics.touch, minWidth: Metrics.touch, flexDirection: 'row', alignItems: 'center', gap: 6},
  disabled: {opacity: 0.6},
  title: {flexShrink: 1},
  tick: {width: 18, height: 18, borderRadius: 9, borderWidth: 1.5, borderColor: Colors.disabled},
  ticked: {borderColor: Colors.mainTone, backgroundColor: Colors.mainTone},
})
