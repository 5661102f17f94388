import Minus from 'lucide-react-native/icons/minus'
import Plus from 'lucide-react-native/icons/plus'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Fonts} from '@/Theme/Fonts'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {roundTo} from '@/Utils/decimal'
import {noteCorrection} from './corrections'
import {Input} from './Input'
import {Row} from './Layout'
import {digit, digitThree} from './numberInput'
import {Tap} from './Tap'

type Props = {
  label: string
  /** The text in the field; the buttons step from its number. */
  value: string
  onChange: (text: string) => void
  step?: number
  /** The bounds hold for the buttons, not for typing. */
  min?: number
  max?: number
  /** Leaving the field brings its number within the bounds too. */
  boundOnBlur?: boolean
  /** The toast of a tap that is held back because leaving the field raised its number. */
  whenRaised?: string
  /** For a rule of the form's own on leaving the field; one that changes the value calls `noteCorrection`. */
  onBlur?: () => void
  /** After a button or the bounds, not typing, have set the text. */
  onSettle?: (text: string) => void
  /** 3 for a quantity, 2 for money. */
  decimals?: 2 | 3
  /** In the place of the usual cleaner for so many decimals. */
  clean?: (text: string) => string
  placeholder?: string
  style?: StyleProp<ViewStyle>
}

/** A number between the buttons "－" and "＋". */
export function NumberField({
  label,
  value,
  onChange,
  step = 1,
  min = 0,
  max = Number.MAX_SAFE_INTEGER,
  boundOnBlur,
  whenRaised,
  onBlur,
  onSettle,
  decimals = 3,
  clean,
  placeholder,
  style,
}: Props) {
  const number = Number(value) || 0
  const cleaned = clean ?? (decimals === 2 ? digit : digitThree)

  function settle(wanted: number) {
    const text = String(Math.max(Math.min(roundTo(wanted, decimals), max), min))
    if (text !== value) onChange(text)
    onSettle?.(text)
    return text
  }

  function bound() {
    const text = settle(number)
    if (Number(text) !== number) noteCorrection((number < min && whenRaised) || `${label}已调整为${text}，请确认`)
  }

  return (
    <Row gap={0} style={[styles.frame, style]}>
      <Tap label="－" harmless onPress={() => settle(number - step)} style={styles.button}>
        <Minus size={18} color={number > min ? Colors.mainTone : Colors.disabled} />
      </Tap>
      <Input
        aria-label={label}
        value={value}
        placeholder={placeholder}
        inputMode="decimal"
        enterKeyHint="done"
        onChangeText={text => onChange(cleaned(text))}
        onBlur={() => (boundOnBlur ? bound() : onBlur?.())}
        style={styles.input}
      />
      <Tap label="＋" harmless onPress={() => settle(number + step)} style={styles.button}>
        <Plus size={18} color={number < max ? Colors.mainTone : Colors.disabled} />
      </Tap>
    </Row>
  )
}

const styles = StyleSheet.create({
  frame: {minWidth: 168, borderRadius: 10, borderWidth: 1, borderColor: Colors.outline, overflow: 'hidden'},
  button: {width: 48, height: Metrics.touch, backgroundColor: Colors.ground, ...Helpers.center},
  input: {flex: 1, width: 0, textAlign: 'center', fontSize: Fonts.regular, fontWeight: '600'},
})
