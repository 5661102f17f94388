import {StatusBar} from 'expo-status-bar'
import {useFocused} from '@/State/focus'

/** Suits the phone's clock and battery to the ground that reaches under them, while the screen is the top one. */
export function StatusIcons({on}: {on: 'dark' | 'light'}) {
  return useFocused() ? <StatusBar style={on === 'dark' ? 'light' : 'dark'} /> : null
}
