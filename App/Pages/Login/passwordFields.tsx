/*
 * Supplies the password rows for the field tables of the change and recovery pages, so that the
 * limits on typing agree with the checks in `passwordRules`.
 */
import {View} from 'react-native'
import type {NameFor} from '@/Data/useForm'
import type {Field, Table} from '@/Kit/Fields'
import {customField, maskedField} from '@/Kit/fieldKinds'
import {digitsOnly} from '@/Kit/Input'
import {Helpers} from '@/Theme/Helpers'
import {PwStrength} from './PwStrength'
import {lettersAndDigits} from './passwordRules'

/**
 * Shared by the password and its confirmation: a filter that differed between them could let in
 * one text and refuse its repetition.
 */
const newPassword = {eye: false, accept: lettersAndDigits, autoComplete: 'new-password'} as const

/** A new login password, its strength and its confirmation. */
export const newPasswordFields = (againPrompt: string): Table<{password: string; again: string}> => [
  maskedField('password', '新密码', {...newPassword, placeholder: '设置6-12位字母、数字组合的密码'}),
  customField(form => (
    <View style={[{paddingVertical: 12}, Helpers.lineBelow]}>
      <PwStrength form={form} />
    </View>
  )),
  maskedField('again', '确认新密码', {...newPassword, placeholder: againPrompt}),
]

export function payPasswordField<Values>(
  name: NameFor<NoInfer<Values>, string>,
  label: string,
  placeholder: string,
): Field<Values> {
  // The cap of 6 digits matches the length the checks demand, so what remains to be caught there
  // is a number that is too short.
  return maskedField<Values>(name, label, {placeholder, enterKeyHint: 'done', ...digitsOnly(6)})
}
