import Copy from 'lucide-react-native/icons/copy'
import {StyleSheet} from 'react-native'
import {copyText} from '@/Kit/copyText'
import {Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'

/** Fills its row; a tap copies the number. */
export function ContractNumber({conCode = '', time}: {conCode?: string; time?: string}) {
  return (
    <Tap onPress={() => copyText(conCode)} style={styles.number}>
      <Row gap={6}>
        <Text size="large" color="word" bold lines={1}>
          合同编号:{conCode}
        </Text>
        <Copy size={13} color={Colors.mainTone} />
      </Row>
      {time ? (
        <Text size="small" color="gray9">
          {time}
        </Text>
      ) : null}
    </Tap>
  )
}

const styles = StyleSheet.create({number: {flex: 1, minHeight: Metrics.touch, gap: 3, justifyContent: 'center'}})
