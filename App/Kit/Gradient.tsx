import {useId} from 'react'
import {View} from 'react-native'
import Svg, {Defs, LinearGradient, Rect, Stop} from 'react-native-svg'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

type Props = {from?: string; to?: string; vertical?: boolean}

/** Fills its parent, behind the children that follow it. */
export function Gradient({from = Colors.deepBlue, to = Colors.brightBlue, vertical}: Props) {
  const id = useSvgId()
  return (
    <View style={[Helpers.cover, {pointerEvents: 'none'}]}>
      {/* Stretched: phones would keep a rectangle given in percent at the size that it first had. */}
      <Svg width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="none">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2={vertical ? '0' : '1'} y2="1">
            <Stop offset="0" stopColor={from} />
            <Stop offset="1" stopColor={to} />
          </LinearGradient>
        </Defs>
        <Rect width={100} height={100} fill={`url(#${id})`} />
      </Svg>
    </View>
  )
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
