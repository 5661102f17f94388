import ArrowUpDown from 'lucide-react-native/icons/arrow-up-down'
import {useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {CheckBox} from '@/Kit/CheckBox'
import {Card, Row} from '@/Kit/Layout'
import {Placeholder} from '@/Kit/Placeholder'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {CalendarDay} from '@/Service/records/settlePlan'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {phrase, withUnit} from '@/Utils/words'
import {type DayChoice, daysShown} from './dayChoice'

function DayRow({day, unitName}: {day: CalendarDay; unitName: string}) {
  const hasBills = Boolean(day.billCalendars?.length)
  return (
    <Card gap={4} style={{backgroundColor: hasBills ? Colors.paleBlue : Colors.ground}}>
      <Row spread>
        <Text size="large" color="word" bold>
          {day.amountDate}
        </Text>
        {!hasBills && <Text color="mainTone">待创建</Text>}
      </Row>
      <Row spread>
        <Text size="note" color="gray6">
          {phrase('计划交收', withUnit(day.planCount, unitName))}
        </Text>
        <Text size="note" color="gray6">
          {phrase('实际交收', withUnit(day.dayRealCount, unitName))}
        </Text>
      </Row>
    </Card>
  )
}

/**
 * The days of a contract's delivery plan at a glance, as the inside of a sheet titled "选择交收日期". No button opens it
 * at the moment.
 */
export function DeliveryBoxPop({conCode, unitName}: {conCode: string; unitName: string}) {
  const loaded = useLoad({load: () => Api.Contract.getRestSetBillCalendar({conNo: conCode})})
  const [choice, setChoice] = useState<DayChoice>({})
  const days = daysShown(loaded.data?.amountCalendars ?? [], choice)

  function hidePast(hide: boolean) {
    setChoice(hide ? {...choice, now: Date.now()} : {})
    if (!hide) loaded.reload()
  }

  return (
    <>
      <Row spread style={styles.bar}>
        <CheckBox title="隐藏过去的时间" checked={choice.now !== undefined} onChange={hidePast} />
        <Tap onPress={() => setChoice({...choice, reversed: !choice.reversed})} style={styles.order}>
          <Text size="note" color="gray6">
            时间顺序
          </Text>
          <ArrowUpDown size={14} color={Colors.gray6} />
        </Tap>
      </Row>
      <ScrollView contentContainerStyle={styles.days}>
        {days.length === 0 && <Placeholder of={loaded} empty="暂无列表" />}
        {days.map(day => (
          <DayRow key={day.amountId} day={day} unitName={unitName} />
        ))}
      </ScrollView>
    </>
  )
}

const styles = StyleSheet.create({
  bar: {paddingHorizontal: 16, backgroundColor: Colors.ground},
  order: {minHeight: Metrics.touch, flexDirection: 'row', alignItems: 'center', gap: 4},
  days: {padding: 16, gap: 10},
})
