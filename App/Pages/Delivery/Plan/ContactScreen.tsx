import {loadContract} from '@/Components/Contract/loadContract'
import {accepted} from '@/Data/run'
import {createForm} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields} from '@/Kit/Fields'
import {passes} from '@/Kit/Form'
import {Page} from '@/Kit/Page'
import {Section} from '@/Kit/Rows'
import {Api} from '@/Service/Api'
import {allOf, failed} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import {Direction} from '@/Service/records/common'
import {ContractStatus} from '@/Service/records/contract'
import type {PlanContacts} from '@/Service/records/settlePlan'
import {ContactSends} from '@/Service/records/settlePlan'
import {useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {maySendContact} from '../rights'
import {contactFields, contactTitles} from './contactFields'
import {formatChecks, personOnPlan} from './contactRules'
import {loadContacts} from './loads'
import {sendChange} from './sends'

export const BuyContractContacts = () => <ContactScreen side="buy" />
export const SaleContractContacts = () => <ContactScreen side="sale" />

function ContactScreen({side}: {side: Side}) {
  const params = useParams<'SaleContractContacts'>()
  const {conId, conCode, quantities = {}} = params
  const withPlanChange = side === 'sale' && is(params.status, ContactSends.withPlanChange)
  const started = Boolean(params.contractStatus) && !is(params.contractStatus, ContractStatus.toStart)
  const can = useCan()
  const loaded = useLoad({key: conCode, load, on: 'mount'})

  async function load() {
    const asked = conCode && (started || withPlanChange) ? Api.Contract.getRestSettlePlan({conNo: conCode}) : undefined
    const answers = await allOf([
      loadContacts(side, asked),
      asked,
      withPlanChange ? loadContract(side, conId) : undefined,
    ])
    if (failed(answers)) return answers
    const [contacts, plan, contract] = answers
    return {contacts, form: createForm(contacts.first), plan, contract}
  }

  if (!loaded.data) return <DetailScreen title="交收联系人" of={loaded} />
  const {contacts, form, plan, contract} = loaded.data

  async function send() {
    const contact = form.get()
    if (contract && plan)
      return sendChange({side, contract, query: {conNo: contract.conCode}, plan, contact}, quantities)
    if (!passes(formatChecks(contact))) return
    const {contactName, entContactId: defaultEntContactId, idNo, phone} = contact
    const change = {
      contactName,
      defaultEntContactId,
      directionType: Direction[side],
      idNo,
      phone,
      settId: plan?.settId,
    }
    const save = () => Api.Contract.editSettlePlanContactInfo(change)
    await accepted(save, {loading: '提交中...', done: '已发送交易方', leave: true})
  }

  const maySend = maySendContact(side, withPlanChange, can)
  return (
    <Page title="交收联系人" scroll actions={[{when: maySend && !contacts.locked, text: '发送交易方确认', run: send}]}>
      <Fields form={form} fields={contactFields(side, contacts)} />
      {plan?.perDTO && !withPlanChange && (
        <OtherContact side={side === 'buy' ? 'sale' : 'buy'} contacts={plan.perDTO} />
      )}
    </Page>
  )
}

function OtherContact({side, contacts}: {side: Side; contacts: PlanContacts}) {
  const {contactName, idNo, phone} = personOnPlan(side, contacts)
  const row = (label: string, value: string) => ({label, value: value || '未填写'})
  return (
    <Section
      title={contactTitles[side]}
      rows={[row('姓名', contactName), row('身份证号', idNo), row('手机号', phone)]}
    />
  )
}
