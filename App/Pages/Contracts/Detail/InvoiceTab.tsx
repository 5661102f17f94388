import type {LucideIcon} from 'lucide-react-native'
import Hourglass from 'lucide-react-native/icons/hourglass'
import ReceiptText from 'lucide-react-native/icons/receipt-text'
import {StyleSheet} from 'react-native'
import type {Form} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {Card, Row} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {Placeholder} from '@/Kit/Placeholder'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import {ContractStatus} from '@/Service/records/contract'
import {ReceiptKind} from '@/Service/records/dealTerms'
import {useCan} from '@/State/signedIn'
import {type Tone, tones} from '@/Theme/Colors'
import {is, isYes} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {mayIssueInvoices, maySeeInvoices} from '../rights'
import type {TabProps} from '../tabProps'
import {Figure} from './Figure'
import {InvoiceByAmount, InvoiceByBills, type noInvoice} from './Invoicing'
import {TicketItem} from './TicketItem'

export function InvoiceTab({draft, ...props}: TabProps & {draft: Form<typeof noInvoice>}) {
  const {side, contract} = props
  const conNo = contract.conCode
  const can = useCan()
  const started = !is(contract.status, ContractStatus.toStart)
  const loaded = useLoad({load: () => Api.Contract.getSettInsTicket({conNo}), enabled: started})
  const {data, reload} = loaded
  if (is(contract.receiptType, ReceiptKind.offline)) return <NotContent />

  const maySee = maySeeInvoices(side, can)
  const mayIssue = mayIssueInvoices(side, can)
  const invoices = (maySee && data?.ticketList) || []
  const Invoicing = isYes(contract.marketChangeStatus) ? InvoiceByBills : InvoiceByAmount
  return (
    <>
      {data && (
        <Card gap={12}>
          <Row gap={10} align="stretch">
            <Total label="已开票" amount={data.alrTicketPrice} icon={ReceiptText} tone="green" />
            <Total label="待开票" amount={data.maxTicketPrice} icon={Hourglass} tone="orange" />
          </Row>
          {mayIssue && isYes(data.enoughTicket) && (
            <Invoicing conNo={conNo} most={data.maxTicketPrice} draft={draft} onIssued={reload} />
          )}
        </Card>
      )}
      <TitleComp text="开票记录" />
      {invoices.map(invoice => (
        <TicketItem key={invoice.insTicketId} {...props} invoice={invoice} />
      ))}
      {invoices.length === 0 && <Placeholder of={loaded} empty={maySee ? '暂无内容' : '没有操作权限'} />}
    </>
  )
}

function Total({label, amount, icon: Icon, tone}: {label: string; amount?: number; icon: LucideIcon; tone: Tone}) {
  const {color, backgroundColor} = tones[tone]
  return (
    <Card fill style={{backgroundColor}}>
      <Icon size={20} color={color} style={styles.emblem} />
      <Figure label={label} value={yuan(amount || 0, {unformatted: true})} />
    </Card>
  )
}

const styles = StyleSheet.create({emblem: {position: 'absolute', top: 12, right: 12}})
