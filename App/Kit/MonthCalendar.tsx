import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import ChevronsLeft from 'lucide-react-native/icons/chevrons-left'
import ChevronsRight from 'lucide-react-native/icons/chevrons-right'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {IconButton} from './Button'
import {keptWithin, monthGrid, shiftMonth} from './calendar'
import {Row} from './Layout'
import {Tap} from './Tap'
import {Text} from './Text'

type Props = {
  /** Its month is shown first. */
  opensOn: string
  today: string
  min: string
  max: string
  chosen: string[]
  /** The days between the first two chosen ones are tinted. */
  isRange?: boolean
  /** Any number of days can be chosen. */
  several?: boolean
  onTap: (day: string) => void
}

/** One month at a time, in which the days from `min` to `max` can be tapped. Days read YYYY-MM-DD. */
export function MonthCalendar({opensOn, today, min, max, chosen, isRange, several = isRange, onTap}: Props) {
  const [month, setMonth] = useState(opensOn.slice(0, 7))
  const [inYears, setInYears] = useState(false)
  const offered = (day: string) => day >= min && day <= max
  const [first = '', last = ''] = isRange ? chosen : []
  const isTinted = (day: string) => day === today || (day > first && day < last)
  const turn = (by: number) => () => setMonth(keptWithin(shiftMonth(month, by), min.slice(0, 7), max.slice(0, 7)))
  const year = Number(month.slice(0, 4))
  const leap = inYears ? 12 * yearsAtOnce : 12

  function toYear(other: number) {
    turn(12 * (other - year))()
    setInYears(false)
  }

  return (
    <View>
      <Row gap={0}>
        <IconButton
          icon={ChevronsLeft}
          label={inYears ? '更早' : '上一年'}
          color="gray6"
          size={18}
          onPress={turn(-leap)}
        />
        <IconButton icon={ChevronLeft} label="上个月" color="gray6" size={18} onPress={turn(-1)} />
        <Tap aria-expanded={inYears} onPress={() => setInYears(!inYears)} style={styles.title}>
          <Text size="large" color="mainTone" bold>
            {`${year}年${Number(month.slice(5))}月`}
          </Text>
        </Tap>
        <IconButton icon={ChevronRight} label="下个月" color="gray6" size={18} onPress={turn(1)} />
        <IconButton
          icon={ChevronsRight}
          label={inYears ? '更晚' : '下一年'}
          color="gray6"
          size={18}
          onPress={turn(leap)}
        />
      </Row>
      {inYears ? (
        <Years shown={year} min={min} max={max} onTap={toYear} />
      ) : (
        <>
          <Row gap={0} style={styles.weekdays}>
            {[...'日一二三四五六'].map(name => (
              <Text key={name} fill size="small" color="gray9" align="center">
                {name}
              </Text>
            ))}
          </Row>
          <Row gap={0} wrap>
            {monthGrid(month).map((day, place) =>
              day ? (
                <Tap
                  key={day}
                  label={day}
                  role={several ? 'checkbox' : 'radio'}
                  aria-checked={chosen.includes(day)}
                  disabled={!offered(day)}
                  onPress={() => onTap(day)}
                  style={styles.place}>
                  <View style={[styles.day, isTinted(day) && styles.tinted, chosen.includes(day) && styles.chosen]}>
                    <Text size="large" color={chosen.includes(day) ? 'white' : offered(day) ? 'word' : 'disabled'}>
                      {Number(day.slice(8))}
                    </Text>
                  </View>
                </Tap>
              ) : (
                <View key={place} style={styles.place} />
              ),
            )}
          </Row>
        </>
      )}
    </View>
  )
}

const yearsAtOnce = 24

type YearsProps = Pick<Props, 'min' | 'max'> & {shown: number; onTap: (year: number) => void}

/** In the place of the days after a tap on the month's name: a birthday lies decades back. */
function Years({shown, min, max, onTap}: YearsProps) {
  const first = shown - (shown % yearsAtOnce)
  return (
    <Row gap={0} wrap style={styles.years}>
      {Array.from({length: yearsAtOnce}, (_, place) => first + place).map(year => {
        const offered = year >= Number.parseInt(min, 10) && year <= Number.parseInt(max, 10)
        return (
          <Tap
            key={year}
            role="radio"
            aria-checked={year === shown}
            disabled={!offered}
            onPress={() => onTap(year)}
            style={[styles.place, styles.quarter]}>
            <View style={[styles.day, styles.year, year === shown && styles.chosen]}>
              <Text size="large" color={year === shown ? 'white' : offered ? 'word' : 'disabled'}>
                {year}
              </Text>
            </View>
          </Tap>
        )
      })}
    </Row>
  )
}

const styles = StyleSheet.create({
  title: {flex: 1, height: Metrics.touch, ...Helpers.center},
  years: {paddingVertical: 14},
  quarter: {width: '25%'},
  year: {width: 64},
  weekdays: {height: 28},
  place: {width: '14.28%', height: Metrics.touch, ...Helpers.center},
  day: {width: 38, height: 38, borderRadius: 19, ...Helpers.center},
  tinted: {backgroundColor: Colors.paleBlue},
  chosen: {backgroundColor: Colors.mainTone},
})
