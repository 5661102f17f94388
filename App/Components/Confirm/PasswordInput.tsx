import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Input, noFocusLine} from '@/Kit/Input'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

export const payPasswordLength = 6

type Props = {password: string; onChange: (password: string) => void; autoFocus?: boolean}

/** The cells of the payment password, as wide as their place. The owner empties them by emptying `password`. */
export function PasswordInput({password, onChange, autoFocus}: Props) {
  const [focused, setFocused] = useState(false)
  return (
    <View style={[styles.frame, focused && styles.focused]}>
      {Array.from({length: payPasswordLength}, (_, index) => (
        <View
          key={index}
          style={[
            Helpers.fillCenter,
            index > 0 && styles.divided,
            focused && index === password.length && styles.next,
          ]}>
          {index < password.length && <View style={styles.dot} />}
        </View>
      ))}
      <Input
        aria-label="支付密码"
        value={password}
        onChangeText={onChange}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        maxLength={payPasswordLength}
        autoFocus={autoFocus}
        inputMode="numeric"
        autoComplete="off"
        secureTextEntry
        caretHidden
        contextMenuHidden
        style={[Helpers.cover, styles.field, noFocusLine]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    height: 48,
    flexDirection: 'row',
    alignSelf: 'stretch',
    borderWidth: 1,
    borderColor: Colors.outline,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  focused: {borderColor: Colors.mainTone},
  divided: {borderLeftWidth: 1, borderLeftColor: Colors.border},
  next: {backgroundColor: Colors.paleBlue},
  dot: {width: 12, height: 12, borderRadius: 6, backgroundColor: Colors.word},
  // iOS gives no touches to a view that is wholly transparent.
  field: {opacity: 0.02, color: 'transparent'},
})
