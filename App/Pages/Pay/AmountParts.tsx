import Info from 'lucide-react-native/icons/info'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Footnote} from '@/Kit/Footnote'
import {Card, Divider} from '@/Kit/Layout'
import {Rows} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Amount} from '@/Service/records/funds'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {formatNum, yuan} from '@/Utils/format'
import type {Item, Terms} from './terms'

type Props = {item: Item; terms: Terms}

/** What stands below the sum: what it is made of, and what has been paid before. */
export function AmountParts({item, terms}: Props) {
  const {route, kind, params, info, bill} = item
  const goods = bill?.settlePaymentFirstDTO?.paymentAmount
  const fee = info.serviceFeeDetail
  const isMarketOrder = route === 'AllPay' && kind === 'order' && params.isMarket && !terms.typed
  // The page with tabs has a block of its own for this.
  const tellsPaid = route !== 'AllPay' && (terms.typed || terms.later || route === 'OffLinePay')
  return (
    <>
      {isMarketOrder ? (
        <>
          <Divider />
          <Rows
            rows={[
              {label: '保证金', value: yuan(info.bondDetail?.detailAmount)},
              {label: '合计', value: <Text bold>{yuan(terms.whole)}</Text>},
            ]}
          />
        </>
      ) : null}
      {Number(goods) > 0 && <Rows rows={[{label: '货款', value: yuan(goods)}]} />}
      {kind === 'bill' && Number(fee?.detailAmount) > 0 && (
        <Explained
          label="服务费"
          value={yuan(fee?.detailAmount)}
          explanation={fee?.serviceFeeDetailStr}
          figure={yuan(fee?.detailAmount)}
        />
      )}
      {tellsPaid && <PaidSoFar item={item} terms={terms} />}
    </>
  )
}

export function Penalty({amount}: {amount: Amount}) {
  return (
    <Card>
      <Explained
        label="违约金："
        value={yuan(amount, {unformatted: true})}
        explanation="计算公式：0.001*（逾期天数+延期天数）*（合同成交额-实际交收额）"
      />
    </Card>
  )
}

function PaidSoFar({item, terms}: Props) {
  const red = (amount?: Amount) => (
    <Text size="note" color="red">
      {formatNum(amount)}
    </Text>
  )
  return (
    <Text size="note" color="gray6">
      {item.kind === 'advance' ? '该合同已支付预付款' : <>您共需支付{red(terms.whole)}元， 已支付</>}
      {red(terms.alreadyPaid)}元
    </Text>
  )
}

type ExplainedProps = {label: string; value: string; explanation?: string; figure?: string}

/** A row whose tap opens and closes its explanation. */
function Explained({label, value, explanation, figure}: ExplainedProps) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <Tap aria-expanded={open} onPress={() => setOpen(!open)} style={styles.row}>
        <Text color="gray9">{label}</Text>
        <Info size={14} color={Colors.mainTone} />
        <Text color="word" align="right" fill>
          {value}
        </Text>
      </Tap>
      {open && <Footnote text={explanation} figure={figure} />}
    </>
  )
}

const styles = StyleSheet.create({
  row: {minHeight: Metrics.touch, marginVertical: -12, flexDirection: 'row', alignItems: 'center', gap: 4},
})
