/*
 * Tells in one line how far a fee statement has come and opens a sheet with its whole course. The
 * wording and the steps are worked out from the statement in the stages module, and the code here
 * draws them.
 */
import Clock from 'lucide-react-native/icons/clock'
import {StyleSheet, View} from 'react-native'
import {TextButton} from '@/Kit/Button'
import {Column, Row} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import type {RestAccount} from '@/Service/records/memberServices'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {progressSteps, stageOf} from './stages'

export function ProgressRow({statement, inDetail = false}: {statement: RestAccount; inDetail?: boolean}) {
  // The steps are computed when the sheet draws its content, not each time the row is drawn.
  const showLogs = () =>
    sheet(() => <Steps steps={progressSteps(statement, inDetail)} />, {title: '结算进度', modal: true})
  return (
    <Row gap={6} style={styles.row}>
      <Clock size={16} color={Colors.mainTone} />
      <Text color="word" bold fill lines={1}>{`当前进度：${stageOf(statement).progress}`}</Text>
      <TextButton text="查看结算进度" onPress={showLogs} />
    </Row>
  )
}

function Steps({steps}: {steps: ReturnType<typeof progressSteps>}) {
  // A step is 62 high and its mark takes 22, which leaves 40 for the line below. The line
  // therefore reaches down to the next mark, and the last step goes without one.
  return (
    <View role="list" style={styles.steps}>
      {steps.map(({label, time, current, reached}, place) => (
        <Row key={label} role="listitem" gap={12} align="stretch" style={styles.step}>
          <Column gap={0} align="center">
            <View style={[Helpers.center, styles.mark]}>
              <View style={[styles.ring, reached && styles.reached, current && styles.current]} />
            </View>
            {place < steps.length - 1 && <View style={styles.line} />}
          </Column>
          <Column gap={2} fill>
            <Text size="large" color={reached ? 'word' : 'gray9'} bold>
              {label}
            </Text>
            <Text size="small" color="gray9">
              {time}
            </Text>
          </Column>
        </Row>
      ))}
    </View>
  )
}

/**
 * Later styles win in the ring's list, so `current` enlarges the ring from 12 to 20, and a border
 * of 5 leaves an opening of 10. The mark stays at 22 around either size, so labels and lines keep
 * their places.
 */
const styles = StyleSheet.create({
  row: {paddingHorizontal: Metrics.padding, backgroundColor: Colors.paleBlue},
  steps: {paddingTop: 8, paddingHorizontal: 24},
  step: {height: 62},
  mark: {width: 22, height: 22},
  ring: {width: 12, height: 12, borderRadius: 10, borderWidth: 2, borderColor: Colors.disabled},
  reached: {borderColor: Colors.mainTone},
  current: {width: 20, height: 20, borderWidth: 5},
  line: {flex: 1, width: 1, backgroundColor: Colors.outline},
})
