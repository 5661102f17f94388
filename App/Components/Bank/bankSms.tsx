// What is done at 稠州银行 is confirmed with a code that the bank itself sends, and often with a face as well.
import {CodeDialog} from '@/Components/Confirm/CodeDialog'
import {confirmFace} from '@/Components/Confirm/confirmFace'
import {phoneChecks} from '@/Components/Sms/smsCode'
import {refreshUser} from '@/Data/refreshMember'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import {beginOnce} from '@/Service/doubts'
import type {Deed} from '@/Service/endpoint'
import type {Outcome} from '@/Service/records/common'
import type {FaceDemand} from '@/Service/records/confirmations'
import type {BankSmsRequest} from '@/Service/records/pay'
import {showToast} from '@/State/feedback'
import {useUser} from '@/State/signedIn'

export const sendingCode = {loading: '发送验证码...'}

export const requestBankSms = (request: BankSmsRequest) =>
  run(() => Api.Pay.sendChouZhouVerifySign(request), sendingCode)

/** The phone registered at the bank, read anew: the member may have changed it on another phone. */
export function useBankPhone() {
  useLoad({load: refreshUser, quiet: true})
  return useUser()?.czcbPhone
}

type Confirmation = {
  /** Has the code sent to the phone registered at the bank. */
  send: (mobile?: string) => unknown
  verify: (verifyCode: string) => Promise<Answer<Outcome>>
}

/** Asks for the bank's code in a pop-up; true once `verify` has been answered with a true `result`. */
export async function confirmByBankSms({send, verify}: Confirmation) {
  const user = await run(refreshUser)
  if (failed(user)) return false
  const phone = user.czcbPhone
  const confirmed = await sheet<true>(
    close => (
      <CodeDialog phone={phone} checks={phoneChecks(phone)} send={() => send(phone)} verify={verify} close={close} />
    ),
    {place: 'center'},
  )
  return confirmed === true
}

type FaceOptions = {
  /** The field of the answer that names the business to the face check. */
  namedBy?: 'bizCode' | 'applyCode'
  loading?: string
  /** A toast between the save and the face check. */
  saved?: string
  done?: string
  /** Leads to where it shows whether a check has passed whose answer was lost. */
  onLost?: () => unknown
}

/**
 * Saves a form that holds an SMS code, then runs the face check that the answer asks for, anew while the face does not
 * match. The check does the `deed`. True once it has passed; a check whose request failed has not.
 */
export async function confirmBySmsAndFace(
  deed: Deed,
  save: () => Promise<Answer<FaceDemand>>,
  verifyCode: string,
  {namedBy = 'bizCode', loading = '提交中...', saved = '', done = '人脸识别成功', onLost}: FaceOptions = {},
) {
  const demand = await run(() => beginOnce(deed, save), {
    loading,
    done: saved,
    ok: answer => answer[namedBy],
    refused: '提交失败',
  })
  if (failed(demand)) return false
  const bizCode = demand[namedBy] ?? ''
  const passed = await confirmFace({type: demand.type, bizCode, verifyCode}, {retryAfter: 0, deed, onLost})
  if (passed) showToast(done)
  return Boolean(passed)
}
