/*
 * Lets a member replace the login password by giving the old one and entering the new one twice.
 * The entries live in one form: the table lays out their rows, and saving runs them through
 * `loginPasswordChangeChecks` before `accepted` sends them, with the login screen named as the
 * place to go next. A member who no longer knows the old password can turn to the recovery
 * instead.
 */
import {accepted} from '@/Data/run'
import {checked, useForm} from '@/Data/useForm'
import {TextButton} from '@/Kit/Button'
import {Fields, type Table} from '@/Kit/Fields'
import {maskedField, shownField} from '@/Kit/fieldKinds'
import {Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import {RecoveryFrom} from '@/Service/records/login'
import {navigator, to} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {newPasswordFields} from './passwordFields'
import {loginPasswordChangeChecks} from './passwordRules'

const fields = (username?: string): Table<{old: string; password: string; again: string}> => [
  shownField('账户', username),
  maskedField('old', '旧密码', {eye: false, placeholder: '请输入旧登录密码'}),
  ...newPasswordFields('在输入一次'),
]

export function ResetLoginPassword() {
  const user = useUser()
  const form = useForm({old: '', password: '', again: ''})

  async function savePassword() {
    const values = checked(form, loginPasswordChangeChecks)
    // A failed check gives no values, and then nothing is sent.
    if (!values) return
    // The request has names of its own: the confirmation goes out as well, as `confirmPassword`.
    const change = {originPassword: values.old, newPassword: values.password, confirmPassword: values.again}
    const texts = {loading: '提交中...', done: '密码修改成功，请重新登录'}
    await accepted(() => Api.Login.changePwd(change), {...texts, leaveFor: to('LoginPage')})
  }

  return (
    <Page title="登录密码修改" scroll actions={[{text: '保存密码', run: savePassword}]}>
      <Fields form={form} fields={fields(user?.username)} />
      <Column align="flex-end">
        <TextButton
          text="忘记旧密码？"
          onPress={() => navigator.navigate('ForgetLoginPassword', {num: RecoveryFrom.settings})}
        />
      </Column>
    </Page>
  )
}
