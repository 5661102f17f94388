import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import type {Outcome} from '@/Service/records/common'
import {showToast} from '@/State/feedback'
import type {Check} from '@/Utils/checks'
import {isPhone} from '@/Utils/validators'

/** Tells the user when a request for a code has succeeded, and gives whether it has. */
export function announceSent(answer: Answer<Outcome>) {
  const sent = !failed(answer) && answer.result === true
  if (sent) showToast('验证码已发送，请注意查收')
  return sent
}

/** Has the platform send a code for one `SmsPurpose` to a phone. */
export const sendSmsCode = async (bizType: number, phone: string) =>
  announceSent(await Api.Login.sendSmsVerifyMessage({bizType, phone}))

/** For a number that the platform gave, which may be masked. */
export const maskedPhoneChecks = (phone?: string | null): Check[] => [
  [!phone, '手机号不得为空'],
  [phone?.length !== 11, '请输入正确的手机号码'],
]

export const phoneChecks = (phone?: string | null): Check[] => [
  ...maskedPhoneChecks(phone),
  [!isPhone(phone), '请输入正确的手机号'],
]
