/*
 * Draws an icon with a short text under it as one button, and leaves the effect of a tap to the
 * caller.
 */
import type {LucideIcon} from 'lucide-react-native'
import {StyleSheet} from 'react-native'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

/** A lesser action at the left of a lot's bottom bar. */
export function BarIcon({icon: Icon, text, onPress}: {icon: LucideIcon; text: string; onPress: () => unknown}) {
  return (
    <Tap onPress={onPress} style={[Helpers.center, styles.button]}>
      <Icon size={19} color={Colors.gray6} />
      <Text size="tiny" color="gray6">
        {text}
      </Text>
    </Tap>
  )
}

/**
 * Both sides are fixed, so the area to tap is the same whatever the text.
 */
const styles = StyleSheet.create({button: {width: Metrics.touch, height: Metrics.touch, gap: 2}})
