import Building2 from 'lucide-react-native/icons/building-2'
import Mail from 'lucide-react-native/icons/mail'
import Ticket from 'lucide-react-native/icons/ticket'
import UserRound from 'lucide-react-native/icons/user-round'
import {useState} from 'react'
import {accepted} from '@/Data/run'
import {Actions} from '@/Kit/Button'
import {CheckBox} from '@/Kit/CheckBox'
import {passes, useForm} from '@/Kit/Form'
import {digitsOnly} from '@/Kit/Input'
import {Column, Row} from '@/Kit/Layout'
import {StepBar} from '@/Kit/StepBar'
import {Api} from '@/Service/Api'
import {SmsPurpose} from '@/Service/records/login'
import {navigator} from '@/State/navigator'
import {AgreementLink} from './AgreementLink'
import {IconField, PhoneAndCode, SecretField} from './fields'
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
  const {values} = form
  const [step, setStep] = useState(0)

  async function advanceIfFree(name: {userName: string} | {entName: string}) {
    if (await accepted(() => Api.Anon.checkNameRepeat(name))) setStep(now => (now === step ? step + 1 : now))
  }

  async function register() {
    if (await accepted(() => Api.Anon.register(registrationOf(values)), {loading: '提交中...', done: '注册成功'}))
      navigator.navigate('successPage')
  }

  const next = [
    () => passes(accountChecks(values)) && advanceIfFree({userName: values.account}),
    () => passes(memberChecks(values)) && advanceIfFree({entName: entNameOf(values)}),
    () => passes(contactChecks(values)) && register(),
  ]

  return (
    <WelcomePage compact onBack={navigator.goBack}>
      <StepBar stepData={steps} stepStatus={step} />
      {step === 0 && <AccountStep {...form} />}
      {step === 1 && <MemberStep {...form} />}
      {step === 2 && <ContactStep {...form} />}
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

type Form = ReturnType<typeof useForm<RegistrationForm>>

function AccountStep({values, field}: Form) {
  return (
    <>
      <IconField
        icon={UserRound}
        placeholder="登录账户名, 6-12位字母或数字"
        accept={lettersAndDigits}
        onBlur={() => passes([accountNameCheck(values.account)])}
        {...field('account')}
      />
      <SecretField placeholder="设置6-12位字母、数字组合的密码" accept={lettersAndDigits} {...field('password')} />
      <PwStrength password={values.password} />
      <SecretField placeholder="再输一次" accept={lettersAndDigits} {...field('again')} />
    </>
  )
}

function MemberStep({field}: Form) {
  return (
    <>
      <IconField icon={Building2} placeholder="例如: ***有限公司" maxLength={30} {...field('memberName')} />
      <SecretField placeholder="设置6位数字支付密码" {...digitsOnly(6)} {...field('payPassword')} />
      <SecretField placeholder="再输一次" {...digitsOnly(6)} {...field('payAgain')} />
    </>
  )
}

function ContactStep({values, field, change}: Form) {
  return (
    <>
      <PhoneAndCode purpose={SmsPurpose.registration} phone={field('phone')} code={field('smsCode')} />
      <IconField icon={Mail} placeholder="请输入邮箱" inputMode="email" {...field('email')} />
      <IconField
        icon={Ticket}
        placeholder="请联系业务员获取邀请码(选填)"
        inputMode="tel"
        maxLength={4}
        {...field('invitationCode')}
      />
      <Row gap={2} style={{marginVertical: -8}}>
        <CheckBox title="同意" checked={values.agreed} onChange={agreed => change({agreed})} />
        <AgreementLink text="渡鸥网会员注册服务条款及免责声明" route="Disclaimer" />
      </Row>
    </>
  )
}
