import type {LucideIcon} from 'lucide-react-native'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Gradient} from '@/Kit/Gradient'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

/** The home page's gradients. */
export const paints = {
  blue: {from: '#4C9AFF', to: '#1A5CC8'},
  navy: {from: '#0E3A86', to: '#2F7BE6'},
  red: {from: '#FF8A4C', to: '#EB3B2E'},
  gold: {from: '#F7B544', to: '#D97A0B'},
  green: {from: '#2CC5A5', to: '#0B8A86'},
  violet: {from: '#9585FF', to: '#5A4BDB'},
}

/** White words stand at a gradient's start, so under them it runs from dark to light. */
const underWords: typeof paints = {
  blue: {from: '#1A5CC8', to: '#4C9AFF'},
  navy: paints.navy,
  red: {from: '#C9281C', to: '#FF7A45'},
  gold: {from: '#A35400', to: '#E8951C'},
  green: {from: '#08706D', to: '#22B598'},
  violet: {from: '#4F40CF', to: '#9585FF'},
}

type Props = {
  paint: keyof typeof paints
  icon: LucideIcon
  /** Of the icon, around which the rings are drawn. */
  size: number
  title?: string
  text?: string
  /** The icon stands in the lower corner, below the words, instead of beside them. */
  low?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A drawn picture: a gradient, an icon in rings of light at its right, and a few words. */
export function Poster({paint, icon: Icon, size, title, text, low, style, children}: Props) {
  const ring = (scale: number) => [styles.ring, {width: size * scale, height: size * scale, borderRadius: size * scale}]
  return (
    <View style={[styles.poster, low && styles.low, style]}>
      <Gradient {...(title || children ? underWords : paints)[paint]} />
      <View style={[Helpers.center, styles.motif, !low && styles.beside, {width: size * 1.5, minHeight: size * 1.5}]}>
        <View style={ring(2.7)} />
        <View style={ring(1.7)} />
        <View>
          <Icon size={size} strokeWidth={1.4} color={Colors.white} fill="rgba(255, 255, 255, 0.16)" />
        </View>
      </View>
      {title ? (
        <Text size={size > 50 ? 'title' : 'large'} color="white" bold lines={1}>
          {title}
        </Text>
      ) : null}
      {text ? (
        <Text size="small" color="white" lines={1}>
          {text}
        </Text>
      ) : null}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  poster: {justifyContent: 'center', gap: 2, padding: Metrics.gap, borderRadius: Metrics.radius, overflow: 'hidden'},
  low: {justifyContent: 'flex-start'},
  motif: {position: 'absolute', right: 2, bottom: 0},
  beside: {top: 0, right: 6},
  ring: {position: 'absolute', backgroundColor: 'rgba(255, 255, 255, 0.11)'},
})
