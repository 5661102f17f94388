import {useState} from 'react'
import {Agreements} from '@/Components/Bank/Agreements'
import {BankPage} from '@/Components/Bank/BankPage'
import {refreshUser} from '@/Data/refreshMember'
import {accepted, run} from '@/Data/run'
import {checked, useForm, useLoadedForm} from '@/Data/useForm'
import {Fields} from '@/Kit/Fields'
import {Placeholder} from '@/Kit/Placeholder'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {CzcbAccDetail} from '@/Service/records/bankAccount'
import {hasChouzhouAccount} from '@/Service/records/standing'
import {Config} from '@/State/Config'
import {topScreen} from '@/State/navigator'
import {getUserInfo, useCan, useUser} from '@/State/signedIn'
import {loadChouzhouAccount} from '../loadChouzhouAccount'
import {maySubmitAccount} from '../rights'
import {customerFor} from './customers'
import {isOpen, needsAgreement} from './openingRules'
import {showFinancingGuide} from './showFinancingGuide'

const agreements = [
  {title: '浙江稠州商业银行用户支付服务协议', file: 'user-payment-service-agreement'},
  {title: '浙江稠州商业银行用户支付服务隐私政策', file: 'czbank-payment-privacy-policy'},
].map(agreement => ({...agreement, text: `《${agreement.title}》`}))

async function loadLabelled() {
  const account = await loadChouzhouAccount()
  return failed(account) ? account : (customerFor(getUserInfo())?.labelled(account) ?? account)
}

/** By a request whose answer was lost, or on another phone. */
async function isOpenAfterAll() {
  const user = await run(refreshUser)
  return !failed(user) && hasChouzhouAccount(user)
}

/** Opens the member's account at 稠州银行, and changes its data once it is open. */
export function BankAccount() {
  const [user, can] = [useUser(), useCan()]
  const customer = customerFor(user)
  const loaded = useLoadedForm({load: loadLabelled})
  const meanwhile = useForm<CzcbAccDetail>({
    accountProperty: customer?.accountProperty,
    verifyCode: Config.defaultVerifyCode,
  })
  const [agreed, setAgreed] = useState(false)
  // Each change starts the rows anew, and with them the count-down of the code.
  const [changes, setChanges] = useState(0)
  const record = loaded.data?.get() ?? {}

  async function submit() {
    if (!customer || !loaded.data) return
    const values = checked(loaded.data, now => [
      ...customer.checks(now),
      [needsAgreement(now) && !agreed, '请先阅读开户相关协议并同意'],
    ])
    if (!values) return
    if (isOpen(values)) return change({...values, accountProperty: customer.accountProperty})
    const screen = topScreen()
    if (!(await customer.open(values)) && !(await isOpenAfterAll())) return
    screen.leave()
    const under = topScreen()
    if (!failed(await refreshUser()) && under.isShown()) showFinancingGuide()
  }

  async function change(values: CzcbAccDetail) {
    if (!(await accepted(() => Api.Pay.accountmodify(values), {loading: '提交中...', done: '修改成功'}))) return
    if (await loaded.reload()) setChanges(changes + 1)
  }

  return (
    <BankPage
      title={isOpen(record) ? '基本信息' : '开户申请'}
      scroll
      actions={[{text: '提交申请', when: loaded.data && maySubmitAccount(user, isOpen(record), can), run: submit}]}>
      {loaded.failure && !loaded.data ? (
        <Placeholder of={loaded} />
      ) : (
        customer && <Fields key={changes} form={loaded.data ?? meanwhile} fields={customer.fields} />
      )}
      {customer && needsAgreement(record) && (
        <Agreements agreements={agreements} agreed={agreed} onChange={setAgreed} />
      )}
    </BankPage>
  )
}
