import {StyleSheet} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Row} from './Layout'
import {Text} from './Text'

/** The grey box below a row that says how its figure comes about. */
export function Footnote({text, figure}: {text?: string; figure?: string}) {
  return (
    <Row style={styles.box}>
      <Text size="small" color="gray6" fill>
        {text}
      </Text>
      <Text size="small" color="gray6">
        {figure}
      </Text>
    </Row>
  )
}

const styles = StyleSheet.create({box: {padding: 10, borderRadius: 8, backgroundColor: Colors.ground}})
