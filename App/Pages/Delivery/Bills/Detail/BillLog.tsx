import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Section} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Timeline} from '@/Kit/Timeline'
import type {SettleBill} from '@/Service/records/bill'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

const collapsedLength = 3

/** Collapses again whenever the bill is read anew. */
export function BillLog({bill}: {bill: SettleBill}) {
  const [expandedOn, setExpandedOn] = useState<SettleBill>()
  const expanded = expandedOn === bill
  const log = bill.billLogDTOs ?? []
  const shown = expanded ? log : log.slice(0, collapsedLength)
  const Arrow = expanded ? ChevronUp : ChevronDown
  return (
    <Section title="提单日志">
      {log.length === 0 && (
        <Text color="gray9" align="center">
          暂无提单日志
        </Text>
      )}
      <Timeline
        newest="first"
        moments={shown.map(({gmtCreate, billMsg}, index) => ({
          time: gmtCreate,
          body: <Text color={index === 0 ? 'word' : 'gray6'}>{billMsg}</Text>,
        }))}
      />
      {log.length > collapsedLength && (
        <Tap aria-expanded={expanded} onPress={() => setExpandedOn(expanded ? undefined : bill)} style={styles.more}>
          <Text size="note" color="mainTone">
            查看更多
          </Text>
          <Arrow size={15} color={Colors.mainTone} />
        </Tap>
      )}
    </Section>
  )
}

const styles = StyleSheet.create({
  more: {height: Metrics.touch, marginVertical: -10, gap: 2, flexDirection: 'row', ...Helpers.center},
})
