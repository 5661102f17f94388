/*
 * Draws a white icon on a rounded tile with a colour gradient, picked by the name of its hue.
 */
import type {LucideIcon} from 'lucide-react-native'
import {StyleSheet, View} from 'react-native'
import {Gradient} from '@/Kit/Gradient'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

/**
 * `Hue` is derived from these keys, so a new pair of colours here is at once a valid hue.
 */
const hues = {
  blue: {from: '#5AA2F8', to: Colors.mainTone},
  orange: {from: '#FDC062', to: '#F28A1E'},
  green: {from: '#47CBA9', to: Colors.green},
  red: {from: '#FB8A76', to: '#E8493C'},
  slate: {from: '#93A8CB', to: '#5F78A3'},
}

export type Hue = keyof typeof hues

/** An icon on a coloured tile. */
export function Emblem({Icon, hue}: {Icon: LucideIcon; hue: Hue}) {
  // The gradient comes first so that the icon is painted over it.
  return (
    <View style={[Helpers.center, styles.tile]}>
      <Gradient {...hues[hue]} />
      <View>
        <Icon size={21} strokeWidth={1.9} color={Colors.white} />
      </View>
    </View>
  )
}

/**
 * `overflow` clips the gradient to the rounded corners.
 */
const styles = StyleSheet.create({tile: {width: 40, height: 40, borderRadius: 13, overflow: 'hidden'}})
