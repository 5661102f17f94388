import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import {use, useState} from 'react'
import {StyleSheet} from 'react-native'
import {run} from '@/Data/run'
import {Actions} from '@/Kit/Button'
import {confirm} from '@/Kit/dialogs'
import {Card, Column, Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {ObjectionKind} from '@/Service/records/contract'
import type {SettInsTicket, TicketBill} from '@/Service/records/invoice'
import {InvoiceStatus} from '@/Service/records/invoice'
import {to} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {isYes} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {withUnit} from '@/Utils/words'
import type {TabProps} from '../tabProps'
import {Go} from './Go'
import {checkQuestion, invoiceFace} from './invoiceRules'

/** One invoice. */
export function TicketItem({side, contract, reload, invoice}: TabProps & {invoice: SettInsTicket}) {
  const [detailed, setDetailed] = useState(false)
  const {insTicketId} = invoice
  const face = invoiceFace(side, invoice, useCan())
  const go = use(Go)
  const Chevron = detailed ? ChevronUp : ChevronDown

  // The question is gone before the send: were the answer lost, it would ask for money that may have been paid.
  // The last checked invoice ends the contract, so all of it is read again.
  async function accept() {
    const check = {insTicketId, ticketStatus: `${InvoiceStatus.checked}`} as const
    const question = {title: '确认验票', message: checkQuestion(invoice, contract), ok: '验票通过'}
    if (!(await confirm(question))) return
    if (!failed(await run(() => Api.Contract.editSettInsTicket(check)))) await reload()
  }

  const {conCode: conNo, settPlanNo} = contract
  const objectionForm = to('BuyContractObjection', {
    dissentType: `${ObjectionKind.invoice}`,
    dissentRelId: insTicketId,
    conNo,
    settPlanNo,
  })
  const objection = to(side === 'buy' ? 'BuyObjectionDetail' : 'SaleObjectionDetail', {id: invoice.disManId})

  return (
    <Card>
      <Row spread>
        <Text size="small" color="gray9">
          {invoice.gmtCreate}
        </Text>
        <Text size="regular" color="word" bold>
          {withUnit(yuan(invoice.ticketPrice, {unformatted: true}), '元')}
        </Text>
      </Row>
      <Row spread>
        {face.tag ? <Tag {...face.tag} /> : null}
        {go && isYes(contract.marketChangeStatus) && (
          <Tap aria-expanded={detailed} onPress={() => setDetailed(!detailed)} hitSlop={13} style={styles.link}>
            <Text size="note" color="gray6">
              开票明细
            </Text>
            <Chevron size={14} color={Colors.gray6} />
          </Tap>
        )}
      </Row>
      {detailed && <Bills bills={invoice.marketTickets ?? []} />}
      {go && (
        <Actions
          small
          actions={[
            {when: face.object, text: '提出异议', look: 'hollow', run: () => go(objectionForm)},
            {when: face.accept, text: '验票通过', run: accept},
            {when: face.seeObjection, text: '查看异议', run: () => go(objection)},
          ]}
        />
      )}
    </Card>
  )
}

const columnShares = [4.6, 2.8, 2.6]

function Bills({bills}: {bills: TicketBill[]}) {
  const lines = [
    ['提单编号', '提单金额', '提单日期'],
    ...bills.map(({billNo, billPrice, gmtCreate}) => [billNo, yuan(billPrice, {unformatted: true}), gmtCreate]),
  ]
  return (
    <Column style={styles.bills}>
      {lines.map((cells, line) => (
        <Row key={cells[0]} gap={4}>
          {cells.map((cell, column) => (
            <Text key={column} size="small" color={line === 0 ? 'gray9' : 'word'} style={{flex: columnShares[column]}}>
              {cell}
            </Text>
          ))}
        </Row>
      ))}
    </Column>
  )
}

const styles = StyleSheet.create({
  link: {marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: 2},
  bills: {padding: 10, borderRadius: 8, backgroundColor: Colors.ground},
})
