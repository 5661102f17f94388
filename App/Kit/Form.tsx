import ChevronRight from 'lucide-react-native/icons/chevron-right'
import CircleHelp from 'lucide-react-native/icons/circle-question-mark'
import {isValidElement, type ReactNode} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {type Check, firstFailure} from '@/Utils/checks'
import {Input, type InputProps} from './Input'
import {Label} from './Label'
import {Column, Row} from './Layout'
import {Tag} from './Tag'
import {Tap} from './Tap'
import {Text} from './Text'

/** Shows the toast of the first check that fails; true when none does. */
export function passes(checks: readonly Check[], duration?: number) {
  const toast = firstFailure(checks)
  if (toast) showToast(toast, duration)
  return !toast
}

export type Labelled = {
  label: string
  required?: boolean
  /** Under the label; a text is small and grey. */
  hint?: ReactNode
  /** A question mark follows the label, and a tap on either runs this. */
  explain?: () => unknown
}

export const Hint = ({text}: {text: string}) => (
  <Text size="small" color="gray9">
    {text}
  </Text>
)

function RowLabel({label, required, hint, explain}: Labelled) {
  return (
    <Column gap={2}>
      {explain ? (
        <Tap onPress={explain} hitSlop={12}>
          <Row gap={4}>
            <Label text={label} required={required} style={styles.shrink} />
            <CircleHelp size={15} color={Colors.gray9} />
          </Row>
        </Tap>
      ) : (
        <Label text={label} required={required} />
      )}
      {typeof hint === 'string' ? <Hint text={hint} /> : hint}
    </Column>
  )
}

type RowProps = Labelled & {
  /** The children are narrow, and leave all the rest to the label. */
  narrow?: boolean
  children?: ReactNode
}

/** One line of a form, to stand in a `<Card rows>`: the label on the left, the children on the right. */
export function FormRow({narrow, children, ...head}: RowProps) {
  return (
    <Row gap={12} style={[styles.row, Helpers.lineBelow]}>
      <View style={[styles.label, narrow ? Helpers.fill : styles.half]}>
        <RowLabel {...head} />
      </View>
      <Row fill={!narrow} style={styles.content}>
        {children}
      </Row>
    </Row>
  )
}

/** For what needs the whole width: the label, if there is one, stands above the children. */
export function FormBlock({children, ...head}: Labelled & {children?: ReactNode}) {
  return (
    <Column style={[styles.block, Helpers.lineBelow]}>
      {head.label ? <RowLabel {...head} /> : null}
      {children}
    </Column>
  )
}

/** In characters, of which a digit takes half the room. */
const widthOf = (text = '') => text.replace(/[ -~]{2}/g, '_').length

type InputRowProps = Labelled & InputProps & {right?: ReactNode}

/** Whether the placeholder is too long to stand in the usual size between the label and what is on the right. */
function isLong({placeholder, label, explain, right}: InputRowProps, screenWidth: number) {
  // A character is 15 points wide and a button 6 characters; margins and gaps take 75 points.
  const beside = widthOf(label) + (isValidElement(right) ? 6 : 0)
  return widthOf(placeholder) > Math.min(explain ? 11 : 13, (screenWidth - 75) / 15 - beside)
}

/** A line with a field, which is named by the label. `right` follows the field: a unit, a button. */
export function InputRow(props: InputRowProps) {
  const {label, required, hint, explain, right, style, ...input} = props
  const {width} = useWindowDimensions()
  // A field cuts its placeholder off, so a long one is drawn behind it, where it can wrap.
  const wraps = !input.value && isLong(props, Math.min(width, 375))
  return (
    <FormRow label={label} required={required} hint={hint} explain={explain}>
      <Row fill gap={0}>
        {wraps && (
          <Text aria-hidden size="small" color="gray9" align="right" lines={2} style={styles.longPrompt}>
            {input.placeholder}
          </Text>
        )}
        <Input
          aria-label={label}
          aria-required={required}
          placeholderTextColor={wraps ? 'transparent' : Colors.gray9}
          style={[styles.input, input.readOnly && styles.locked, style]}
          {...input}
        />
      </Row>
      {typeof right === 'string' ? <Text color="gray6">{right}</Text> : right}
    </FormRow>
  )
}

type PickProps = Labelled & {value?: string; placeholder?: string; tag?: string; onPress?: () => unknown}

/** A line that opens a picker or another screen; without `onPress` it only shows its value. */
export function PickRow({value, placeholder, tag, onPress, ...head}: PickProps) {
  const row = (
    <FormRow {...head}>
      {tag ? <Tag text={tag} /> : null}
      <Text
        fill={!tag}
        size="large"
        align="right"
        color={value ? (onPress ? 'word' : 'gray6') : 'gray9'}
        style={styles.value}>
        {value || placeholder}
      </Text>
      {onPress && <ChevronRight size={18} color={Colors.disabled} />}
    </FormRow>
  )
  return onPress ? <Tap onPress={onPress}>{row}</Tap> : row
}

const styles = StyleSheet.create({
  row: {minHeight: 52},
  block: {paddingVertical: 14},
  label: {paddingVertical: 8},
  half: {maxWidth: '55%'},
  shrink: {flexShrink: 1},
  content: {justifyContent: 'flex-end'},
  // As high as the row, on whose lower edge the line of the focus stands.
  input: {flex: 1, minHeight: 51, textAlign: 'right'},
  longPrompt: {position: 'absolute', left: 0, right: 0, pointerEvents: 'none'},
  locked: {color: Colors.gray6},
  value: {flexShrink: 1, minWidth: 0, paddingVertical: 8},
})
