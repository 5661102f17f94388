/*
 * Collects the details of an invoice for a premium order and sends them, either as a first request
 * or as the repeat of a failed one. The params decide which of the two it is and supply the price
 * and the order number. The form starts from the kind of account and any failed ticket, and its
 * fields appear or hide according to the invoice's kind. Entries are tidied as the member leaves
 * them, then checked together on submitting. An accepted request leads back to the order records.
 */
import {isDefault} from '@/Components/Address/addressRules'
import {chooseUsualAddress} from '@/Components/Address/chooseUsualAddress'
import {loadUsualAddresses} from '@/Components/Address/usualAddresses'
import {pickRegion} from '@/Components/Region/pickRegion'
import {accepted} from '@/Data/run'
import {checked, useForm} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {noteCorrection} from '@/Kit/corrections'
import {Fields, group, section, type Table} from '@/Kit/Fields'
import {pickField, radioField, shownField, type TextOptions, textField} from '@/Kit/fieldKinds'
import {Label} from '@/Kit/Label'
import {Card} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {UsualAddress} from '@/Service/records/address'
import {InvoiceKind} from '@/Service/records/premium'
import {isEnterprise} from '@/Service/records/standing'
import {Config} from '@/State/Config'
import {showToast} from '@/State/feedback'
import {navigator, to, useParams} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import type {Numeric} from '@/Utils/decimal'
import {formatNum} from '@/Utils/format'
import {shown} from '@/Utils/words'
import {
  afterLeaving,
  type Invoice,
  invoiceChecks,
  invoiceFor,
  invoiceItem,
  isForCompany,
  isSpecial,
  type TypedEntry,
  ticketRequest,
} from './invoiceRules'

/**
 * Builds a required text field with the tidying on leaving it. The options are spread last, so a
 * field can replace the placeholder or even the handler.
 */
const typed = (entry: TypedEntry, label: string, options?: TextOptions<Invoice>) =>
  textField<Invoice>(entry, label, {
    required: true,
    placeholder: '请输入',
    onBlur(form) {
      // The tidied text is written back whether or not there is a toast, so a silent correction
      // also reaches the form.
      const {text, toast} = afterLeaving(entry, form.get()[entry])
      form.set({[entry]: text})
      if (!toast) return
      showToast(toast)
      noteCorrection(toast)
    },
    ...options,
  })

/**
 * Resolves to the entries to change, or to undefined when the member backs out, which leaves the
 * address alone. The list may still be undefined if it has not loaded.
 */
async function pickMailingAddress(addresses?: UsualAddress[]): Promise<Partial<Invoice> | undefined> {
  const address = await chooseUsualAddress(addresses)
  // For an address of the member's own only the region is picked here. The detailed address is
  // emptied, and with usual unset its field is unlocked for typing.
  if (address === 'custom') {
    const region = await pickRegion()
    return region && {region: region.text, detailAddr: '', usual: undefined}
  }
  if (!address) return undefined
  // Setting usual locks the detailed address, since it now belongs to a stored one. Only "default"
  // earns the tag beside the region.
  return {
    region: shown(address.usualRegion),
    detailAddr: shown(address.detailAddr),
    usual: isDefault(address) ? 'default' : 'other',
  }
}

const kinds = [
  {label: '普票', value: InvoiceKind.ordinary},
  {label: '专票', value: InvoiceKind.special},
]

/**
 * The choice between an ordinary and a special invoice is offered to companies only, as is the
 * taxpayer number. The registered address, bank and account number are one group, shown for a
 * special invoice alone.
 */
const fieldsOf = (price: Numeric, addresses?: UsualAddress[]): Table<Invoice> => [
  shownField('开票内容', invoiceItem),
  shownField('收款单位', Config.operatorName),
  shownField('开票金额', `${formatNum(price)}元`),
  section('', [
    shownField('认证类型', invoice => (isForCompany(invoice) ? '企业' : '个人'), {required: true}),
    radioField('invoiceTitleType', '', kinds, {when: isForCompany}),
    typed('companyName', '发票抬头'),
    typed('taxpayerIdentificationNumber', '纳税人识别号', {when: isForCompany}),
    typed('registeredTel', '联系电话', {inputMode: 'tel'}),
    group([typed('registeredAddr', '公司地址'), typed('bankName', '开户行'), typed('accountNumber', '开户行帐号')], {
      when: isSpecial,
    }),
  ]),
  pickField('收票地址', {
    required: true,
    // Shows the region only; the rest of the address has its own field below.
    text: ({region}) => region,
    tag: ({usual}) => (usual === 'default' ? '默认' : undefined),
    pick: () => pickMailingAddress(addresses),
  }),
  typed('detailAddr', '详细地址', {placeholder: '请输入详细地址', maxLength: 50, locked: ({usual}) => Boolean(usual)}),
]

export function NewRecord() {
  // The order number falls back to an empty string, so the request below always gets a string.
  const {isNew, failed, price, noid = ''} = useParams<'NewRecord'>()
  const form = useForm(invoiceFor(isEnterprise(getUserInfo()), failed))
  // Loads beside the form, which can be filled in meanwhile; until the answer arrives the picker
  // is given no addresses.
  const addresses = useLoad({load: loadUsualAddresses, quiet: true})

  async function submit() {
    // Gives nothing when a check fails, and then no request is sent.
    const invoice = checked(form, invoiceChecks)
    if (!invoice) return
    // Both calls take the same body, so a repeat differs from a first request only in where it
    // goes. The failed ticket itself matters just for the starting entries.
    const send = isNew ? Api.PremiumUser.createTicketForkPremiumOrder : Api.PremiumUser.resetTicketForkPremiumOrder
    const body = ticketRequest(invoice, noid, price)
    // The toast and the return to the records belong to an accepted request; after a refusal the
    // form stays open with its entries.
    await accepted(() => send(body), {done: '提交成功', leaveFor: to('DetailsRecord')})
  }

  return (
    <Page
      title="申请开票"
      scroll
      actions={[
        {text: '取消', look: 'plain', run: navigator.goBack},
        {text: '提交', run: submit},
      ]}>
      <Fields form={form} fields={fieldsOf(price, addresses.data?.content)} />
      <Card gap={4}>
        <Label text="温馨提示" size="medium" required />
        <Text size="small" color="gray6">
          本公司统一为线下开票，开票信息一经提交不可修改，请正确填写开票信息，否则将影响开票进度；更多开票详情请咨询客服
          {Config.phone.replace(/\D/g, '')}。
        </Text>
      </Card>
    </Page>
  )
}
