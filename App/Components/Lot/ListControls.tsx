// The controls above a list of lots.
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {Row} from '@/Kit/Layout'
import {FilterButton} from '@/Kit/SearchBar'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'

type Props = {filtered: boolean; onFilter: () => unknown; children: ReactNode}

/** The list's own choices at the left, "筛选" at the right. */
export function ControlStrip({filtered, onFilter, children}: Props) {
  return (
    <Row spread style={styles.strip}>
      <Row fill>{children}</Row>
      <FilterButton active={filtered} onPress={onFilter} />
    </Row>
  )
}

/** Shows what is chosen, and opens the chooser. */
export function DropButton({text, active, onPress}: {text: string; active?: boolean; onPress: () => unknown}) {
  const color = active ? 'mainTone' : 'gray6'
  return (
    <Tap onPress={onPress} style={styles.touch}>
      <Row gap={2} style={[styles.pill, active && styles.active]}>
        <Text size="note" color={color} lines={1}>
          {text}
        </Text>
        <ChevronDown size={14} color={Colors[color]} />
      </Row>
    </Tap>
  )
}

const styles = StyleSheet.create({
  strip: {paddingHorizontal: Metrics.gap, backgroundColor: Colors.white},
  touch: {flexShrink: 1, height: Metrics.touch, justifyContent: 'center'},
  pill: {height: 28, paddingLeft: 12, paddingRight: 8, borderRadius: 14, backgroundColor: Colors.ground},
  active: {backgroundColor: Colors.paleBlue},
})
