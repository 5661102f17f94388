/*
 * Draws the result picture as one SVG: a pale disc and a shadow, then the card or the document,
 * then a round mark over its lower right corner. `of` chooses the object and `failed` only the
 * mark, both its gradient and its tick or cross, so the two combine freely. Later shapes cover
 * earlier ones, which is why the mark comes after the object.
 */
import Svg, {Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop} from 'react-native-svg'
import {BlueFill, useSvgId} from '@/Kit/Gradient'
import {Colors, tints} from '@/Theme/Colors'

type Props = {of: 'payment' | 'document'; failed?: boolean; width?: number}

/** A bank card that has paid, or a document that has been handed in; with a cross where that `failed`. */
export function ResultPicture({of, failed, width = 200}: Props) {
  // The gradients are found by id through `url(#…)`. Both ids start with this one, so that the
  // fills of this picture don't get mixed up with those of another SVG.
  const id = useSvgId()
  // The view box is 160 by 120, hence the factor 0.75: the default width of 200 gives a height of
  // 150. A change to one of them needs the other, or the drawing no longer fills its frame.
  return (
    <Svg width={width} height={width * 0.75} viewBox="0 0 160 120">
      <Defs>
        <BlueFill id={`${id}blue`} />
        <LinearGradient id={`${id}mark`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={failed ? '#F4766D' : '#3ED0A6'} />
          <Stop offset="1" stopColor={failed ? Colors.deepRed : Colors.green} />
        </LinearGradient>
      </Defs>
      <Circle cx={80} cy={58} r={54} fill={Colors.paleBlue} />
      <Ellipse cx={80} cy={112} rx={56} ry={5} fill={tints.shadow} />
      {of === 'payment' ? (
        <G>
          <Rect x={42} y={20} width={80} height={52} rx={8} fill={tints.strong} transform="rotate(8 82 46)" />
          <Rect x={32} y={32} width={88} height={58} rx={8} fill={`url(#${id}blue)`} />
          <Rect x={42} y={46} width={16} height={12} rx={3} fill={Colors.paleGold} />
          <Path d="M44 74h12M63 74h12M82 74h8" stroke={tints.medium} strokeWidth={4} strokeLinecap="round" />
        </G>
      ) : (
        <G>
          <Rect x={46} y={16} width={68} height={86} rx={8} fill={`url(#${id}blue)`} />
          <Path d="M60 40h40M60 55h40M60 70h22" stroke={Colors.white} strokeWidth={5} strokeLinecap="round" />
        </G>
      )}
      <Circle cx={114} cy={86} r={20} fill={`url(#${id}mark)`} stroke={Colors.white} strokeWidth={3} />
      <Path
        d={failed ? 'M107 79l14 14m0-14l-14 14' : 'M105 86l7 7l12-13'}
        stroke={Colors.white}
        strokeWidth={4.5}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
      <Circle cx={18} cy={40} r={3.5} fill={tints.medium} />
      <Path d="M142 22v10M137 27h10" stroke={Colors.orange} strokeWidth={2.5} strokeLinecap="round" />
    </Svg>
  )
}
