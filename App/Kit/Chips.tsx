/*
 * Lays out options as chips and reports taps to the owner, which holds the chosen value. A tap on
 * the chosen chip reports undefined, so the owner must accept an empty choice.
 */
import {StyleSheet, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import type {Option} from './dialogs'
import {Tap} from './Tap'
import {Text} from './Text'

type Props<Value> = {
  options: readonly Option<Value>[]
  value: unknown
  /** A tap on the chosen chip gives nothing. */
  onChange: (value: Value | undefined) => void
}

/** A wrapping row of choices, of which at most one is chosen. */
export function Chips<Value>({options, value, onChange}: Props<Value>) {
  return (
    <View style={styles.row}>
      {options.map((option, index) => {
        // Strict equality: the number 1 does not match the text '1', and an object matches only if
        // it is the same one.
        const chosen = option.value === value
        return (
          <Tap
            key={index}
            role="radio"
            aria-checked={chosen}
            onPress={() => onChange(chosen ? undefined : option.value)}
            style={styles.touch}>
            <View style={[Helpers.center, styles.chip, chosen && styles.chosen]}>
              <Text size="note" color={chosen ? 'mainTone' : 'word'} lines={1}>
                {option.label}
              </Text>
            </View>
          </Tap>
        )
      })}
    </View>
  )
}

/**
 * Three chips of 31% take 93% of a row, which leaves room for the two gaps of 8 from a width of
 * about 229. A longer label widens its chip up to the full row. The unchosen border has the colour
 * of the fill, so choosing a chip does not change its size.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 8},
  touch: {minWidth: '31%', maxWidth: '100%', height: Metrics.touch, justifyContent: 'center'},
  chip: {
    height: 36,
    paddingHorizontal: 10,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: Colors.ground,
    backgroundColor: Colors.ground,
  },
  chosen: {borderColor: Colors.mainTone, backgroundColor: Colors.paleBlue},
})
