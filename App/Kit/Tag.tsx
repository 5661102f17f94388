import {StyleSheet, View} from 'react-native'
import {Colors, type Tone, tones} from '@/Theme/Colors'
import {Text} from './Text'

export function Tag({text, tone = 'blue'}: {text: string; tone?: Tone}) {
  const {color, backgroundColor} = tones[tone]
  return (
    <View style={styles.hug}>
      <Text size="tiny" lines={1} style={[styles.tag, {color, backgroundColor}]}>
        {text}
      </Text>
    </View>
  )
}

/** A count in red; nothing for 0, which with `zero` is grey, and `many` from 100 on. */
export function Badge({count = 0, many = '99+', zero}: {count?: number; many?: string; zero?: boolean}) {
  const none = !Number(count)
  if (none && !zero) return null
  return (
    <Text size="tiny" color={none ? 'gray6' : 'white'} align="center" bold style={[styles.badge, none && styles.none]}>
      {Number(count) > 99 ? many : count}
    </Text>
  )
}

const styles = StyleSheet.create({
  hug: {flexDirection: 'row'},
  tag: {paddingHorizontal: 5, paddingVertical: 2, borderRadius: 2, overflow: 'hidden'},
  none: {backgroundColor: Colors.border},
  badge: {
    minWidth: 16,
    lineHeight: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: Colors.red,
  },
})
