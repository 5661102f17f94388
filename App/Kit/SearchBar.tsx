import CircleX from 'lucide-react-native/icons/circle-x'
import Funnel from 'lucide-react-native/icons/funnel'
import Search from 'lucide-react-native/icons/search'
import X from 'lucide-react-native/icons/x'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {type InputProps, noFocusLine} from './Input'
import {Row} from './Layout'
import {LongPromptInput} from './LongPromptInput'
import {Tap} from './Tap'
import {Text} from './Text'

type Props = Omit<InputProps, 'style' | 'value' | 'onFocus' | 'onBlur'> & {
  value: string
  /** The keyboard's search key. */
  onSearch: (text: string) => unknown
  /** Draws a cross behind a typed text. */
  onClear?: () => unknown
  /** A search in force, shown in the place of the field; a tap on it calls `onClear`. */
  chip?: {text: string; onClear: () => unknown}
}

/** The search box. It takes the room that its row has left, and can be a page's `title`. */
export function SearchBar({value, onSearch, onClear, chip, placeholder = '请输入品名', ...input}: Props) {
  const [focused, setFocused] = useState(false)
  return (
    <Row gap={6} style={styles.box}>
      <View style={[Helpers.cover, styles.pill, focused && styles.focused]} />
      <View>
        <Search size={16} color={Colors.gray9} />
      </View>
      {chip?.text ? (
        <Tap label={`清除${chip.text}`} onPress={chip.onClear} style={styles.chipTouch}>
          <Row gap={4} style={styles.chip}>
            <Text size="note" color="white" lines={1}>
              {chip.text}
            </Text>
            <X size={13} color={Colors.white} />
          </Row>
        </Tap>
      ) : (
        <LongPromptInput
          room={9}
          promptSize="medium"
          promptLines={1}
          value={value}
          placeholder={placeholder}
          enterKeyHint="search"
          onSubmitEditing={() => onSearch(value)}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={[styles.input, noFocusLine]}
          {...input}
        />
      )}
      {onClear && value ? (
        <Tap label="清空" onPress={onClear} style={styles.clear}>
          <CircleX size={16} color={Colors.gray9} />
        </Tap>
      ) : null}
    </Row>
  )
}

/** "筛选"; `active` while the list is filtered. */
export function FilterButton({active, onPress}: {active?: boolean; onPress: () => unknown}) {
  const color = active ? 'mainTone' : 'gray6'
  return (
    <Tap onPress={onPress} style={styles.filter}>
      <Funnel size={15} color={Colors[color]} fill={active ? Colors.mainTone : 'none'} />
      <Text color={color}>筛选</Text>
    </Tap>
  )
}

const styles = StyleSheet.create({
  box: {flexGrow: 1, flexShrink: 1, minWidth: 0, height: Metrics.touch, paddingHorizontal: 12},
  pill: {
    top: 5,
    bottom: 5,
    borderRadius: 17,
    borderWidth: 1,
    borderColor: Colors.ground,
    backgroundColor: Colors.ground,
  },
  focused: {borderColor: Colors.mainTone},
  input: {fontSize: 14, width: '100%'},
  clear: {width: Metrics.touch, height: Metrics.touch, marginRight: -12, ...Helpers.center},
  chipTouch: {flexShrink: 1, height: Metrics.touch, justifyContent: 'center'},
  chip: {height: 24, paddingHorizontal: 9, borderRadius: 12, backgroundColor: Colors.gray9},
  filter: {height: Metrics.touch, paddingLeft: 12, paddingRight: 4, gap: 3, flexDirection: 'row', ...Helpers.center},
})
