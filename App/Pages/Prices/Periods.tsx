/*
 * Draws one block for each price period: its days, its highest, lowest and average price and,
 * where `opens` is set, a switch that unfolds the days beneath. The opened period is the only
 * state and lives in the list, so opening one folds the one before it. Each unfolded day gets its
 * range and change from `RangeAndChange`. An empty list draws nothing, so an empty state is left
 * to the caller.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {PeriodPrice} from '@/Service/records/prices'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {joined, shown} from '@/Utils/words'
import {RangeAndChange} from './parts'

/** Where the rows `open`, one at a time lists its days. */
export function Periods({periods, opens}: {periods: PeriodPrice[]; opens: boolean}) {
  // Holds the record itself, not its index, and is compared by identity. It starts undefined,
  // which matches no period, and records that come as new objects after a reload match nothing
  // either, so the list is folded again.
  const [opened, setOpened] = useState<PeriodPrice>()
  return periods.map((period, index) => (
    <View key={index} role="listitem" style={Helpers.lineBelow}>
      <Column gap={4} style={styles.period}>
        <Row spread>
          <Text color="word" bold>
            {joined(' 至 ', period.startDay, period.endDay)}
          </Text>
          {opens && (
            <Toggle open={period === opened} onPress={() => setOpened(period === opened ? undefined : period)} />
          )}
        </Row>
        <Row spread wrap>
          {[
            `最高：${shown(period.hightPrice)}`,
            `最低：${shown(period.lowPrice)}`,
            `平均：${shown(period.averagePrice)}`,
          ].map(text => (
            <Text key={text} size="note" color="gray6">
              {text}
            </Text>
          ))}
        </Row>
      </Column>
      {period === opened &&
        period.dayList?.map((day, place) => (
          <Row key={place} style={styles.day}>
            <Text size="small" color="gray6" fill>
              {joined(' ', day.currentDay, day.currentWeek)}
            </Text>
            <RangeAndChange price={day} />
          </Row>
        ))}
    </View>
  ))
}

/**
 * Keeps no state of its own: the list says whether it is open, and a press is answered there.
 */
function Toggle({open, onPress}: {open: boolean; onPress: () => void}) {
  // `as const` keeps the colour name a literal, which can then serve both as the text's `color`
  // and as a key of `Colors` for the arrow.
  const [Arrow, color] = open ? ([ChevronUp, 'mainTone'] as const) : ([ChevronDown, 'gray9'] as const)
  return (
    <Tap onPress={onPress} aria-expanded={open} hitSlop={13} style={styles.toggle}>
      <Text size="note" color={color}>
        {open ? '收起' : '展开'}
      </Text>
      <Arrow size={14} color={Colors[color]} />
    </Tap>
  )
}

const styles = StyleSheet.create({
  period: {padding: Metrics.padding},
  day: {paddingVertical: 8, paddingHorizontal: Metrics.padding, backgroundColor: '#F9FAFC'},
  toggle: {flexDirection: 'row', alignItems: 'center'},
})
