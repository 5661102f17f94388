import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Column, Row} from './Layout'
import {Text} from './Text'
export type Moment = {title?: string; time?: string; body?: ReactNode}

/** Steps on a rail, in the order given. The dot of the `newest`, which stands first or last, is stressed. */
export function Timeline({moments, newest = 'last'}: {moments: readonly Moment[]; newest?: 'first' | 'last'}) {
  const last = moments.length - 1
  const stressed = newest === 'first' ? 0 : last
  return (
    <Column gap={0}>
      {moments.map(({title, time, body}, index) => (
        <Row key={index} gap={10} align="stretch">
          {last > 0 && (
            <View style={styles.rail}>
              {index < last && <View style={styles.line} />}
              <View style={[styles.dot, index === stressed && styles.stressed]} />
            </View>
          )}
          <Column fill gap={4} style={index < last && styles.entry}>
            <Row wrap spread style={styles.heading}>
              {title ? (
                <Text color="word" bold>
                  {title}
                </Text>
              ) : null}
              <Text size="small" color="gray9">
                {time}
              </Text>
            </Row>
            {body}
          </Column>
        </Row>
      ))}
    </Column>
  )
}

/** The tinted box for what a step has to say. */
export const MomentBox = ({children}: {children: ReactNode}) => <Column style={styles.box}>{children}</Column>

const styles = StyleSheet.create({
  rail: {width: 12, alignItems: 'center'},
  line: {position: 'absolute', top: 10, bottom: -10, width: 1, backgroundColor: Colors.outline},
  dot: {width: 7, height: 7, marginTop: 7, borderRadius: 6, backgroundColor: Colors.disabled},
  stressed: {width: 11, height: 11, marginTop: 5, backgroundColor: Colors.mainTone},
  heading: {minHeight: 20, rowGap: 0},
  entry: {paddingBottom: 14},
  box: {padding: 12, borderRadius: 8, backgroundColor: Colors.ground},
})
