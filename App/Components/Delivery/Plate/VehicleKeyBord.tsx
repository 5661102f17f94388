import Delete from 'lucide-react-native/icons/delete'
import {StyleSheet, View} from 'react-native'
import {Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {isKeyDisabled, keyRows} from './plateRules'

type Props = {
  /** The cell being written decides the page and its disabled keys. */
  cursor: number
  /** Stresses "确定". */
  filled: boolean
  onKey: (key: string) => void
  onErase: () => void
  onDone: () => void
}

export function VehicleKeyBord({cursor, filled, onKey, onErase, onDone}: Props) {
  const rows = keyRows(cursor)
  const width = `${100 / Math.max(...rows.map(row => row.length))}%` as const
  return (
    <Column role="group" aria-label="车牌键盘" gap={8} style={styles.board}>
      {rows.map((keys, index) => (
        <Row key={index} gap={0}>
          {keys.map(key => {
            const disabled = isKeyDisabled(key, cursor)
            return (
              <Tap key={key} series="keys" disabled={disabled} onPress={() => onKey(key)} style={{width}}>
                <View style={styles.key}>
                  <Text size="regular" color={disabled ? 'disabled' : 'word'}>
                    {key}
                  </Text>
                </View>
              </Tap>
            )
          })}
          {index === rows.length - 1 && (
            <Row fill gap={0} style={styles.controls}>
              <Tap label="退格" onPress={onErase} style={[styles.key, styles.wide]}>
                <Delete size={22} color={Colors.word} />
              </Tap>
              <Tap onPress={onDone} style={[styles.key, styles.wide, filled && styles.stressed]}>
                <Text size="large" bold color={filled ? 'white' : 'word'}>
                  确定
                </Text>
              </Tap>
            </Row>
          )}
        </Row>
      ))}
    </Column>
  )
}

const styles = StyleSheet.create({
  board: {paddingHorizontal: 4, paddingVertical: Metrics.gap, backgroundColor: Colors.border},
  key: {height: Metrics.touch, marginHorizontal: 2, borderRadius: 6, backgroundColor: Colors.white, ...Helpers.center},
  controls: {justifyContent: 'flex-end'},
  wide: {width: 69},
  stressed: {backgroundColor: Colors.mainTone},
})
