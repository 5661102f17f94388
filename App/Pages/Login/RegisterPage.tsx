/*
 * Registers a member in three steps: account, member name with payment password, and contact. One
 * form in `RegisterPage` holds the values of all steps, so going back loses nothing and the last
 * step can send everything together. Each forward move first runs the step's own checks; the first
 * two then ask the server whether the name is free, and the third submits. After success the app
 * leaves for `successPage`.
 */
import Building2 from 'lucide-react-native/icons/building-2'
import Mail from 'lucide-react-native/icons/mail'
import Ticket from 'lucide-react-native/icons/ticket'
import UserRound from 'lucide-react-native/icons/user-round'
import {useState} from 'react'
import {accepted} from '@/Data/run'
import {checked, type Form, useForm} from '@/Data/useForm'
import {Actions} from '@/Kit/Button'
import {passes} from '@/Kit/Form'
import {digitsOnly} from '@/Kit/Input'
import {Column, Row} from '@/Kit/Layout'
import {StepBar} from '@/Kit/StepBar'
import {Api} from '@/Service/Api'
import {SmsPurpose} from '@/Service/records/login'
import {navigator, to} from '@/State/navigator'
import {AgreementLink} from './AgreementLink'
import {AgreedBox, IconField, PhoneAndCode, SecretField} from './fields'
import {PwStrength} from './PwStrength'
import {lettersAndDigits} from './passwordRules'
import {
  accountChecks,
  accountNameCheck,
  contactChecks,
  emptyRegistration,
  entNameOf,
  memberChecks,
  type RegistrationForm,
  registrationOf,
} from './registration'
import {WelcomePage} from './WelcomePage'

const steps = ['账户信息', '会员信息', '联系方式']

export function RegisterPage() {
  const form = useForm(emptyRegistration)
  // Runs from 0 to 2 and indexes both `steps` and `next`, so these must keep the same order.
  const [step, setStep] = useState(0)

  async function advanceIfFree(name: {userName: string} | {entName: string}, refused: string) {
    // `step` is the value from the press, `now` the one when the answer arrives; the page moves on
    // just if they agree. After two quick taps on step 0 the first answer sets 1, and the second
    // finds 1 instead of 0 and changes nothing. Likewise, someone who went back while waiting is
    // not thrown forward.
    if (await accepted(() => Api.Anon.checkNameRepeat(name), {refused})) setStep(now => (now === step ? step + 1 : now))
  }

  async function register() {
    const texts = {loading: '提交中...', done: '注册成功'}
    // Reads the whole form, including what the earlier steps left there, and `registrationOf`
    // shapes it for the request.
    await accepted(() => Api.Anon.register(registrationOf(form.get())), {...texts, leaveFor: to('successPage')})
  }

  // `&&` keeps the server out of it until the local checks pass. The member name goes through
  // `entNameOf`, so the name asked about is the derived one rather than the raw field.
  const next = [
    () => checked(form, accountChecks) && advanceIfFree({userName: form.get().account}, '该账户名已被注册'),
    () => checked(form, memberChecks) && advanceIfFree({entName: entNameOf(form.get())}, '该会员名已被注册'),
    () => checked(form, contactChecks) && register(),
  ]

  // Back goes one step down and leaves the page from the first step alone. The steps are mounted
  // one at a time, which is why their values live in the shared form.
  return (
    <WelcomePage compact onBack={step > 0 ? () => setStep(step - 1) : navigator.goBack}>
      <StepBar stepData={steps} stepStatus={step} />
      {step === 0 && <AccountStep form={form} />}
      {step === 1 && <MemberStep form={form} />}
      {step === 2 && <ContactStep form={form} />}
      <Column style={{marginTop: step === 2 ? 0 : 12}}>
        <Actions
          actions={[
            {text: '上一步', when: step > 0, run: () => setStep(step - 1)},
            {text: step === 2 ? '完成注册' : '下一步', run: () => next[step]?.()},
          ]}
        />
      </Column>
    </WelcomePage>
  )
}

type StepProps = {form: Form<RegistrationForm>}

/**
 * The name is checked as soon as its field loses focus, before the button is pressed; the full
 * `accountChecks` still run on the way forward.
 */
function AccountStep({form}: StepProps) {
  return (
    <>
      <IconField
        icon={UserRound}
        placeholder="登录账户名, 6-12位字母或数字"
        accept={lettersAndDigits}
        keyboardType="ascii-capable"
        onBlur={() => passes([accountNameCheck(form.get().account)])}
        form={form}
        name="account"
      />
      <SecretField placeholder="设置6-12位字母、数字组合的密码" accept={lettersAndDigits} form={form} name="password" />
      <PwStrength form={form} />
      <SecretField placeholder="再输一次" accept={lettersAndDigits} form={form} name="again" />
    </>
  )
}

/**
 * Both payment password fields take the same `digitsOnly(6)` limits, so neither can accept input
 * the other refuses.
 */
function MemberStep({form}: StepProps) {
  return (
    <>
      <IconField icon={Building2} placeholder="例如: ***有限公司" maxLength={30} form={form} name="memberName" />
      <SecretField placeholder="设置6位数字支付密码" {...digitsOnly(6)} form={form} name="payPassword" />
      <SecretField placeholder="再输一次" {...digitsOnly(6)} form={form} name="payAgain" />
    </>
  )
}

/**
 * The invitation code is optional, as its placeholder says, and limited to 4 characters. The
 * agreement box writes to the same form as the fields.
 */
function ContactStep({form}: StepProps) {
  return (
    <>
      <PhoneAndCode purpose={SmsPurpose.registration} form={form} />
      <IconField icon={Mail} placeholder="请输入邮箱" inputMode="email" form={form} name="email" />
      <IconField
        icon={Ticket}
        placeholder="请联系业务员获取邀请码(选填)"
        inputMode="tel"
        maxLength={4}
        form={form}
        name="invitationCode"
      />
      <Row gap={2} style={{marginVertical: -8}}>
        <AgreedBox title="同意" form={form} />
        <AgreementLink text="渡鸥网会员注册服务条款及免责声明" route="Disclaimer" />
      </Row>
    </>
  )
}
