/*
 * Recovers a login password in up to two steps: find the account, then set a new password with a
 * code sent by SMS. A signed-in user who comes from the settings starts at the second step,
 * because the account is already known. Both ways end in the same `PasswordStep`, which differs
 * just in the account it shows and the function that sends the code.
 */
import {useState} from 'react'
import {SmsCodeButton} from '@/Components/Sms/SmsCodeButton'
import {announceSent, maskedPhoneChecks, sendSmsCode} from '@/Components/Sms/smsCode'
import {accepted} from '@/Data/run'
import {checked, useForm} from '@/Data/useForm'
import {Fields, section, type Table} from '@/Kit/Fields'
import {FormRow} from '@/Kit/Form'
import {customField, shownField, textField} from '@/Kit/fieldKinds'
import {digitsOnly} from '@/Kit/Input'
import {Page} from '@/Kit/Page'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {RecoveryFrom, SmsPurpose} from '@/Service/records/login'
import {to, useParams} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {maskPhone} from '@/Utils/format'
import {newPasswordFields} from './passwordFields'
import {loginPasswordRecoveryChecks} from './passwordRules'

const title = '找回登录密码'

/** Whose password is recovered; `phone` is as it is shown. */
type Account = {username: string; entId: number; phone: string}

export function ForgetLoginPassword() {
  const {num} = useParams<'ForgetLoginPassword'>()
  const user = useUser()
  // Held here rather than in `AccountStep`, since setting it replaces that step with
  // `PasswordStep`.
  const [found, setFound] = useState<Account>()

  if (user && is(num, RecoveryFrom.settings)) {
    // The masked number is for display; the code request below still needs the full `user.phone`.
    const account = {username: user.username, entId: user.entId, phone: maskPhone(user.phone)}
    return <PasswordStep account={account} sendCode={() => sendSmsCode(SmsPurpose.recovery, user.phone)} />
  }
  if (!found) return <AccountStep onFound={setFound} />
  // On this way the phone is known just as the server returned it for display, so the request
  // names the account by `entId` instead of a number.
  const sendCode = () =>
    Api.Anon.sendSmsVerifyMessage({bizType: SmsPurpose.recovery, entId: found.entId}).then(announceSent)
  return <PasswordStep account={found} sendCode={sendCode} />
}

const accountFields: Table<{username: string}> = [textField('username', '账户', {placeholder: '请输入要找回的账号名'})]

function AccountStep({onFound}: {onFound: (account: Account) => void}) {
  const form = useForm({username: ''})

  async function next() {
    // Read before the request, so the account passed on carries the name that was looked up, even
    // if the field is edited while waiting.
    const {username} = form.get()
    const answer = await Api.Anon.getUserDetailByUserName({username})
    // After a failed answer `onFound` is not called, and the user stays on this step with the name
    // still typed in.
    if (!failed(answer)) onFound({username, entId: answer.entId, phone: answer.phone})
  }

  return (
    <Page title={title} scroll actions={[{text: '下一步', run: next}]}>
      <Fields form={form} fields={accountFields} />
    </Page>
  )
}

/**
 * The account and the phone are shown but not editable, so the form holds no values for them;
 * `save` takes the name from the account.
 */
const recoveryFields = (
  {username, phone}: Account,
  sendCode: () => unknown,
): Table<{password: string; again: string; code: string}> => [
  shownField('帐号', username),
  ...newPasswordFields('再输入一次'),
  section('', [
    customField(() => (
      <FormRow label="手机号">
        <Text size="large" color="gray6">
          {phone}
        </Text>
        <SmsCodeButton checks={maskedPhoneChecks(phone)} send={sendCode} />
      </FormRow>
    )),
    textField('code', '验证码', {autoComplete: 'one-time-code', ...digitsOnly(6)}),
  ]),
]

function PasswordStep({account, sendCode}: {account: Account; sendCode: () => unknown}) {
  const {username, entId} = account
  const form = useForm({password: '', again: '', code: ''})

  async function save() {
    const values = checked(form, loginPasswordRecoveryChecks)
    if (!values) return
    // `again` serves the comparison in the form and is not sent; the typed `code` goes out as
    // `phoneVerifyCode`.
    const recovery = {entId, username, password: values.password, phoneVerifyCode: values.code}
    const texts = {loading: '提交中...', done: '密码修改成功'}
    await accepted(() => Api.Anon.findPasswordByPhone(recovery), {...texts, leaveFor: to('LoginPage')})
  }

  return (
    <Page title={title} scroll actions={[{text: '保存密码', run: save}]}>
      <Fields form={form} fields={recoveryFields(account, sendCode)} />
    </Page>
  )
}
