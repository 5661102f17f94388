import {useState} from 'react'
import {SmsCodeButton} from '@/Components/Sms/SmsCodeButton'
import {announceSent, maskedPhoneChecks, sendSmsCode} from '@/Components/Sms/smsCode'
import {accepted} from '@/Data/run'
import {FormRow, InputRow, passes, useForm} from '@/Kit/Form'
import {digitsOnly} from '@/Kit/Input'
import {Card} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {RecoveryFrom, SmsPurpose} from '@/Service/records/login'
import {navigator, useParams} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {maskPhone} from '@/Utils/format'
import {AccountRow, NewPasswordRows} from './passwordRows'
import {loginPasswordRecoveryChecks} from './passwordRules'

const title = '找回登录密码'

/** Whose password is recovered; `phone` is as it is shown. */
type Account = {username: string; entId: number; phone: string}

export function ForgetLoginPassword() {
  const {num} = useParams<'ForgetLoginPassword'>()
  const user = useUser()
  const [found, setFound] = useState<Account>()

  if (user && is(num, RecoveryFrom.settings)) {
    const account = {username: user.username, entId: user.entId, phone: maskPhone(user.phone)}
    return <PasswordStep account={account} sendCode={() => sendSmsCode(SmsPurpose.recovery, user.phone)} />
  }
  if (!found) return <AccountStep onFound={setFound} />
  const sendCode = () =>
    Api.Anon.sendSmsVerifyMessage({bizType: SmsPurpose.recovery, entId: found.entId}).then(announceSent)
  return <PasswordStep account={found} sendCode={sendCode} />
}

function AccountStep({onFound}: {onFound: (account: Account) => void}) {
  const [username, setUsername] = useState('')

  async function next() {
    const answer = await Api.Anon.getUserDetailByUserName({username})
    if (!failed(answer)) onFound({username, entId: answer.entId, phone: answer.phone})
  }

  return (
    <Page title={title} scroll actions={[{text: '下一步', run: next}]}>
      <Card rows>
        <InputRow label="账户" placeholder="请输入要找回的账号名" value={username} onChangeText={setUsername} />
      </Card>
    </Page>
  )
}

function PasswordStep({account: {username, entId, phone}, sendCode}: {account: Account; sendCode: () => unknown}) {
  const {values, field} = useForm({password: '', again: '', code: ''})

  async function save() {
    if (!passes(loginPasswordRecoveryChecks(values))) return
    const recovery = {entId, username, password: values.password, phoneVerifyCode: values.code}
    if (await accepted(() => Api.Anon.findPasswordByPhone(recovery), {loading: '提交中...', done: '密码修改成功'}))
      navigator.navigate('LoginPage')
  }

  return (
    <Page title={title} scroll actions={[{text: '保存密码', run: save}]}>
      <Card rows>
        <AccountRow label="帐号" username={username} />
        <NewPasswordRows password={field('password')} again={{placeholder: '再输入一次', ...field('again')}} />
      </Card>
      <Card rows>
        <FormRow label="手机号">
          <Text fill size="large" color="gray6">
            {phone}
          </Text>
          <SmsCodeButton checks={maskedPhoneChecks(phone)} send={sendCode} />
        </FormRow>
        <InputRow
          label="验证码"
          placeholder="请输入验证码"
          autoComplete="one-time-code"
          {...digitsOnly(6)}
          {...field('code')}
        />
      </Card>
    </Page>
  )
}
