import {useState} from 'react'
import {deviceReport} from '@/Components/Safety/deviceReport'
import {SmsCodeButton} from '@/Components/Sms/SmsCodeButton'
import {announceSent} from '@/Components/Sms/smsCode'
import {useLoad} from '@/Data/useLoad'
import {Dialog} from '@/Kit/dialogs'
import {NoticeBar} from '@/Kit/NoticeBar'
import {type Close, sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {type BusinessSms, businessSms, type SmsAction} from '@/Service/records/confirmations'
import {CodeField, codeAccepted} from './CodeField'

/**
 * Has the member confirm an action with a code sent to their business phone; true once the platform has taken it.
 * `code` is the business number that the SMS names, or the amount of a withdrawal. `isPrompt` adds the reminder
 * to make the offline transfer first.
 */
export async function confirmBySms(action: SmsAction, code: string, {isPrompt = false} = {}) {
  const sms = businessSms(action, code)
  const confirmed = await sheet<true>(close => <PopInput sms={sms} isPrompt={isPrompt} close={close} />, {
    place: 'center',
  })
  if (confirmed)
    deviceReport().then(report => Api.Other.impSafeAssure({...report, bizCode: code, catsName: sms.bizType}))
  return confirmed === true
}

function PopInput({sms, isPrompt, close}: {sms: BusinessSms; isPrompt: boolean; close: Close<true>}) {
  const [verifyCode, setVerifyCode] = useState('')
  const {data} = useLoad({load: () => Api.MemberInfo.getBusinessSmsVerifyInfo(), on: 'mount', quiet: true})

  const send = async () => announceSent(await Api.MemberInfo.sendBusinessSmsVerifyMessage(sms))

  async function check() {
    const typed = {phoneVerifyCode: verifyCode, bizType: sms.bizType}
    if (codeAccepted(await Api.MemberInfo.verificationBusinessSmsMessage(typed))) close(true)
  }

  return (
    <Dialog
      title="发送验证码"
      actions={[
        {text: '取消', look: 'plain', run: () => close()},
        {text: '确定', run: check},
      ]}>
      {isPrompt && <NoticeBar tone="red" text="重要提示：请先按线下打款说明，做好备注，完成线下打款" />}
      <CodeField aria-label="手机号" placeholder="请输入" value={data?.phone ?? ''} readOnly />
      <CodeField
        placeholder="请输入验证码"
        inputMode="numeric"
        autoComplete="one-time-code"
        value={verifyCode}
        onChangeText={setVerifyCode}
        right={<SmsCodeButton send={send} checks={[[!data, '手机号不得为空']]} />}
      />
    </Dialog>
  )
}
