import {StyleSheet} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Column, Row} from './Layout'
import {Text} from './Text'

export type Figure = {label: string; value: string; stressed?: boolean}

/** Captions over their values in a tinted box: three in one line, or four in two. */
export function Figures({figures}: {figures: readonly Figure[]}) {
  const inOneLine = figures.length === 3
  return (
    <Row wrap gap={0} align="flex-start" style={styles.box}>
      {figures.map(({label, value, stressed}) => (
        <Column key={label} role="group" aria-label={label} gap={2} style={inOneLine ? styles.third : styles.half}>
          <Text size="small" color="gray6">
            {label}
          </Text>
          <Text size={inOneLine ? 'medium' : 'regular'} color={stressed ? 'red' : 'word'} bold>
            {value}
          </Text>
        </Column>
      ))}
    </Row>
  )
}

const styles = StyleSheet.create({
  box: {paddingVertical: 4, borderRadius: 8, backgroundColor: Colors.ground},
  // A long sum takes room from its neighbours rather than break.
  third: {flexGrow: 1, minWidth: '24%', paddingVertical: 6, paddingHorizontal: 4, alignItems: 'center'},
  half: {width: '50%', paddingVertical: 8, paddingHorizontal: 14},
})
