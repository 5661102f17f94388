/*
 * Builds the inputs that login and registration share on top of one form object. `IconField` ties
 * a single entry to the form and adds the focus colours; the secret field and the phone and code
 * pair are made from it. What is typed is held by the form, while the focus is local to each
 * field.
 */
import type {LucideIcon} from 'lucide-react-native'
import LockKeyhole from 'lucide-react-native/icons/lock-keyhole'
import ShieldCheck from 'lucide-react-native/icons/shield-check'
import Smartphone from 'lucide-react-native/icons/smartphone'
import {type ReactNode, useState} from 'react'
import {StyleSheet} from 'react-native'
import {SmsCodeButton} from '@/Components/Sms/SmsCodeButton'
import {phoneChecks, sendSmsCode} from '@/Components/Sms/smsCode'
import {type Form, type NameFor, useEntry, useValue} from '@/Data/useForm'
import {CheckBox} from '@/Kit/CheckBox'
import {digitsOnly, type InputProps, noFocusLine} from '@/Kit/Input'
import {Row} from '@/Kit/Layout'
import {LongPromptInput} from '@/Kit/LongPromptInput'
import {useSecret} from '@/Kit/useSecret'
import {SmsPurpose} from '@/Service/records/login'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'

/**
 * `NoInfer` lets `form` alone decide what `Values` is, so a `name` the form doesn't have is a type
 * error.
 */
type Props<Values> = InputProps & {
  form: Form<Values>
  name: NameFor<NoInfer<Values>, string>
  icon: LucideIcon
  right?: ReactNode
}

/** A field of login and registration: it lights up while it has the focus. */
export function IconField<Values>({form, name, icon: Icon, right, onBlur, ...input}: Props<Values>) {
  const entry = useEntry(form, name)
  const [focused, setFocused] = useState(false)
  return (
    <Row gap={0} style={[styles.field, focused && styles.focused]}>
      <Icon style={styles.icon} size={19} strokeWidth={1.8} color={focused ? Colors.mainTone : Colors.gray9} />
      <LongPromptInput
        room={16}
        promptSize="note"
        promptLines={2}
        style={[styles.input, noFocusLine]}
        onFocus={() => setFocused(true)}
        onBlur={event => {
          // `onBlur` is taken out of the props and called from here. Left in `input`, which is
          // spread later, it would replace this handler and the field would stay lit.
          setFocused(false)
          onBlur?.(event)
        }}
        {...entry}
        {...input}
      />
      {right}
    </Row>
  )
}

export function SecretField<Values>(input: Omit<Props<Values>, 'icon'>) {
  // `input` is spread after `secret`, so a prop given by the caller wins over the one from the
  // hook.
  const secret = useSecret()
  return <IconField icon={LockKeyhole} {...secret} {...input} />
}

/** A mobile number, and the code sent to it for one `SmsPurpose`. */
export function PhoneAndCode({purpose, form}: {purpose: number; form: Form<{phone: string; smsCode: string}>}) {
  // Subscribing to the number renders this part again when it changes, so the button checks and
  // sends to the number now in the field. `onlyWhenSent` is set for the login purpose and for no
  // other.
  const phone = useValue(form, values => values.phone)
  return (
    <>
      <IconField
        form={form}
        name="phone"
        icon={Smartphone}
        placeholder="请输入手机号"
        {...digitsOnly(11)}
        inputMode="tel"
      />
      <IconField
        form={form}
        name="smsCode"
        icon={ShieldCheck}
        placeholder="请输入短信验证码"
        autoComplete="one-time-code"
        {...digitsOnly(6)}
        right={
          <SmsCodeButton
            checks={phoneChecks(phone)}
            send={() => sendSmsCode(purpose, phone)}
            onlyWhenSent={is(purpose, SmsPurpose.login)}
          />
        }
      />
    </>
  )
}

export function AgreedBox({form, title}: {form: Form<{agreed: boolean}>; title: string}) {
  // The tick is held by the form and not by the box, so the checks made on submitting see the same
  // value.
  const agreed = useValue(form, values => values.agreed)
  return <CheckBox title={title} checked={agreed} onChange={now => form.set({agreed: now})} />
}

/**
 * The border is there without the focus too, in the colour of the ground. Gaining the focus
 * therefore changes colours but no sizes, and the text doesn't jump.
 */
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
  icon: {marginRight: 10},
  input: {width: '100%'},
  focused: {borderColor: Colors.mainTone, backgroundColor: Colors.white},
})
