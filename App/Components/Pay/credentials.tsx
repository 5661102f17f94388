import ShieldCheck from 'lucide-react-native/icons/shield-check'
import {requestBankSms, useBankPhone} from '@/Components/Bank/bankSms'
import {PasswordInput} from '@/Components/Confirm/PasswordInput'
import {SmsCodeButton} from '@/Components/Sms/SmsCodeButton'
import {FormRow, InputRow} from '@/Kit/Form'
import {Card, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {BankSms} from '@/Service/records/pay'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import type {Check} from '@/Utils/checks'
import {formatPhoneNumber} from '@/Utils/format'

export function PayPasswordCard({password, onChange}: {password: string; onChange: (password: string) => void}) {
  return (
    <Card>
      <PasswordInput password={password} onChange={onChange} />
      <Row gap={4} style={Helpers.center}>
        <ShieldCheck size={14} color={Colors.green} />
        <Text size="note" color="gray9">
          请输入支付密码
        </Text>
      </Row>
    </Card>
  )
}

type SmsProps = {
  code: string
  onChange: (code: string) => void
  kvrBizType?: number | string
  /** Made before a code is asked for. */
  checks?: readonly Check[]
}

/** The code that 稠州银行 sends to the phone registered there. */
export function BankSmsCard({code, onChange, kvrBizType = BankSms.payment, checks}: SmsProps) {
  const mobile = useBankPhone()
  const send = () => requestBankSms({kvrBizType, mobile})
  return (
    <Card rows>
      <FormRow label="手机号" required>
        <Text size="large" color={mobile ? 'word' : 'gray9'} align="right" fill>
          {formatPhoneNumber(mobile) || '请输入手机号'}
        </Text>
      </FormRow>
      <InputRow
        label="短信验证码"
        required
        placeholder="请输入短信验证码"
        inputMode="numeric"
        autoComplete="one-time-code"
        value={code}
        onChangeText={onChange}
        right={<SmsCodeButton send={send} checks={checks} />}
      />
    </Card>
  )
}
