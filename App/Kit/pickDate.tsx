import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import ChevronsLeft from 'lucide-react-native/icons/chevrons-left'
import ChevronsRight from 'lucide-react-native/icons/chevrons-right'
import {useState} from 'react'
import {Keyboard, StyleSheet, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {IconButton} from './Button'
import {dayOf, keptWithin, monthGrid, shiftMonth} from './calendar'
import {SheetBody} from './dialogs'
import {Row} from './Layout'
import {type Close, sheet} from './popups'
import {Tap} from './Tap'
import {Text} from './Text'

/** A date, a day text or a time text; an empty one counts as not given. */
type Day = Date | string | null

/** Gives the local day as YYYY-MM-DD, or nothing when the user backs out. Opens on `value`, else on today. */
export function pickDate({
  title = '选择日期',
  value,
  min,
  max,
}: {
  title?: string
  value?: Day
  min?: Day
  max?: Day
} = {}) {
  const today = dayOf(new Date())
  const [first, last] = [dayOf(min || '1900-01-01'), dayOf(max || '9999-12-31')]
  const initial = keptWithin(value ? dayOf(value) : today, first, last)
  Keyboard.dismiss()
  return sheet<string>(close => <DatePicker initial={initial} today={today} min={first} max={last} close={close} />, {
    title,
  })
}

type Props = {initial: string; today: string; min: string; max: string; close: Close<string>}

function DatePicker({initial, today, min, max, close}: Props) {
  const [chosen, setChosen] = useState(initial)
  const [month, setMonth] = useState(initial.slice(0, 7))
  const offered = (day: string) => day >= min && day <= max
  const turn = (by: number) => () => setMonth(keptWithin(shiftMonth(month, by), min.slice(0, 7), max.slice(0, 7)))

  return (
    <SheetBody
      actions={[
        {text: '取消', look: 'plain', run: () => close()},
        {text: '确定', disabled: !offered(chosen), run: () => close(chosen)},
      ]}>
      <View>
        <Row gap={0}>
          <IconButton icon={ChevronsLeft} label="上一年" color="gray6" size={18} onPress={turn(-12)} />
          <IconButton icon={ChevronLeft} label="上个月" color="gray6" size={18} onPress={turn(-1)} />
          <Text fill size="large" color="word" align="center" bold>
            {`${month.slice(0, 4)}年${Number(month.slice(5))}月`}
          </Text>
          <IconButton icon={ChevronRight} label="下个月" color="gray6" size={18} onPress={turn(1)} />
          <IconButton icon={ChevronsRight} label="下一年" color="gray6" size={18} onPress={turn(12)} />
        </Row>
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
                aria-selected={day === chosen}
                disabled={!offered(day)}
                onPress={() => setChosen(day)}
                style={styles.place}>
                <View style={[styles.day, day === today && styles.today, day === chosen && styles.chosen]}>
                  <Text size="large" color={day === chosen ? 'white' : offered(day) ? 'word' : 'disabled'}>
                    {Number(day.slice(8))}
                  </Text>
                </View>
              </Tap>
            ) : (
              <View key={place} style={styles.place} />
            ),
          )}
        </Row>
      </View>
    </SheetBody>
  )
}

const styles = StyleSheet.create({
  weekdays: {height: 28},
  place: {width: '14.28%', height: Metrics.touch, ...Helpers.center},
  day: {width: 38, height: 38, borderRadius: 19, ...Helpers.center},
  today: {backgroundColor: Colors.paleBlue},
  chosen: {backgroundColor: Colors.mainTone},
})
