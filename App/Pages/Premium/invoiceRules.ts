import {type FormCheck, filled} from '@/Data/useForm'
import {
  InvoiceHeader,
  InvoiceKind,
  IssueWay,
  type PremiumTicket,
  type TicketRequest,
  TicketStatus,
} from '@/Service/records/premium'
import {byCode, is} from '@/Utils/codes'
import type {Numeric} from '@/Utils/decimal'
import {formatNum} from '@/Utils/format'
import {isHomePhone, isPhone, memberName, taxpayer} from '@/Utils/validators'
import {joined} from '@/Utils/words'

export const invoiceItem = '渡鸥高级会员服务费'

const none = {
  companyName: '',
  taxpayerIdentificationNumber: '',
  registeredTel: '',
  registeredAddr: '',
  bankName: '',
  accountNumber: '',
  detailAddr: '',
}

export type TypedEntry = keyof typeof none

export type Invoice = typeof none & {
  invoiceTitle: number
  invoiceTitleType: number
  region: string
  /** The mailing address is one of the member's usual ones, or the default one among them. */
  usual?: 'other' | 'default'
}

const blankInvoice = (forCompany: boolean): Invoice => ({
  ...none,
  region: '',
  invoiceTitle: forCompany ? InvoiceHeader.company : InvoiceHeader.person,
  invoiceTitleType: InvoiceKind.ordinary,
})

/** A new one, or what was asked for in the one that `failed`. */
export function invoiceFor(forCompany: boolean, failed?: PremiumTicket): Invoice {
  const blank = blankInvoice(forCompany)
  if (!failed) return blank
  // The address went out in one piece, and goes out in one piece again.
  const {mailedAddr = ''} = failed
  const [, region = '', detailAddr = mailedAddr] = mailedAddr.match(/^((?:\S+ )*\S*?[区县旗市])(.+)$/) ?? []
  return {...filled(blank, failed), region, detailAddr}
}

export const isForCompany = ({invoiceTitle}: Invoice) => is(invoiceTitle, InvoiceHeader.company)
export const isSpecial = (invoice: Invoice) =>
  isForCompany(invoice) && is(invoice.invoiceTitleType, InvoiceKind.special)

const isPlain = (text: string) => !/[$&\\]/.test(text)
const special = '禁止输入特殊字符'

/** How each text is named in its toasts, what it must be, and what is said when it is not. */
const formats: Record<TypedEntry, [name: string, fits: (text: string) => boolean, fault: string]> = {
  companyName: ['发票抬头', memberName, special],
  taxpayerIdentificationNumber: ['纳税人识别号', taxpayer, '输入有误'],
  registeredTel: ['联系电话', text => isPhone(text) || isHomePhone(text), '输入有误'],
  registeredAddr: ['公司地址', isPlain, special],
  bankName: ['开户行', isPlain, special],
  accountNumber: ['开户行卡号', text => /^[A-Za-z0-9\u4e00-\u9fa5]+$/.test(text), special],
  detailAddr: ['详细地址', isPlain, special],
}

/** What a field holds after it has been left: no white space, and nothing if it does not fit. */
export function afterLeaving(entry: TypedEntry, typed: string): {text: string; toast?: string} {
  const text = typed.replace(/\s/g, '')
  const [name, fits, fault] = formats[entry]
  return !text || entry === 'detailAddr' || fits(text) ? {text} : {text: '', toast: name + fault}
}

export function invoiceChecks(invoice: Invoice): FormCheck<Invoice>[] {
  function checksOf(entry: TypedEntry, needed = true, formatCounts = needed): FormCheck<Invoice>[] {
    const [name, fits, fault] = formats[entry]
    return [
      [needed && !invoice[entry], `${name}不得为空`],
      [formatCounts && !fits(invoice[entry]), name + fault, isForCompany(invoice) ? undefined : {[entry]: ''}],
    ]
  }
  const isVat = isSpecial(invoice)
  return [
    ...checksOf('companyName'),
    ...checksOf('registeredTel'),
    ...checksOf('taxpayerIdentificationNumber', isForCompany(invoice)),
    ...checksOf('registeredAddr', isVat),
    ...checksOf('bankName', isVat),
    ...checksOf('accountNumber', isVat),
    [!invoice.region, '收票地址不得为空'],
    ...checksOf('detailAddr', true, isVat),
  ]
}

/** What hidden rows hold is sent too. */
export const ticketRequest = (
  {region, detailAddr, usual, ...entries}: Invoice,
  premiumOrderCode: string,
  invoiceAmount: Numeric,
): TicketRequest => ({
  ...entries,
  premiumOrderCode,
  invoiceAmount,
  invoiceItem,
  mailedAddr: region + detailAddr,
  receptionEmail: '',
  ticketMakeOutWay: IssueWay.offline,
})

const statusTexts = {
  [TicketStatus.notRequested]: '未申请',
  [TicketStatus.issuing]: '开票中',
  [TicketStatus.failed]: '开票失败',
  [TicketStatus.posted]: '已邮寄',
  [TicketStatus.received]: '已收发票',
}

export const ticketRows = (ticket: PremiumTicket) => [
  {label: '开票金额', value: `${formatNum(ticket.invoiceAmount)}元`},
  {
    label: '发票方式',
    value: byCode(ticket.ticketMakeOutWay, {[IssueWay.offline]: '线下开票', [IssueWay.online]: '线上开票'}),
  },
  {label: '开票状态', value: byCode(ticket.ticketStatus, statusTexts)},
  {label: '快递信息', value: joined(' ', ticket.courierCompanyName, ticket.courierNo)},
  {label: '开票时间', value: ticket.gmtMakeOut},
]
