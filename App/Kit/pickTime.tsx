import {type ComponentRef, useRef, useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {timestamp2hm, twoDigits} from '@/Utils/dates'
import {Actions} from './Button'
import {Column, Row} from './Layout'
import {type Close, sheet} from './popups'
import {Tap} from './Tap'
import {Text} from './Text'

/** Gives a time of day as hh:mm:00, or nothing when the user backs out. Opens on `value`, else on the present time. */
export function pickTime({title = '选择时间', value}: {title?: string; value?: string} = {}) {
  return sheet<string>(close => <TimePicker initial={value || timestamp2hm(Date.now())} close={close} />, {title})
}

function TimePicker({initial, close}: {initial: string; close: Close<string>}) {
  const [hour, setHour] = useState(initial.slice(0, 2))
  const [minute, setMinute] = useState(initial.slice(3, 5))
  return (
    <Column gap={Metrics.gap} style={styles.body}>
      <Row gap={Metrics.gap}>
        <Numbers count={24} unit="时" chosen={hour} onChoose={setHour} />
        <Numbers count={60} unit="分" chosen={minute} onChoose={setMinute} />
      </Row>
      <Actions
        actions={[
          {text: '取消', look: 'plain', run: () => close()},
          {text: '确定', run: () => close(`${hour}:${minute}:00`)},
        ]}
      />
    </Column>
  )
}

type NumbersProps = {count: number; unit: string; chosen: string; onChoose: (digits: string) => void}

function Numbers({count, unit, chosen, onChoose}: NumbersProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null)
  const centre = () => scroller.current?.scrollTo({y: (Number(chosen) - 2) * Metrics.touch, animated: false})
  return (
    <ScrollView ref={scroller} role="radiogroup" aria-label={unit} onContentSizeChange={centre} style={styles.column}>
      {Array.from({length: count}, (_, number) => twoDigits(number)).map(digits => (
        <Tap
          key={digits}
          role="radio"
          aria-checked={digits === chosen}
          onPress={() => onChoose(digits)}
          style={[Helpers.center, styles.number, digits === chosen && styles.chosen]}>
          <Text size="regular" bold={digits === chosen} color={digits === chosen ? 'mainTone' : 'gray6'}>
            {digits + unit}
          </Text>
        </Tap>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 16, paddingBottom: 10},
  column: {flex: 1, height: 5 * Metrics.touch},
  number: {height: Metrics.touch, borderRadius: 8},
  chosen: {backgroundColor: Colors.paleBlue},
})
