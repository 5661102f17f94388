/*
 * Lets the user choose a first and a last day in two boxes, each of which opens a date picker. The
 * owner holds both values: a pick is checked against the other end, then both ends are reported
 * together. Times are added to the picked day unless `bare` is set, and `dayOf` is applied before
 * days are compared or shown.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days'
import {StyleSheet, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {joined} from '@/Utils/words'
import {dayOf} from './calendar'
import {passes} from './Form'
import {Row} from './Layout'
import {pickDate} from './pickDate'
import {Tap} from './Tap'
import {Text} from './Text'

/** The first day at " 00:00:00" and the last at " 23:59:59"; each is empty while it is not chosen. */
export type Days = {from: string; to: string}

export type DayRules = {
  /** The earliest day of either box. */
  min?: string
  max?: string
  /** Gives the days without their times. */
  bare?: boolean
  placeholders?: readonly [from: string, to: string]
}

export function DayRange({
  from,
  to,
  onChange,
  min,
  max,
  bare,
  placeholders = ['开始日期', '结束日期'],
}: Days & DayRules & {onChange: (days: Days) => void}) {
  async function pickStart() {
    // Only `min` and `max` limit this picker, so a day after the chosen end is caught by the check
    // below.
    const day = await pickDate({title: placeholders[0], value: from, min, max})
    // No day leaves the range as it was. The days are compared as text, which needs year, month
    // and day in that order at fixed lengths. An empty `to` is skipped, as any day sorts after an
    // empty text.
    if (day && passes([[to && day > dayOf(to), '开始时间不得大于截止时间']]))
      onChange({from: bare ? day : `${day} 00:00:00`, to})
  }

  async function pickEnd() {
    // A chosen start takes the place of `min` as the earliest day.
    const day = await pickDate({title: placeholders[1], value: to, min: from || min, max})
    // The same day at both ends passes and covers that whole day, from 00:00:00 to 23:59:59.
    if (day && passes([[day < dayOf(from), '截止时间不得小于开始时间']]))
      onChange({from, to: bare ? day : `${day} 23:59:59`})
  }

  return (
    <Row>
      <DayBox time={from} placeholder={placeholders[0]} onPress={pickStart} />
      <View style={styles.dash} />
      <DayBox time={to} placeholder={placeholders[1]} onPress={pickEnd} />
    </Row>
  )
}

/**
 * The label joins the placeholder with the day, since the box itself shows only one of them.
 */
function DayBox({time, placeholder, onPress}: {time: string; placeholder: string; onPress: () => unknown}) {
  return (
    <Tap label={joined('', placeholder, dayOf(time))} onPress={onPress} style={styles.box}>
      <CalendarDays size={15} color={time ? Colors.mainTone : Colors.gray9} />
      <Text color={time ? 'word' : 'gray9'} lines={1}>
        {time ? dayOf(time) : placeholder}
      </Text>
    </Tap>
  )
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    height: Metrics.touch,
    gap: 6,
    flexDirection: 'row',
    borderRadius: 8,
    backgroundColor: Colors.ground,
    ...Helpers.center,
  },
  dash: {width: 8, height: 1, backgroundColor: Colors.gray9},
})
