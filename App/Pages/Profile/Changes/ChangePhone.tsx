// The change of the phone by SMS: a code to the old number, then one to the new.
import {asMember, onceCertified} from '@/Components/Qualification/asMember'
import {announceSent, sendSmsCode} from '@/Components/Sms/smsCode'
import {smsCodeField} from '@/Components/Sms/smsCodeField'
import {TextButton} from '@/Kit/Button'
import type {Table} from '@/Kit/Fields'
import {passes} from '@/Kit/Form'
import {textField} from '@/Kit/fieldKinds'
import {Column} from '@/Kit/Layout'
import {Api} from '@/Service/Api'
import {SmsPurpose} from '@/Service/records/login'
import {isEnterprise, isPerson} from '@/Service/records/standing'
import {navigator, useParams} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {ChangeForm, changeNow, taken} from './ChangeForm'
import {codeChecks, newPhoneChecks} from './checks'
import {openGuarded, usePassed} from './guards'

const blank = {phone: '', code: ''}

type Entries = typeof blank

const codeRow = (send: (entries: Entries) => Promise<boolean>) =>
  smsCodeField<Entries>('code', {
    label: '验证码',
    required: false,
    placeholder: '请输入短信验证码',
    text: '发送验证码',
    secondsUnit: ' s',
    onlyWhenSent: true,
    send,
  })

const sendToOld = async () =>
  announceSent(await asMember(own => Api.Anon.sendSmsVerifyMessage({bizType: SmsPurpose.recovery, ...own})))

const sendToNew = async ({phone}: Entries) => passes(newPhoneChecks(phone)) && sendSmsCode(SmsPurpose.newPhone, phone)

const oldFields: Table<Entries> = [codeRow(sendToOld)]

const newFields: Table<Entries> = [
  textField('phone', '手机号', {placeholder: '请输入您的常用手机号', inputMode: 'tel'}),
  codeRow(sendToNew),
]

export function ConfirmPhone() {
  const user = useUser()
  const phone = useParams<'ConfirmPhone'>().phone ?? user?.phone ?? ''

  async function verify({code: phoneVerifyCode}: Entries) {
    const send = () => asMember(own => Api.Anon.verificationSmsVerifyMessage({phoneVerifyCode, ...own}))
    if (await taken(send)) openGuarded('ChangePhone')
  }

  function applyInWriting() {
    if (isEnterprise(user)) navigator.navigate('EditPhoneCompanyFirst')
    if (isPerson(user)) navigator.navigate('EditPhonePersonFirst')
  }

  return (
    <ChangeForm
      title="验证手机号"
      lead={`您正在使用${phone}获取验证码`}
      blank={blank}
      fields={oldFields}
      checks={codeChecks}
      button="提交验证"
      submit={verify}>
      <Column align="flex-end" style={{marginVertical: -10, paddingRight: 4}}>
        <TextButton text="无法接收短信?" onPress={() => onceCertified(applyInWriting)} />
      </Column>
    </ChangeForm>
  )
}

export function ChangePhone() {
  if (!usePassed()) return <ConfirmPhone />
  return (
    <ChangeForm
      title="绑定手机号"
      lead="绑定新手机号"
      blank={blank}
      fields={newFields}
      checks={entries => [...codeChecks(entries), ...newPhoneChecks(entries.phone)]}
      button="提交验证"
      submit={({phone, code}) => changeNow(() => Api.MemberInfo.modifyPhone({phone, verifyCode: code}))}
    />
  )
}
