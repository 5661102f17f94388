/*
 * Lays out short words as tappable pills that wrap onto further lines. `WordChips` is the wrapping
 * row and `WordChip` one pill, blue unless `grey` is set.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {tones} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'

export const WordChips = ({children}: {children: ReactNode}) => <View style={styles.row}>{children}</View>

export function WordChip({text, grey, onPress}: {text: string; grey?: boolean; onPress: () => unknown}) {
  return (
    <Tap onPress={onPress} style={styles.touch}>
      <Text size="note" lines={1} style={[styles.chip, grey ? tones.gray : tones.blue]}>
        {text}
      </Text>
    </Tap>
  )
}

/**
 * The tap area has its own height, with the pill centred in it. `maxWidth` keeps a long word
 * within the row, where it is cut to one line.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 8},
  touch: {height: Metrics.touch, maxWidth: '100%', justifyContent: 'center'},
  chip: {paddingVertical: 7, paddingHorizontal: 14, borderRadius: 16, overflow: 'hidden'},
})
