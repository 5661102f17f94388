import type {LucideIcon} from 'lucide-react-native'
import Eye from 'lucide-react-native/icons/eye'
import EyeOff from 'lucide-react-native/icons/eye-off'
import LockKeyhole from 'lucide-react-native/icons/lock-keyhole'
import ShieldCheck from 'lucide-react-native/icons/shield-check'
import Smartphone from 'lucide-react-native/icons/smartphone'
import {type ReactNode, useState} from 'react'
import {StyleSheet} from 'react-native'
import {SmsCodeButton} from '@/Components/Sms/SmsCodeButton'
import {phoneChecks, sendSmsCode} from '@/Components/Sms/smsCode'
import {IconButton} from '@/Kit/Button'
import {digitsOnly, Input, type InputProps} from '@/Kit/Input'
import {Row} from '@/Kit/Layout'
import {SmsPurpose} from '@/Service/records/login'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'

type Props = InputProps & {icon: LucideIcon; right?: ReactNode}

/** A field of login and registration: it lights up while it has the focus. */
export function IconField({icon: Icon, right, onBlur, ...input}: Props) {
  const [focused, setFocused] = useState(false)
  return (
    <Row gap={0} style={[styles.field, focused && styles.focused]}>
      <Icon size={19} strokeWidth={1.8} color={focused ? Colors.mainTone : Colors.gray9} />
      <Input
        style={styles.input}
        onFocus={() => setFocused(true)}
        onBlur={event => {
          setFocused(false)
          onBlur?.(event)
        }}
        {...input}
      />
      {right}
    </Row>
  )
}

/** The properties of a field whose text is hidden until the eye at its end is tapped. */
export function useSecret() {
  const [hidden, setHidden] = useState(true)
  const right = (
    <IconButton
      icon={hidden ? EyeOff : Eye}
      label={hidden ? '显示密码' : '隐藏密码'}
      size={18}
      color="gray9"
      onPress={() => setHidden(!hidden)}
    />
  )
  return {secureTextEntry: hidden, right}
}

export function SecretField(input: InputProps) {
  const secret = useSecret()
  return <IconField icon={LockKeyhole} {...secret} {...input} />
}

type Bound = {value: string; onChangeText: (text: string) => void}

/** A mobile number, and the code sent to it for one `SmsPurpose`. */
export function PhoneAndCode({purpose, phone, code}: {purpose: number; phone: Bound; code: Bound}) {
  return (
    <>
      <IconField icon={Smartphone} placeholder="请输入手机号" {...digitsOnly(11)} inputMode="tel" {...phone} />
      <IconField
        icon={ShieldCheck}
        placeholder="请输入短信验证码"
        autoComplete="one-time-code"
        {...digitsOnly(6)}
        {...code}
        right={
          <SmsCodeButton
            checks={phoneChecks(phone.value)}
            send={() => sendSmsCode(purpose, phone.value)}
            onlyWhenSent={is(purpose, SmsPurpose.login)}
          />
        }
      />
    </>
  )
}

const styles = StyleSheet.create({
  field: {
    height: 50,
    paddingLeft: Metrics.padding,
    paddingRight: 6,
    borderRadius: Metrics.radius,
    borderWidth: 1,
    borderColor: Colors.ground,
    backgroundColor: Colors.ground,
  },
  input: {flex: 1, marginLeft: 10},
  focused: {borderColor: Colors.mainTone, backgroundColor: Colors.white},
})
