import Minus from 'lucide-react-native/icons/minus'
import Plus from 'lucide-react-native/icons/plus'
import {View} from 'react-native'
import {requestBankSms} from '@/Components/Bank/bankSms'
import {smsCodeField} from '@/Components/Sms/smsCodeField'
import {ifAsShown} from '@/Data/ifAsShown'
import {run} from '@/Data/run'
import {checked, type Form, useForm, useValues} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {IconButton} from '@/Kit/Button'
import {noteCorrection} from '@/Kit/corrections'
import {SheetBody} from '@/Kit/dialogs'
import {FieldRows, type Table} from '@/Kit/Fields'
import {FormRow} from '@/Kit/Form'
import {customField, maskedField, numberField, shownField} from '@/Kit/fieldKinds'
import {digit} from '@/Kit/numberInput'
import {Placeholder} from '@/Kit/Placeholder'
import {sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {type Answer, endsQuestion, failed} from '@/Service/answer'
import {PayBackLimit, type UserPayDetailInfo} from '@/Service/records/financing'
import {BankSms} from '@/Service/records/pay'
import {is} from '@/Utils/codes'
import {firstPrincipal, goesInSteps, hasStepper, type Repaying, repaymentChecks, stepped} from './repaymentRules'
import {sumField} from './sumField'

export const openRepayment = (projectNo: string) =>
  sheet(close => <RepaymentPop projectNo={projectNo} onEnd={() => close()} />, {title: '项目还款'})

async function quoteInto(form: Form<Repaying>, projectNo: string): Promise<Answer<UserPayDetailInfo>> {
  const {principal, quoted} = form.get()
  // The password and the code were given for other figures.
  if (principal !== quoted) form.set({password: '', verifyCode: ''})
  const quote = await Api.CZBank.getUserPayDetailInfo({projectNo, principalAmount: principal || undefined})
  // The sum has changed again meanwhile, and has a quote of its own.
  if (failed(quote) || principal !== form.get().principal) return quote
  form.set({quote, quoted: principal})
  const first = form.get().principal ? '' : firstPrincipal(quote)
  if (!first) return quote
  form.set({principal: first})
  return quoteInto(form, projectNo)
}

const reckoned = '自动算出'
const orEmpty = {placeholder: ''}

const fieldsOf = (requote: (how?: {quiet: true}) => unknown): Table<Repaying> => [
  shownField('还款可用余额(元)', ({quote}) => quote.a2Amount || undefined, orEmpty),
  shownField('剩余应还本金(元)', ({quote}) => quote.payPrincipal, orEmpty),
  customField(form => <Stepper form={form} requote={requote} />, {when: ({quote}) => goesInSteps(quote)}),
  numberField('principal', '本次还款本金(元)', {
    when: ({quote}) => is(quote.payBackLimitStatus, PayBackLimit.free),
    placeholder: '请输入',
    clean: digit,
    onBlur(form) {
      // A tap on "提交" must not repay a sum whose interest has not been shown.
      if (form.get().principal !== form.get().quoted) noteCorrection()
      // The member may be typing in the next field by now: a pop-up would take the focus from it.
      requote({quiet: true})
    },
  }),
  shownField('本次还款利息(元)', ({quote}) => quote.countPayInterest, {placeholder: reckoned}),
  sumField('本次还款总金额(元)', ({quote}) => quote.countPayAmount, reckoned),
  maskedField('password', '支付密码', {eye: false}),
  shownField('手机号', ({quote}) => quote.phoneNum?.replace(/(\d{3})\d{4}(\d{4})/, '$1****$2'), orEmpty),
  smsCodeField('verifyCode', {
    label: '验证码',
    required: false,
    send: ({quote}) => requestBankSms({kvrBizType: BankSms.repayment, mobile: quote.phoneNum}),
  }),
]

function RepaymentPop({projectNo, onEnd}: {projectNo: string; onEnd: () => void}) {
  const form = useForm<Repaying>({quote: {}, quoted: '', principal: '', password: '', verifyCode: ''})
  const loaded = useLoad({on: 'mount', load: () => quoteInto(form, projectNo)})

  async function submit() {
    // Its quote has failed, so the interest and the total on screen are those of another principal.
    if (form.get().principal !== form.get().quoted) return void (await loaded.reload())
    const entries = checked(form, repaymentChecks)
    if (!entries) return
    const {principal, verifyCode, password, quote: shown} = entries
    const asked = {projectNo, principalAmount: principal || undefined}
    const body = {...asked, verifyCode, password: password || undefined}
    // Interest runs by the day.
    const now = () => Api.CZBank.getUserPayDetailInfo(asked)
    const terms = ({countPayAmount, payPrincipal}: UserPayDetailInfo) => [countPayAmount, payPrincipal]
    const answer = await run(() => ifAsShown({shown, now, terms}, () => Api.CZBank.userSubmitAmount(body)), {
      ok: ({result}) => result !== false,
      refused: '还款失败',
    })
    if (endsQuestion(answer)) onEnd()
  }

  return (
    <SheetBody actions={[{text: '提交', when: loaded.data, run: submit}]}>
      <View>
        {loaded.data ? <FieldRows form={form} fields={fieldsOf(loaded.reload)} /> : <Placeholder of={loaded} />}
      </View>
    </SheetBody>
  )
}

function Stepper({form, requote}: {form: Form<Repaying>; requote: () => unknown}) {
  const values = useValues(form)
  const movable = hasStepper(values.quote)

  function move(steps: 1 | -1) {
    form.set({principal: stepped(form.get(), steps)})
    return requote()
  }

  return (
    <FormRow label="本次还款本金(元)">
      {movable && <IconButton icon={Minus} label="-" size={18} color="mainTone" onPress={() => move(-1)} harmless />}
      <Text size="large" color="word" bold>
        {values.principal}
      </Text>
      {movable && <IconButton icon={Plus} label="+" size={18} color="mainTone" onPress={() => move(1)} harmless />}
    </FormRow>
  )
}
