import {useState} from 'react'
import {SmsCodeButton} from '@/Components/Sms/SmsCodeButton'
import {run} from '@/Data/run'
import {Dialog} from '@/Kit/dialogs'
import {NoticeBar} from '@/Kit/NoticeBar'
import type {Close} from '@/Kit/popups'
import type {Answer} from '@/Service/answer'
import type {Outcome} from '@/Service/records/common'
import type {Check} from '@/Utils/checks'
import {CodeField, codeAccepted} from './CodeField'

type Props = {
  phone?: string
  /** Made before a code is asked for. */
  checks: readonly Check[]
  send: () => unknown
  verify: (code: string) => Promise<Answer<Outcome>>
  /** Adds the reminder to make the offline transfer first. */
  isPrompt?: boolean
  close: Close<true>
}

/** The pop-up that has an SMS code sent and typed. It stays until the code is taken. */
export function CodeDialog({phone = '', checks, send, verify, isPrompt, close}: Props) {
  const [code, setCode] = useState('')
  return (
    <Dialog
      title="发送验证码"
      actions={[
        {text: '取消', look: 'plain', run: () => close()},
        {text: '确定', run: async () => codeAccepted(await run(() => verify(code))) && close(true)},
      ]}>
      {isPrompt && <NoticeBar tone="red" text="重要提示：请先按线下打款说明，做好备注，完成线下打款" />}
      <CodeField aria-label="手机号" placeholder="请输入" value={phone} readOnly />
      <CodeField
        placeholder="请输入验证码"
        inputMode="numeric"
        autoComplete="one-time-code"
        value={code}
        onChangeText={setCode}
        right={<SmsCodeButton send={send} checks={checks} />}
      />
    </Dialog>
  )
}
