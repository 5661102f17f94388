import {type ComponentRef, type Ref, useState} from 'react'
import {Platform, StyleSheet, TextInput, type TextInputProps} from 'react-native'
import {revealFocusedField} from '@/Device/focusedField'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Fonts} from '@/Theme/Fonts'
import {Metrics} from '@/Theme/Metrics'
import {noteCorrection} from './corrections'

export type InputHandle = ComponentRef<typeof TextInput>

export type InputProps = TextInputProps & {
  ref?: Ref<InputHandle>
  /** A change whose whole text does not match is refused: the field keeps what it had. */
  accept?: RegExp
  /** The toast for a text beyond `maxLength`: it can be typed, and is cut when the field is left. */
  tooLong?: string
  /** For browsers; phones say it with the label. */
  'aria-required'?: boolean
}

/** Half an emoji is no character. */
const cutTo = (most: number | undefined, text: string) => text.slice(0, most).replace(/[\uD800-\uDBFF]$/, '')

/**
 * Named by its placeholder unless given an `aria-label`. A frame that shows the focus itself passes `noFocusLine`.
 *
 * What is on its way stays in the field, and nobody else ever sees it: the point of "10." in a decimal field, and what
 * stands beyond the limit, for the letters that spell a Chinese word may need more room than the word.
 */
export function Input({accept, value, maxLength, tooLong, onChangeText, onFocus, onBlur, style, ...rest}: InputProps) {
  const [typed, setTyped] = useState<{text: string; entry: string}>()
  const [focused, setFocused] = useState(false)
  const shown = typed && typed.entry === value ? typed.text : value
  // An iPhone's own limit counts those letters too. Where no word can stand it may.
  const cutsLate = tooLong !== undefined || (Platform.OS === 'ios' && !rest.inputMode && !rest.secureTextEntry)
  // A stored text may be longer already, and only can't grow.
  const most = cutsLate && maxLength ? Math.max(maxLength, value?.length ?? 0) : undefined

  function change(text: string) {
    if (accept && !accept.test(text)) return
    const entry = rest.inputMode === 'decimal' ? text.replace(/(\d)\.$/, '$1') : cutTo(most, text)
    setTyped(entry === text ? undefined : {text, entry})
    onChangeText?.(entry)
  }

  function cut() {
    if (!most || !shown || shown.length <= most) return
    setTyped(undefined)
    showToast(tooLong ?? `最多${maxLength}个字`)
    noteCorrection()
  }

  return (
    <TextInput
      allowFontScaling={false}
      autoCapitalize="none"
      autoCorrect={false}
      aria-label={rest.placeholder}
      placeholderTextColor={Colors.gray9}
      maxLength={most ? undefined : maxLength}
      value={shown}
      onChangeText={change}
      onFocus={event => {
        setFocused(true)
        revealFocusedField()
        onFocus?.(event)
      }}
      onBlur={event => {
        setFocused(false)
        cut()
        onBlur?.(event)
      }}
      style={[styles.input, rest.multiline && styles.area, focused && styles.focused, style]}
      {...rest}
    />
  )
}

/** A style. */
export const noFocusLine = {boxShadow: 'none'} as const

/** The properties of a field that takes at most so many digits. */
export const digitsOnly = (most: number) => ({accept: new RegExp(`^\\d{0,${most}}$`), inputMode: 'numeric' as const})

const styles = StyleSheet.create({
  input: {
    minHeight: Metrics.touch,
    minWidth: 0,
    padding: 0,
    color: Colors.word,
    fontSize: Fonts.large,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  focused: {boxShadow: `inset 0 -2px 0 ${Colors.mainTone}`},
  area: {minHeight: 96, padding: 10, borderRadius: 8, backgroundColor: Colors.ground, textAlignVertical: 'top'},
})
