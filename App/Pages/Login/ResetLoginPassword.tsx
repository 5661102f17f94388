import {accepted} from '@/Data/run'
import {TextButton} from '@/Kit/Button'
import {InputRow, passes, useForm} from '@/Kit/Form'
import {Card, Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import {RecoveryFrom} from '@/Service/records/login'
import {navigator} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {AccountRow, NewPasswordRows} from './passwordRows'
import {loginPasswordChangeChecks} from './passwordRules'

export function ResetLoginPassword() {
  const user = useUser()
  const {values, field} = useForm({old: '', password: '', again: ''})

  async function savePassword() {
    if (!passes(loginPasswordChangeChecks(values))) return
    const change = {originPassword: values.old, newPassword: values.password, confirmPassword: values.again}
    if (await accepted(() => Api.Login.changePwd(change), {loading: '提交中...', done: '密码修改成功，请重新登录'}))
      navigator.navigate('LoginPage')
  }

  return (
    <Page title="登录密码修改" scroll actions={[{text: '保存密码', run: savePassword}]}>
      <Card rows>
        <AccountRow username={user?.username} />
        <InputRow label="旧密码" placeholder="请输入旧登录密码" secureTextEntry {...field('old')} />
        <NewPasswordRows password={field('password')} again={{placeholder: '在输入一次', ...field('again')}} />
      </Card>
      <Column align="flex-end">
        <TextButton
          text="忘记旧密码？"
          onPress={() => navigator.navigate('ForgetLoginPassword', {num: RecoveryFrom.settings})}
        />
      </Column>
    </Page>
  )
}
