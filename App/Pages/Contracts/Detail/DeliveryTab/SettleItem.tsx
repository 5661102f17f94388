import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Plus from 'lucide-react-native/icons/plus'
import {use} from 'react'
import {StyleSheet, View} from 'react-native'
import {cancelBill} from '@/Components/Delivery/billChanges'
import {DayProgress} from '@/Components/Delivery/DayProgress'
import {Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {BillStatus} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import type {CalendarDay} from '@/Service/records/settlePlan'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {is, isYes} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {joined, phrase, withUnit} from '@/Utils/words'
import {mayAddBills} from '../../rights'
import {Go} from '../Go'
import {BillItem} from './BillItem'
import {editBill, toDay, toSellersDay} from './dayWays'

type Props = {
  side: Side
  contract: Contract
  day: CalendarDay
  unitName: string
  withCancelled: boolean
  /** A bill has been changed or cancelled. */
  onChanged: () => unknown
}

function AddBox({side, contract, day}: Pick<Props, 'side' | 'contract' | 'day'>) {
  const can = useCan()
  if (!use(Go)) return null
  if (side === 'sale') {
    return (
      <View style={styles.box}>
        <Text color="gray9">等待买方创建提单</Text>
      </View>
    )
  }
  if (!mayAddBills(can)) return null
  return (
    <Tap onPress={() => toDay(contract, day.amountDate)} style={[styles.box, styles.add]}>
      <Plus size={20} color={Colors.mainTone} />
      <Text color="mainTone" bold>
        添加提单
      </Text>
    </Tap>
  )
}

/** One delivery day on the time line, with its bills of lading. */
export function SettleItem({side, contract, day, unitName, withCancelled, onChanged}: Props) {
  const {amountDate, todayFlag} = day
  const bills = (day.billCalendars ?? []).filter(bill => withCancelled || !is(bill.billType, BillStatus.cancelled))
  const heading = (
    <Column gap={2} fill>
      <Text size="large" color={todayFlag ? 'mainTone' : 'word'} bold>
        {todayFlag ? '今日' : phrase(day.amountMonthSmall, '-', day.amountDay)}
      </Text>
      <Text size="note" color="gray6">
        {joined(
          ',',
          phrase('本日计划交收量', withUnit(day.planCount, unitName)),
          phrase('计划交收额', yuan(day.planPrice)),
        )}
      </Text>
    </Column>
  )
  return (
    <Row role="group" aria-label={phrase(amountDate, '交收')} align="stretch">
      <Column gap={4} align="center">
        <View style={[styles.dot, todayFlag && styles.today]} />
        <View style={styles.line} />
      </Column>
      <Column fill gap={10}>
        {side === 'sale' ? (
          <Tap role="link" onPress={() => toSellersDay(contract, amountDate)} style={styles.heading}>
            {heading}
            <ChevronRight size={16} color={Colors.gray9} />
          </Tap>
        ) : (
          <View style={styles.heading}>{heading}</View>
        )}
        <DayProgress day={day} unitName={unitName} />
        {isYes(day.addButton) && <AddBox side={side} contract={contract} day={day} />}
        {bills.length > 0 && (
          <Column role="list" gap={10}>
            {bills.map(bill => (
              <View key={bill.billId} role="listitem">
                <BillItem
                  side={side}
                  contract={contract}
                  bill={bill}
                  unitName={unitName}
                  onEdit={async () => (await editBill(contract, amountDate, bill)) && onChanged()}
                  onCancel={async () => (await cancelBill(bill)) && onChanged()}
                />
              </View>
            ))}
          </Column>
        )}
      </Column>
    </Row>
  )
}

const styles = StyleSheet.create({
  dot: {width: 12, height: 12, marginTop: 5, borderRadius: 6, borderWidth: 2, borderColor: Colors.disabled},
  today: {borderWidth: 3.5, borderColor: Colors.mainTone},
  line: {flex: 1, width: 1, backgroundColor: Colors.outline},
  box: {
    ...Helpers.center,
    flexDirection: 'row',
    gap: 4,
    minHeight: Metrics.touch,
    borderRadius: 10,
    backgroundColor: Colors.ground,
  },
  heading: {flexDirection: 'row', alignItems: 'center'},
  add: {backgroundColor: Colors.paleBlue},
})
