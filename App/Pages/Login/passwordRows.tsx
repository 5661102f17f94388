/*
 * Offers the account and password rows as components that take their values and handlers as props,
 * unlike the table fields, which are tied to a form by name. The strength display sits between the
 * new password and its confirmation and is fed with the current value.
 */
import {StyleSheet, View} from 'react-native'
import {FormRow, InputRow} from '@/Kit/Form'
import {digitsOnly, type InputProps} from '@/Kit/Input'
import {Text} from '@/Kit/Text'
import {Helpers} from '@/Theme/Helpers'
import {useSecret} from './fields'
import {PwStrength} from './PwStrength'
import {lettersAndDigits} from './passwordRules'

export function AccountRow({label = '账户', username}: {label?: string; username?: string}) {
  return (
    <FormRow label={label}>
      <Text fill size="large" color="gray6" lines={1}>
        {username}
      </Text>
    </FormRow>
  )
}

/** A new login password, its strength and its confirmation. */
export function NewPasswordRows({password, again}: {password: InputProps & {value: string}; again: InputProps}) {
  // Both inputs get these props first and the caller's after them, so a caller can override any of
  // them, the filter included.
  const secret = {secureTextEntry: true, accept: lettersAndDigits, autoComplete: 'new-password'} as const
  return (
    <>
      <InputRow label="新密码" placeholder="设置6-12位字母、数字组合的密码" {...secret} {...password} />
      <View style={[styles.strength, Helpers.lineBelow]}>
        <PwStrength password={password.value} />
      </View>
      <InputRow label="确认新密码" {...secret} {...again} />
    </>
  )
}

export function PayPasswordRow(row: InputProps & {label: string}) {
  const secret = useSecret()
  // `row` comes last, so its props win over the key type and the limit of 6 digits.
  return <InputRow returnKeyType="done" {...digitsOnly(6)} {...secret} {...row} />
}

const styles = StyleSheet.create({strength: {paddingVertical: 12}})
