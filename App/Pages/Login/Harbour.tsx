/*
 * Draws a decorative harbour as one SVG, layer upon layer, so the order of the elements is the
 * depth of the scene. Sky, glow and sun come first, then the works and cranes, then the sea, the
 * ship, the gulls and the waves. The sun reaches down to y 278 and the sea starts at 264, which
 * hides its lower edge and makes it look as if it were rising. Moving the sea earlier would lay
 * the sun over the water.
 */
import {View} from 'react-native'
import Svg, {Circle, Defs, G, LinearGradient, Path, RadialGradient, Rect, Stop} from 'react-native-svg'
import {useSvgId} from '@/Kit/Gradient'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

/**
 * Runs along the upper edge of both wings and back along the lower one. It is 31 units wide, so
 * the scale of 1.35 gives a gull of about 42.
 */
const gull = 'M0 2Q8-5 14 4Q21-7 31-2Q21-2 14 9Q8 0 0 2z'
/**
 * Open lines, meant for a stroke without fill. The feet stand at y 0, so a translation to 265 puts
 * them at the waterline; the negative x scale below mirrors the crane, and its boom then points
 * left.
 */
const crane = 'M0 0v-46h16V0M0-14l16-16M0-30l16 16M0-30h16M-14-46h62M8-46v-16l36 16M8-62l-20 16M38-46v16m-4 4l4-4 4 4'
/**
 * A closed skyline on the base y 0, 117 units wide; at scale 0.9 it covers about 105.
 */
const works = 'M0 0v-14h14v-8l12 6v-6l12 6v-22h5v24h7v-32h5v34h18v-7h20v9h24V0z'

/** A steel port at sunrise. It fills its parent and ends in a white wave, to run into a white page. */
export function Harbour() {
  // Prefixes the gradient ids, so that they don't clash with those of another drawing on the same
  // page. The `url(#…)` references must carry the same prefix.
  const id = useSvgId()
  // `slice` scales the picture until it covers the parent, and `xMidYMax` keeps the bottom edge in
  // view. In a parent of 750 by 320 the scale is 2, the picture becomes 640 high and its upper
  // half is cut, while the white wave stays.
  return (
    <View aria-hidden style={[Helpers.cover, {pointerEvents: 'none'}]}>
      <Svg width="100%" height="100%" viewBox="0 0 375 320" preserveAspectRatio="xMidYMax slice">
        <Defs>
          <LinearGradient id={`${id}sky`} x1="0" y1="0" x2="0.25" y2="1">
            <Stop offset="0.1" stopColor="#0B3283" />
            <Stop offset="0.6" stopColor={Colors.mainTone} />
            <Stop offset="1" stopColor="#6DB2FA" />
          </LinearGradient>
          <RadialGradient id={`${id}glow`}>
            <Stop offset="0" stopColor="#FFE3B0" stopOpacity={0.85} />
            <Stop offset="0.35" stopColor="#CFE4FF" stopOpacity={0.35} />
            <Stop offset="1" stopColor="#CFE4FF" stopOpacity={0} />
          </RadialGradient>
          <LinearGradient id={`${id}sun`} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#FFF6E0" />
            <Stop offset="1" stopColor="#FFC56E" />
          </LinearGradient>
          <LinearGradient id={`${id}sea`} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#2A78E2" />
            <Stop offset="1" stopColor="#7DB8FA" />
          </LinearGradient>
        </Defs>
        <Rect width={375} height={320} fill={`url(#${id}sky)`} />
        <Circle cx={268} cy={246} r={150} fill={`url(#${id}glow)`} />
        <Circle cx={268} cy={246} r={32} fill={`url(#${id}sun)`} />

        <G fill={Colors.deepBlue} opacity={0.4}>
          <Path d={works} transform="translate(0 265) scale(.9)" />
          <Path d="M100 265l16-12 7 3 10-8 14 10 8-3 18 10zM300 265v-9h22v-7h24v7h29v9z" />
        </G>
        <G stroke={Colors.deepBlue} strokeWidth={2} strokeLinejoin="round" fill="none">
          <Path d={crane} transform="translate(352 265) scale(-1.1 1.1)" opacity={0.85} />
          <Path d={crane} transform="translate(378 265) scale(-.75 .75)" opacity={0.5} />
        </G>

        <Rect y={264} width={375} height={56} fill={`url(#${id}sea)`} />
        <Path
          d="M244 275h50M254 281h32M263 287h15"
          stroke="#FFE3B0"
          strokeWidth={2}
          strokeLinecap="round"
          opacity={0.7}
        />
        <G transform="translate(166 272)">
          <Path d="M26-10l8-9 6 3 8-7 9 8 7-4 12 9z" fill="#1A55B5" />
          <Path d="M7-10v-14h4v-6h5v6h6v14z" fill={Colors.white} />
          <Path d="M10-20h9" stroke={Colors.mainTone} strokeWidth={2} />
          <Path d="M0-11h78l12-3-9 14H5z" fill="#0B3283" />
        </G>

        <G fill={Colors.white}>
          <Path d={gull} transform="translate(284 170) rotate(-10) scale(1.35)" />
          <Path d={gull} transform="translate(240 188) rotate(-4) scale(.8)" opacity={0.85} />
          <Path d={gull} transform="translate(334 154) rotate(6) scale(.55)" opacity={0.6} />
          <Path d="M0 284q70-16 160 4t215-4v37H0z" opacity={0.25} />
          <Path d="M0 302q80-22 180-3t195-9v31H0z" opacity={0.45} />
          <Path d="M0 300q90 18 190 8t185-2v15H0z" />
        </G>
      </Svg>
    </View>
  )
}
