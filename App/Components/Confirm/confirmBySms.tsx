import {announceSent} from '@/Components/Sms/smsCode'
import {useLoad} from '@/Data/useLoad'
import {type Close, sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {type BusinessSms, businessSms, type SmsAction} from '@/Service/records/confirmations'
import {CodeDialog} from './CodeDialog'
import {deviceReport} from './deviceReport'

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
  const {data, reload} = useLoad({load: () => Api.MemberInfo.getBusinessSmsVerifyInfo(), on: 'mount', quiet: true})

  /** A tap may be quicker than the phone number. */
  async function send() {
    if (data || (await reload())) announceSent(await Api.MemberInfo.sendBusinessSmsVerifyMessage(sms))
  }

  return (
    <CodeDialog
      phone={data?.phone}
      checks={[]}
      send={send}
      verify={phoneVerifyCode => Api.MemberInfo.verificationBusinessSmsMessage({phoneVerifyCode, bizType: sms.bizType})}
      isPrompt={isPrompt}
      close={close}
    />
  )
}
