import {useId} from 'react'
import {StyleSheet, View} from 'react-native'
import {LinearGradient, Stop} from 'react-native-svg'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

type Props = {from?: string; to?: string; vertical?: boolean}

/** Fills its parent, behind the children that follow it. */
export function Gradient({from = Colors.deepBlue, to = Colors.brightBlue, vertical}: Props) {
  const backgroundImage = `linear-gradient(to ${vertical ? 'bottom' : 'bottom right'}, ${from}, ${to})`
  return <View style={[Helpers.cover, styles.untouchable, {backgroundImage}]} />
}

/** The brand's blue as a fill, among the `Defs` of a drawing. */
export function BlueFill({id}: {id: string}) {
  return (
    <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
      <Stop offset="0" stopColor={Colors.brightBlue} />
      <Stop offset="1" stopColor={Colors.deepBlue} />
    </LinearGradient>
  )
}

/** In a browser all drawings share their ids, and one on a covered screen paints nothing: each needs its own. */
export const useSvgId = () => useId().replace(/\W/g, '')

const styles = StyleSheet.create({untouchable: {pointerEvents: 'none'}})
