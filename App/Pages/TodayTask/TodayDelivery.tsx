import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {StyleSheet} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {Card, Column, Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {ProgressBar} from '@/Kit/ProgressBar'
import {Badge, Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {BillObjection} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import {Direction} from '@/Service/records/common'
import type {TodayBill, TodaySettItem} from '@/Service/records/today'
import {navigator} from '@/State/navigator'
import {permitted} from '@/State/permitted'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {joined, phrase, shown, withUnit} from '@/Utils/words'
import {DayList} from './DayList'
import {contractRoute, planTag} from './rules'

export function TodayDelivery({side}: {side: Side}) {
  const route = contractRoute(side, useCan())
  const deliveries = useLoad({
    key: side,
    load: () => Api.Auction.getAppletsTodaySettList({directionType: Direction[side]}),
  })
  return (
    <DayList
      loaded={deliveries}
      rows={deliveries.data ?? []}
      card={item => (
        <DeliveryCard
          item={item}
          onOpen={tab => permitted(route, () => navigator.navigate(route!, {conId: item.conId, tab}))}
        />
      )}
    />
  )
}

function DeliveryCard({item, onOpen}: {item: TodaySettItem; onOpen: (tab?: 'delivery') => unknown}) {
  const bills = item.billResDTOList ?? []
  const delivered = Number(item.currentCount) || 0
  const agreed = Number(item.contCount) || 0
  const unit = item.unitName ?? ''
  return (
    <Card>
      <Tap role="link" onPress={() => onOpen()} style={styles.head}>
        <Picture url={item.imgUrl} size={72} />
        <Column fill gap={5}>
          <Row gap={2}>
            <Text size="large" color="word" bold fill lines={1}>
              {item.goodsName}
            </Text>
            <Badge count={bills.length} />
            <ChevronRight size={16} color={Colors.gray9} />
          </Row>
          <Text size="small" color="gray9" lines={1}>{`合同编号:${shown(item.conNo)}`}</Text>
          <Tag {...planTag(item.confirmStatus)} />
        </Column>
      </Tap>
      <Row spread>
        <Text size="note" color="gray6">
          交收进度
        </Text>
        <Text size="note" color="gray9">
          <Text color="mainTone" bold>{`${delivered}/`}</Text>
          {` ${joined(' ', agreed, unit)}`}
        </Text>
      </Row>
      <ProgressBar percent={agreed && delivered / agreed} />
      {bills.length > 0 && (
        <Text role="heading" color="word" bold style={styles.billsTitle}>
          <Text color="red" bold>
            今日
          </Text>
          提单
        </Text>
      )}
      {bills.map((bill, index) => (
        <BillBlock key={index} bill={bill} unit={unit} onOpen={() => onOpen('delivery')} />
      ))}
    </Card>
  )
}

/** The record names no bill, so it leads to the contract's deliveries. */
function BillBlock({bill, unit, onOpen}: {bill: TodayBill; unit: string; onOpen: () => unknown}) {
  return (
    <Tap role="link" onPress={onOpen} style={styles.bill}>
      <Row gap={6}>
        <Text color="word" bold lines={1}>
          {bill.driverCar}
        </Text>
        {is(bill.billObjectionType, BillObjection.open) && <Tag text="验货异议" />}
        <Text size="note" color="amber" align="right" fill lines={1}>
          {bill.billTypeStr}
        </Text>
      </Row>
      <Text size="small" color="gray6">
        {joined(
          '，',
          phrase('计划交收', withUnit(bill.billPlanCount, unit)),
          phrase('实际交收', withUnit(bill.billCount ?? 0, unit)),
        )}
      </Text>
    </Tap>
  )
}

const styles = StyleSheet.create({
  head: {flexDirection: 'row', gap: Metrics.gap},
  billsTitle: {marginTop: 4},
  bill: {
    gap: 2,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: Colors.paleGold,
  },
})
