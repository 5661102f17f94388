// The card form: twice in the card management, to add and to edit, and once behind the list of bound cards.
import {BankBackdrop, BankPage} from '@/Components/Bank/BankPage'
import {requestBankSms} from '@/Components/Bank/bankSms'
import {announceSent} from '@/Components/Sms/smsCode'
import {smsCodeField} from '@/Components/Sms/smsCodeField'
import {accepted, run} from '@/Data/run'
import {checked, createForm, type Form, filled, useForm} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields, section, type Table} from '@/Kit/Fields'
import {passes} from '@/Kit/Form'
import {shownField, textField} from '@/Kit/fieldKinds'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import {type BankVerdict, CardFormType, CustomerType} from '@/Service/records/bankAccount'
import {BankSms} from '@/Service/records/pay'
import {isEnterprise, isPerson} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {showToast} from '@/State/feedback'
import {topScreen, useParams} from '@/State/navigator'
import {getUserInfo, useUser} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {wait} from '@/Utils/wait'
import {beforeSms} from '../cardChecks'
import {cardFields} from '../cardFields'
import {loadChouzhouAccount} from '../loadChouzhouAccount'
import {
  bindingChecks,
  bindingOf,
  blankCard,
  type CardValues,
  holderOf,
  managedChecks,
  managedSmsChecks,
} from './cardRules'

const cardRows = (user: UserInfo | null, idCardLabel: string): Table<CardValues> => [
  shownField(isEnterprise(user) ? '企业名称' : '姓名', user?.entGeneralName),
  isEnterprise(user) ? shownField('统一社会信用代码', user?.taxRegistrationNo) : shownField(idCardLabel, user?.idNo),
  ...cardFields<CardValues>(),
]

const phoneRow = (placeholder: string) =>
  textField<CardValues>('mobile', '手机号', {required: true, inputMode: 'numeric', placeholder})

const askForCode = (kvrBizType: number, {primaryAccount, mobile}: CardValues) =>
  requestBankSms({kvrBizType, cardNo: primaryAccount, ...holderOf(getUserInfo()), mobile})

const managedFields = (user: UserInfo | null, kvrBizType: number): Table<CardValues> => [
  ...cardRows(user, '请输入身份证号'),
  section('', [
    phoneRow('请填写该卡在银行预留的手机号码'),
    smsCodeField('verifyCode', {
      label: '验证码',
      text: '发送验证码',
      onlyWhenSent: true,
      send: async card => passes(managedSmsChecks(card)) && announceSent(await askForCode(kvrBizType, card)),
    }),
  ]),
]

/** True once the bank has taken it; the screen then closes after its toast, and takes no second tap meanwhile. */
async function saveAndLeave(send: () => Promise<Answer<BankVerdict>>, loading: string, done: string) {
  const screen = topScreen()
  const verdict = await run(send, {loading})
  if (failed(verdict)) return false
  if (verdict.errorCode || verdict.result === false) {
    showToast(verdict.message || '提交失败')
    return false
  }
  showToast(done, 1000)
  await wait(1000)
  screen.leave()
  return true
}

export function BankCardManagementInfo() {
  return is(useParams<'BankCardManagementInfo'>().type, CardFormType.add) ? <NewCard /> : <RegisteredCard />
}

function NewCard() {
  const user = useUser()
  const form = useForm(blankCard)

  async function save() {
    const card = checked(form, managedChecks)
    if (card) await saveAndLeave(() => Api.CZBank.czcbbankAdd(bindingOf(card, user)), '加载中，请稍后...', '添加成功')
  }

  return (
    <BankPage title="添加银行卡" scroll actions={[{text: '确定', run: save}]}>
      <Fields form={form} fields={managedFields(user, BankSms.cardBinding)} />
    </BankPage>
  )
}

async function loadRegistered() {
  const account = await loadChouzhouAccount()
  return failed(account) ? account : {account, form: createForm(filled(blankCard, {...account, verifyCode: ''}))}
}

/** The default card is part of the account record, which goes back whole. */
function RegisteredCard() {
  const user = useUser()
  const loaded = useLoad({load: loadRegistered, on: 'mount'})

  async function save(form: Form<CardValues>) {
    const card = checked(form, managedChecks)
    if (!card) return
    const accountProperty = isEnterprise(user) ? CustomerType.enterprise : CustomerType.person
    const change = () => Api.Pay.accountmodify({...loaded.data?.account, ...card, accountProperty})
    await saveAndLeave(change, '提交中...', '修改成功')
  }

  return (
    <DetailScreen
      title="修改银行卡"
      backdrop={<BankBackdrop />}
      of={loaded}
      actions={({form}) => [{text: '确定', run: () => save(form)}]}>
      {({form}) => <Fields form={form} fields={managedFields(user, BankSms.change)} />}
    </DetailScreen>
  )
}

const bindingFields = (user: UserInfo | null): Table<CardValues> => [
  ...cardRows(user, '身份证号'),
  phoneRow('请输入在银行预留的手机号码'),
  smsCodeField('verifyCode', {checks: beforeSms, send: card => askForCode(BankSms.cardBinding, card)}),
]

export function AddBankCard() {
  const user = useUser()
  const form = useForm(blankCard)
  const hasForm = isEnterprise(user) || isPerson(user)

  async function save() {
    const screen = topScreen()
    const card = hasForm && checked(form, bindingChecks)
    const texts = {loading: isPerson(user) ? '添加银行卡...' : '提交中...', done: '添加完成'}
    if (card && (await accepted(() => Api.Pay.bankBindAdd(bindingOf(card, user)), texts))) screen.leave()
  }

  return (
    <BankPage title="添加银行卡" scroll actions={[{text: '确定', run: save}]}>
      {hasForm && <Fields form={form} fields={bindingFields(user)} />}
    </BankPage>
  )
}
