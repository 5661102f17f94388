// The seller's two ways to issue an invoice: by an amount or, where the price floats, by finished bills.

import {useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {hasData, resultTrue, run} from '@/Data/run'
import {type Form, useValue} from '@/Data/useForm'
import {Button} from '@/Kit/Button'
import {Tick} from '@/Kit/CheckBox'
import {Column, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {NoticeBar} from '@/Kit/NoticeBar'
import {sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {endsQuestion, failed} from '@/Service/answer'
import type {TicketBill} from '@/Service/records/invoice'
import {showToast} from '@/State/feedback'
import {Helpers} from '@/Theme/Helpers'
import {sumMoney, toFen} from '@/Utils/decimal'
import {formatNums} from '@/Utils/format'
import {MoneyField} from './MoneyField'

/** The amount typed. The screen holds it, so that it outlasts a change of tab. */
export const noInvoice = {ticketPrice: ''}

type Props = {conNo: string; most: number; draft: Form<typeof noInvoice>; onIssued: () => Promise<unknown>}

export function InvoiceByAmount({conNo, most, draft, onIssued}: Props) {
  const ticketPrice = useValue(draft, entries => entries.ticketPrice)
  const [refused, setRefused] = useState(false)

  function type(text: string) {
    draft.set({ticketPrice: text})
    setRefused(false)
  }

  /** An invoice issued meanwhile, as on another phone, may be this one. */
  async function send() {
    const now = await Api.Contract.getSettInsTicket({conNo})
    if (failed(now)) return now
    if (toFen(now.maxTicketPrice) === toFen(most)) return Api.Contract.saveSettInsTicket({conNo, ticketPrice})
    showToast('开票信息已更新，请核对后再开票')
  }

  async function issue() {
    if (!Number(ticketPrice)) return showToast('请输入本次开票金额')
    if (toFen(ticketPrice) > toFen(most)) {
      setRefused(true)
      return showToast(`最大可开票金额${most}元`)
    }
    if (failed(await run(send, {ok: hasData}))) return
    showToast('开票成功')
    type('')
    await onIssued()
  }

  return (
    <>
      <MoneyField placeholder="请输入本次开票金额" value={ticketPrice} onChange={type} />
      <Button text="开票" onPress={issue} />
      {refused && (
        <Text size="small" color="red" align="center">
          开票金额不可大于待开票金额
        </Text>
      )}
    </>
  )
}

export function InvoiceByBills({conNo, onIssued}: Pick<Props, 'conNo' | 'onIssued'>) {
  async function chooseBills() {
    const bills = await run(() => Api.Contract.getWaitInsTickets({conNo}))
    if (failed(bills)) return
    if (bills.length === 0) {
      showToast('暂无可开票的提单')
      return onIssued()
    }
    const issued = await sheet<true>(close => <BillAggregate conNo={conNo} bills={bills} done={() => close(true)} />, {
      title: '开票列表',
    })
    if (issued) await onIssued()
  }

  return <Button text="去开票" onPress={chooseBills} />
}

function BillAggregate({conNo, bills, done}: {conNo: string; bills: TicketBill[]; done: () => void}) {
  const [chosen, setChosen] = useState<TicketBill[]>([])
  const ticketPrice = formatNums(sumMoney(chosen.map(bill => bill.billPrice)))

  const toggle = (bill: TicketBill) =>
    setChosen(chosen.includes(bill) ? chosen.filter(other => other !== bill) : [...chosen, bill])

  async function issue() {
    if (chosen.length === 0) return
    const billIds = chosen.map(bill => String(bill.billId))
    const send = () => Api.Contract.saveSettInsTicket({conNo, ticketPrice, billIds})
    const answer = await run(send, {ok: resultTrue, done: '开票成功'})
    if (endsQuestion(answer)) done()
  }

  return (
    <>
      <ScrollView style={styles.list} contentContainerStyle={styles.inset}>
        <NoticeBar tone="blue" text="以下为已完成且可以开票的提单" />
        {bills.map(bill => (
          <Tap
            key={bill.billId}
            role="checkbox"
            aria-checked={chosen.includes(bill)}
            onPress={() => toggle(bill)}
            style={[styles.bill, Helpers.lineBelow]}>
            <Tick checked={chosen.includes(bill)} />
            <Column gap={2} fill>
              <Text size="small" color="gray9">
                {bill.gmtCreate}
              </Text>
              <Text color="word">{bill.billNo}</Text>
            </Column>
            <Money amount={formatNums(bill.billPrice)} unformatted size="large" color="word" />
          </Tap>
        ))}
      </ScrollView>
      <Row style={[styles.inset, styles.bar, Helpers.lineAbove]}>
        <Column gap={0} fill>
          <Money amount={ticketPrice} unformatted />
          <Text size="small" color="gray9">
            合计开票金额
          </Text>
        </Column>
        <Button text="确认开票" onPress={issue} style={styles.confirm} />
      </Row>
    </>
  )
}

const styles = StyleSheet.create({
  list: {height: 360},
  inset: {paddingHorizontal: 16},
  bill: {paddingVertical: 14, flexDirection: 'row', alignItems: 'center', gap: 12},
  bar: {paddingVertical: 10},
  confirm: {width: 140},
})
