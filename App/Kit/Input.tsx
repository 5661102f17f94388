import {type ComponentRef, type Ref, useState} from 'react'
import {StyleSheet, TextInput, type TextInputProps} from 'react-native'
import {revealFocusedField} from '@/Device/focusedField'
import {Colors} from '@/Theme/Colors'
import {Fonts} from '@/Theme/Fonts'
import {Metrics} from '@/Theme/Metrics'

export type InputHandle = ComponentRef<typeof TextInput>

export type InputProps = TextInputProps & {
  ref?: Ref<InputHandle>
  /** A change whose whole text does not match is refused: the field keeps what it had. */
  accept?: RegExp
  /** For browsers; phones say it with the label. */
  'aria-required'?: boolean
}

/**
 * Named by its placeholder unless given an `aria-label`. In a decimal field "10." is a 10 on its way to 10.5: the
 * point stays in the field, and nobody else ever sees it. A frame that shows the focus itself passes `noFocusLine`.
 */
export function Input({accept, value, onChangeText, onFocus, onBlur, style, ...rest}: InputProps) {
  const [pointAfter, setPointAfter] = useState<string>()
  const [focused, setFocused] = useState(false)

  function change(text: string) {
    if (accept && !accept.test(text)) return
    const entry = rest.inputMode === 'decimal' ? text.replace(/(\d)\.$/, '$1') : text
    setPointAfter(entry === text ? undefined : entry)
    onChangeText?.(entry)
  }

  return (
    <TextInput
      allowFontScaling={false}
      autoCapitalize="none"
      autoCorrect={false}
      aria-label={rest.placeholder}
      placeholderTextColor={Colors.gray9}
      value={value !== undefined && value === pointAfter ? `${value}.` : value}
      onChangeText={change}
      onFocus={event => {
        setFocused(true)
        revealFocusedField()
        onFocus?.(event)
      }}
      onBlur={event => {
        setFocused(false)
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
