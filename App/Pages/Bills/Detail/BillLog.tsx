/*
 * Shows a bill's log as a timeline, cut to its first few entries until the reader asks for the
 * rest. The entries keep the order in which the bill brings them, and the first is highlighted.
 * The only state is which bill object was expanded; what is shown, the arrow and the rail all
 * follow from it at each render.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Column, Row} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {SettleBill} from '@/Service/records/bill'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

const collapsedLength = 3

/** Collapses again whenever the bill is read anew. */
export function BillLog({bill}: {bill: SettleBill}) {
  // Holds the bill that was expanded instead of a yes or no. A reload brings another object, the
  // comparison below fails and the log is collapsed again without an effect to reset it.
  const [expandedOn, setExpandedOn] = useState<SettleBill>()
  const expanded = expandedOn === bill
  const log = bill.billLogDTOs ?? []
  // A log of four entries shows three and the button; a log of three is shown whole, without a
  // button.
  const shown = expanded ? log : log.slice(0, collapsedLength)
  const Arrow = expanded ? ChevronUp : ChevronDown
  return (
    <Section title="提单日志">
      {log.length === 0 && (
        <Text color="gray9" align="center">
          暂无提单日志
        </Text>
      )}
      <Column gap={0}>
        {shown.map(({gmtCreate, billMsg}, index) => {
          // Counted among the entries shown, not the whole log, so that the line also ends at the
          // last visible dot while collapsed.
          const isLast = index === shown.length - 1
          return (
            <Row key={index} gap={10} align="stretch">
              {shown.length > 1 && (
                <View style={styles.rail}>
                  {!isLast && <View style={styles.line} />}
                  <View style={[styles.dot, index === 0 && styles.firstDot]} />
                </View>
              )}
              <Column fill gap={2} style={!isLast && styles.entry}>
                <Text size="small" color="gray9">
                  {gmtCreate}
                </Text>
                <Text color={index === 0 ? 'word' : 'gray6'}>{billMsg}</Text>
              </Column>
            </Row>
          )
        })}
      </Column>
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

/**
 * Both dots have their centre 8.5 below the top of the row: 5 + 7/2 for the plain one, 3 + 11/2
 * for the first. Change a size and its margin together. The line runs 8 past its row to meet the
 * next dot.
 */
const styles = StyleSheet.create({
  rail: {width: 12, alignItems: 'center'},
  line: {position: 'absolute', top: 8, bottom: -8, width: 1, backgroundColor: Colors.outline},
  dot: {width: 7, height: 7, marginTop: 5, borderRadius: 6, backgroundColor: Colors.disabled},
  firstDot: {width: 11, height: 11, marginTop: 3, backgroundColor: Colors.mainTone},
  entry: {paddingBottom: 14},
  more: {height: Metrics.touch, marginVertical: -10, gap: 2, flexDirection: 'row', ...Helpers.center},
})
