import {CodeField} from '@/Components/Confirm/CodeField'
import {confirmFace} from '@/Components/Confirm/confirmFace'
import {SmsCodeButton} from '@/Components/Sms/SmsCodeButton'
import {phoneChecks, sendSmsCode} from '@/Components/Sms/smsCode'
import {checked, useEntry, useForm} from '@/Data/useForm'
import {SheetBody} from '@/Kit/dialogs'
import {digitsOnly} from '@/Kit/Input'
import {type Close, sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import {FacePurpose} from '@/Service/records/confirmations'
import {SmsPurpose} from '@/Service/records/login'
import {navigator} from '@/State/navigator'
import {Storage} from '@/State/Storage'

/** Lets an asset's owner into its auction's hall without a login: by ID number, SMS code and face. */
export async function enterHall(aucId: Id) {
  const phone = await sheet<string>(close => <FaceLogin aucId={aucId} close={close} />, {title: '欢迎登录'})
  if (!phone) return
  const verdict = await confirmFace({type: FacePurpose.hall, bizCode: `${phone},${aucId}`})
  const token = verdict?.data?.token
  if (!token) return
  await Storage.set('hallToken', token)
  navigator.navigate('AuctionCenterDetailsForBuyer', {id: aucId})
}

/** Closes with the phone number that the platform has admitted. */
function FaceLogin({aucId, close}: {aucId: Id; close: Close<string>}) {
  const form = useForm({specialIdNo: '', specialPhone: '', smsCode: ''})
  const idNo = useEntry(form, 'specialIdNo')
  const phone = useEntry(form, 'specialPhone')
  const code = useEntry(form, 'smsCode')

  async function openNext() {
    const owner = checked(form, ({specialIdNo, specialPhone, smsCode}) => [
      [!specialIdNo, '请输入身份证号！'],
      [!specialPhone, '请输入手机号！'],
      [!smsCode, '请输入验证码！'],
    ])
    if (owner && !failed(await Api.Login.checkSpecialEnt({...owner, bizCode: aucId}))) close(owner.specialPhone)
  }

  return (
    <SheetBody actions={[{text: '下一步', run: openNext}]}>
      {/* No number keyboard: an ID number may end in X. */}
      <CodeField placeholder="请输入身份证号" accept={/^[a-z\d]{0,18}$/i} enterKeyHint="done" {...idNo} />
      <CodeField placeholder="请输入手机号" {...digitsOnly(11)} inputMode="tel" enterKeyHint="done" {...phone} />
      <CodeField
        placeholder="请输入短信验证码"
        {...digitsOnly(6)}
        enterKeyHint="done"
        {...code}
        right={
          <SmsCodeButton
            checks={phoneChecks(phone.value)}
            send={() => sendSmsCode(SmsPurpose.confirmation, phone.value)}
          />
        }
      />
    </SheetBody>
  )
}
