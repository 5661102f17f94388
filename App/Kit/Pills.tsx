import {ScrollView, StyleSheet} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {Tap} from './Tap'
import {Text} from './Text'

type Props = {titles: readonly string[]; chosen: number; onChoose: (index: number) => void}

/** Small tabs inside a card. */
export function Pills({titles, chosen, onChoose}: Props) {
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.frame}
      contentContainerStyle={styles.row}>
      {titles.map((title, index) => (
        <Tap
          key={index}
          role="tab"
          aria-selected={index === chosen}
          onPress={() => onChoose(index)}
          style={styles.touch}>
          <Text
            size="note"
            bold={index === chosen}
            color={index === chosen ? 'mainTone' : 'gray6'}
            style={[styles.pill, index === chosen && styles.chosen]}>
            {title}
          </Text>
        </Tap>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // Phones would widen a row without a width of its own, such as a bar's right end, for a child that grows.
  frame: {flexGrow: 0},
  row: {gap: 8},
  touch: {height: Metrics.touch, justifyContent: 'center'},
  pill: {
    paddingVertical: 5,
    paddingHorizontal: 12,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: Colors.ground,
  },
  chosen: {backgroundColor: Colors.paleBlue},
})
