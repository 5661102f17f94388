import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {type ReactNode, useState} from 'react'
import {StyleSheet} from 'react-native'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {type Check, firstFailure} from '@/Utils/checks'
import {Input, type InputProps} from './Input'
import {Row} from './Layout'
import {Tap} from './Tap'
import {Text} from './Text'

/** Shows the toast of the first check that fails; true when none does. */
export function passes(checks: readonly Check[], duration?: number) {
  const toast = firstFailure(checks)
  if (toast) showToast(toast, duration)
  return !toast
}

/** The entries of a form; `field('name')` gives the properties that tie an input to one of its texts. */
export function useForm<Values extends object>(initial: Values) {
  const [values, setValues] = useState(initial)
  const change = (changes: Partial<Values>) => setValues(now => ({...now, ...changes}))
  const field = (name: keyof Values) => ({
    value: String(values[name] ?? ''),
    onChangeText: (text: string) => change({[name]: text} as Partial<Values>),
  })
  return {values, change, field}
}

type Labelled = {label: string; required?: boolean}

/** One line of a form, to stand in a `<Card rows>`. */
export function FormRow({label, required, children}: Labelled & {children?: ReactNode}) {
  return (
    <Row style={[styles.row, Helpers.lineBelow]}>
      <Text size="large" color="word" style={styles.label}>
        {label}
        {required && <Text color="red"> *</Text>}
      </Text>
      <Row fill style={styles.content}>
        {children}
      </Row>
    </Row>
  )
}

/** A line with a field, which is named by the label. `right` follows the field: a unit, a button. */
export function InputRow({label, required, right, style, ...input}: Labelled & InputProps & {right?: ReactNode}) {
  return (
    <FormRow label={label} required={required}>
      <Input aria-label={label} style={[Helpers.fill, style]} {...input} />
      {typeof right === 'string' ? <Text color="gray6">{right}</Text> : right}
    </FormRow>
  )
}

type PickProps = Labelled & {value?: string; placeholder?: string; onPress: () => unknown}

/** A line that opens a picker or another screen. */
export function PickRow({label, required, value, placeholder, onPress}: PickProps) {
  return (
    <Tap onPress={onPress}>
      <FormRow label={label} required={required}>
        <Text fill size="large" align="right" color={value ? 'word' : 'gray9'} lines={2}>
          {value || placeholder}
        </Text>
        <ChevronRight size={18} color={Colors.disabled} />
      </FormRow>
    </Tap>
  )
}

const styles = StyleSheet.create({
  row: {minHeight: 52},
  label: {minWidth: 84},
  content: {justifyContent: 'flex-end'},
})
