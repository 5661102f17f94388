import type {LucideIcon} from 'lucide-react-native'
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right'
import CalendarClock from 'lucide-react-native/icons/calendar-clock'
import FileCheck from 'lucide-react-native/icons/file-check'
import FileX from 'lucide-react-native/icons/file-x'
import ReceiptText from 'lucide-react-native/icons/receipt-text'
import TriangleAlert from 'lucide-react-native/icons/triangle-alert'
import Truck from 'lucide-react-native/icons/truck'
import Wallet from 'lucide-react-native/icons/wallet'
import {use} from 'react'
import {StyleSheet, View} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {Button} from '@/Kit/Button'
import {Card, Column, Row} from '@/Kit/Layout'
import {Placeholder} from '@/Kit/Placeholder'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {lacksRight} from '@/Service/answer'
import {newestFirst, type Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {type Tone, tones} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Go} from './Go'
import {type PendingRow, pendingRows, type Subject} from './pendingRules'

export function PendingList({side, contract}: {side: Side; contract: Contract}) {
  const go = use(Go)
  const can = useCan()
  const {conCode} = contract
  const pending = useLoad({
    load: () => (side === 'buy' ? Api.Contract.getConPendingBuyer(conCode) : Api.Contract.getConPendingSeller(conCode)),
  })
  const funds = useLoad({
    load: () =>
      Api.Contract.findPayAccountInfoQuery({contractNo: conCode, party: 1}, newestFirst({page: 1, size: 100_000})),
    enabled: side === 'sale',
  })
  const rows = pendingRows(side, {contract, pending: pending.data, funds: funds.data, can})

  // Nothing would look like nothing to do.
  const isMissing = pending.failure && !lacksRight(pending.failure)
  if (rows.length === 0 && !isMissing) return null
  return (
    <Card rows role="list">
      {rows.map(({action, ...row}, index) => (
        // Rows arrive above those shown: a button under the finger must not become another row's.
        <Row
          key={`${row.title}${rows.length - index}`}
          role="listitem"
          gap={10}
          style={[styles.row, index > 0 && Helpers.lineAbove]}>
          <Matter {...row} />
          {action && go ? <Button small look="hollow" text={action.text} onPress={() => go(action.to)} /> : null}
        </Row>
      ))}
      {isMissing && <Placeholder of={pending} />}
    </Card>
  )
}

const emblems: Record<Subject, [LucideIcon, Tone]> = {
  contract: [FileCheck, 'blue'],
  delivery: [Truck, 'blue'],
  money: [Wallet, 'orange'],
  delay: [CalendarClock, 'orange'],
  objection: [TriangleAlert, 'red'],
  invoice: [ReceiptText, 'green'],
  end: [FileX, 'gray'],
  transfer: [ArrowLeftRight, 'blue'],
}

function Matter({subject, title, note, voucher, stamp}: PendingRow) {
  const [Icon, tone] = emblems[subject]
  const {color, backgroundColor} = tones[tone]
  const ink = tones[stamp === '成功' ? 'green' : 'red'].color
  return (
    <>
      <View style={[Helpers.center, styles.emblem, {backgroundColor}]}>
        <Icon size={20} color={color} />
      </View>
      <Column gap={3} fill>
        <Text color="word" bold>
          {title}
        </Text>
        <Row wrap>
          <Text size="small" color="gray9">
            {note}
          </Text>
          {voucher ? (
            <Tap onPress={() => navigator.navigate('CertificateImages', {imgurl: voucher})} hitSlop={14}>
              <Text size="small" color="mainTone">
                查看凭证
              </Text>
            </Tap>
          ) : null}
        </Row>
      </Column>
      {stamp ? (
        <Text bold style={[styles.stamp, {color: ink, borderColor: ink}]}>
          {stamp}
        </Text>
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  row: {paddingVertical: 12},
  emblem: {width: 40, height: 40, borderRadius: 12},
  stamp: {paddingHorizontal: 8, borderWidth: 2, borderRadius: 4, opacity: 0.7, transform: [{rotate: '-14deg'}]},
})
