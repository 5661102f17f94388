import {ScrollView, StyleSheet} from 'react-native'
import {Row} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {FreezeReason} from '@/Service/records/contract'

const showReasons = (reasons: FreezeReason[]) =>
  sheet(
    close => (
      <ScrollView>
        <Tap onPress={() => close()} style={styles.reasons}>
          {reasons.map(({freezeReasonTypeStr}, index) => (
            <Text key={index} size="large" color="gray6" align="center">
              {freezeReasonTypeStr}
            </Text>
          ))}
        </Tap>
      </ScrollView>
    ),
    {title: '冻结原因', place: 'center', modal: true},
  )

/** The state of a frozen contract, with the way to its reasons. */
export function Frozen({reasons}: {reasons?: FreezeReason[]}) {
  return (
    <Row gap={6}>
      <Text color="red" bold>
        冻结
      </Text>
      <Tap onPress={() => showReasons(reasons ?? [])} hitSlop={14}>
        <Text size="small" color="mainTone">
          查看原因
        </Text>
      </Tap>
    </Row>
  )
}

const styles = StyleSheet.create({reasons: {gap: 8, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24}})
