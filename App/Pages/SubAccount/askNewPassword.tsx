/*
 * Opens a sheet that asks for a new login or payment password and hands it to the caller's `send`.
 * The kind picks the title, input hints, checks and success message from one table, so both run
 * through the same steps.
 */
import {accepted} from '@/Data/run'
import {checked, createForm} from '@/Data/useForm'
import {SheetBody} from '@/Kit/dialogs'
import {FieldRows, type Table} from '@/Kit/Fields'
import {maskedField} from '@/Kit/fieldKinds'
import {sheet} from '@/Kit/popups'
import type {Answer} from '@/Service/answer'
import type {Outcome} from '@/Service/records/common'
import {newPasswordChecks, newPayPasswordChecks} from './accountChecks'
import {passwordKeys, payPasswordKeys, withCancel} from './formParts'

const kinds = {
  login: {title: '重置密码', keys: passwordKeys, checks: newPasswordChecks, done: '密码重置成功'},
  payment: {title: '修改支付密码', keys: payPasswordKeys, checks: newPayPasswordChecks, done: '支付密码修改成功'},
}

/** The sheet stays open until the platform has taken the password. */
export function askNewPassword(kind: keyof typeof kinds, send: (password: string) => Promise<Answer<Outcome>>) {
  const {title, keys, checks, done} = kinds[kind]
  // Created outside the sheet's render function, so drawing the content again does not start an
  // empty form.
  const form = createForm({password: ''})
  const fields: Table<{password: string}> = [maskedField('password', '新密码', keys)]

  // Nothing is sent unless `checked` returns the entries. A falsy result from either `checked` or
  // `accepted` keeps `close` from being called.
  async function save() {
    const entries = checked(form, ({password}) => checks(password))
    return entries && accepted(() => send(entries.password), {done})
  }

  return sheet(
    close => (
      <SheetBody actions={withCancel(async () => (await save()) && close(), close)}>
        <FieldRows form={form} fields={fields} />
      </SheetBody>
    ),
    {title},
  )
}
