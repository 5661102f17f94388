import {BankBackdrop} from '@/Components/Bank/BankPage'
import {confirmBySmsAndFace, requestBankSms, sendingCode} from '@/Components/Bank/bankSms'
import {announceSent} from '@/Components/Sms/smsCode'
import {smsCodeField} from '@/Components/Sms/smsCodeField'
import {refreshUser} from '@/Data/refreshMember'
import {run} from '@/Data/run'
import {checked, type Form, useLoadedForm} from '@/Data/useForm'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields, section, type Table} from '@/Kit/Fields'
import {passes} from '@/Kit/Form'
import {numberField, shownField} from '@/Kit/fieldKinds'
import {digit} from '@/Kit/numberInput'
import {Api} from '@/Service/Api'
import {allOf, failed} from '@/Service/answer'
import {ApplyStatus} from '@/Service/records/financing'
import {SmsPurpose} from '@/Service/records/login'
import {BankSms} from '@/Service/records/pay'
import {useParams} from '@/State/navigator'
import {getUserInfo, useCan} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {toHub} from '../toHub'
import {
  creditCheck,
  isToApply,
  isToConfirm,
  maySubmit,
  type Payment,
  paymentChecks,
  paymentOf,
  readOnlyType,
  totalOf,
} from './paymentRules'
import {sumField} from './sumField'

function phoneFor({info}: Payment) {
  const user = getUserInfo()
  return isToApply(info) ? user?.phone : isToConfirm(info) ? user?.czcbPhone : undefined
}

async function sendCode(payment: Payment) {
  const phone = phoneFor(payment) ?? ''
  if (!isToApply(payment.info)) return requestBankSms({kvrBizType: BankSms.projectPayment, mobile: phone})
  return announceSent(
    await run(() => Api.Login.sendSmsVerifyMessage({bizType: SmsPurpose.confirmation, phone}), sendingCode),
  )
}

function fieldsOf(readOnly: boolean): Table<Payment> {
  const part = {clean: digit, locked: ({info}: Payment) => readOnly || is(info.applyStatus, ApplyStatus.amountsFixed)}
  return [
    section('申请信息', [
      shownField('申请企业账号', ({info}) => info.accountNo, {placeholder: '请输入申请企业账号'}),
      shownField('申请企业账户名称', ({info}) => info.accountName, {placeholder: '请输入申请企业账户名称'}),
    ]),
    section('支付信息', [
      shownField('项目名称', ({info}) => info.projectName, {placeholder: '请输入项目名称'}),
      sumField('项目评估金额(元)', ({info}) => info.assessAmount, '项目评估金额(元)'),
      shownField('信用额度(元）', ({info}) => info.businessSum || undefined, {placeholder: '请输入鸥券额度'}),
      shownField('可用鸥券(元）', ({info}) => info.canUserBalance, {placeholder: '请输入可用鸥券'}),
      shownField('账户余额(劣后入金,元) ', ({info}) => info.a2AvilBalance, {placeholder: '请输入劣后入金'}),
      numberField('payA2AvilBalance', '劣后入金支付(元)', {...part, placeholder: '请输入劣后入金支付'}),
      numberField('payUserBalance', '鸥券支付(元) ', {
        ...part,
        placeholder: '请输入鸥券支付',
        onBlur: form => passes([creditCheck(form.get())]),
      }),
      shownField('支付总金额(元)', totalOf, {placeholder: '请输入支付总金额'}),
    ]),
    shownField('手机号', phoneFor),
    smsCodeField('verifyCode', {send: sendCode, when: () => !readOnly}),
  ]
}

export function EntrustPay() {
  const {applyCode = '', projectNo = '', type} = useParams<'EntrustPay'>()
  const can = useCan()
  const readOnly = is(type, readOnlyType)
  const loaded = useLoadedForm({
    on: 'focus',
    enabled: Boolean(applyCode && projectNo),
    async load() {
      const answers = await allOf([Api.CZBank.getProjectPayInfo(applyCode, projectNo), refreshUser()])
      return failed(answers) ? answers : paymentOf(answers[0])
    },
  })

  async function submit(form: Form<Payment>) {
    const payment = checked(form, paymentChecks)
    if (!payment) return
    const {info, ...entries} = payment
    const [deed, line] = isToApply(info)
      ? (['申请', Api.CZBank.saveProjectPayInfo] as const)
      : (['支付', Api.CZBank.confirmProjectPay] as const)
    const save = () => line({applyCode, projectNo, ...entries})
    if (await confirmBySmsAndFace(deed, save, entries.verifyCode, {onLost: toHub})) toHub()
  }

  return (
    <DetailScreen
      title="鸥券采购支付"
      backdrop={<BankBackdrop />}
      of={loaded}
      actions={form => [
        {text: '提交申请', when: !readOnly && maySubmit(form.get().info, can), run: () => submit(form)},
      ]}>
      {form => <Fields form={form} fields={fieldsOf(readOnly)} />}
    </DetailScreen>
  )
}
