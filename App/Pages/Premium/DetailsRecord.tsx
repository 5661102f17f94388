/*
 * Lists the member's premium orders, newest first, under a header that tells how long the
 * membership runs. The header and the list load separately, so neither waits for the other. Each
 * order offers one action: to request its invoice, or to look at the one already requested. From
 * those details a failed invoice can be requested again, which opens the same form as a first
 * request but hands it the failed ticket.
 */
import {StyleSheet} from 'react-native'
import {validUntil} from '@/Components/Premium/validUntil'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {Actions} from '@/Kit/Button'
import {SheetBody} from '@/Kit/dialogs'
import {Gradient} from '@/Kit/Gradient'
import {Card, Divider, Row} from '@/Kit/Layout'
import {ListScreen} from '@/Kit/ListScreen'
import {Money} from '@/Kit/Money'
import {sheet} from '@/Kit/popups'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {newestFirst} from '@/Service/records/common'
import {PremiumInvoice, type PremiumOrder, PremiumPayStatus, TicketStatus} from '@/Service/records/premium'
import {navigator, topScreen} from '@/State/navigator'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {ticketRows} from './invoiceRules'
import {Holder, night} from './parts'
import {termOf} from './purchaseRules'

export function DetailsRecord() {
  // The header is drawn before this answer arrives, so validUntil must cope with missing data.
  const record = useLoad({load: () => Api.PremiumUser.queryMemberRecord({}), quiet: true})
  const list = usePagedList({load: at => Api.PremiumUser.queryOrderList({}, newestFirst(at))})
  const header = (
    <Card style={styles.header}>
      <Gradient {...night} />
      <Row>
        <Holder />
      </Row>
      <Text size="note" color="paleGold">
        {validUntil(record.data)}
      </Text>
    </Card>
  )
  // Up to ten rows the end of the list goes unmarked.
  return (
    <ListScreen
      title="订单记录"
      header={header}
      list={list}
      silentEnd={list.rows.length <= 10}
      card={order => <OrderCard order={order} />}
    />
  )
}

function OrderCard({order}: {order: PremiumOrder}) {
  // The new names are those of the invoice form's params, so they can be passed on in shorthand.
  const {premiumOrderCode: noid, memberPayPrice: price} = order
  // Only an order whose invoice is still to be requested opens the form; any other invoice status
  // leads to the details. There is always exactly one action.
  const action = is(order.invoiceStatus, PremiumInvoice.toRequest)
    ? {text: '申请开票', run: () => navigator.navigate('NewRecord', {price, noid, isNew: true})}
    : {text: '开票详情', run: () => showBillingDetails(noid)}
  return (
    <Card>
      <Row>
        <Text size="note" color="gray6" fill lines={1}>
          订单编号：{noid}
        </Text>
        {is(order.payStatus, PremiumPayStatus.paid) && (
          <Text size="note" color="green" bold>
            已支付
          </Text>
        )}
      </Row>
      <Divider />
      <Row spread>
        <Text size="large" color="word" bold lines={1}>
          {order.username}
        </Text>
        <Money amount={price} size="regular" />
      </Row>
      <Row spread>
        <Text size="small" color="gray9">
          {order.gmtCreate}
        </Text>
        <Text size="small" color="gray9">
          {termOf(order)}
        </Text>
      </Row>
      <Actions small actions={[action]} />
    </Card>
  )
}

/**
 * Fetches the ticket afresh on each press, so the sheet shows its present state and not that of
 * the loaded list.
 */
async function showBillingDetails(premiumOrderCode: string) {
  // Remembered before the request, because the member may have moved on by the time it is
  // answered.
  const screen = topScreen()
  const ticket = await Api.PremiumUser.getPremiumOrderAppledInvoiceByPremiumOrderCode({premiumOrderCode})
  // Without this the sheet could open over a screen it does not belong to. A failed answer ends
  // here as well.
  if (failed(ticket) || !screen.isShown()) return
  // Resolves to true only through "重新开票", which is offered for a failed ticket alone. Navigation
  // waits for that result, so the sheet has closed before the form opens.
  const again = await sheet<true>(
    close => (
      <SheetBody
        actions={[{text: '重新开票', when: is(ticket.ticketStatus, TicketStatus.failed), run: () => close(true)}]}>
        <Rows rows={ticketRows(ticket)} />
      </SheetBody>
    ),
    {title: '开票详情'},
  )
  // The price now comes from the ticket and not from the order. isNew false makes the form send a
  // reset, and the failed ticket gives it the earlier entries to start from.
  if (again) {
    navigator.navigate('NewRecord', {price: ticket.invoiceAmount, noid: premiumOrderCode, isNew: false, failed: ticket})
  }
}

const styles = StyleSheet.create({header: {margin: Metrics.gap, marginBottom: 0, padding: 18}})
