import Svg, {Circle, G, Path, Rect} from 'react-native-svg'
import {Colors, tints} from '@/Theme/Colors'

const lines = (x: number, y: number, widths: number[]) =>
  widths.map((width, row) => <Rect key={row} x={x} y={y + row * 22} width={width} height={8} rx={4} />)

const drawings = {
  licence: (
    <>
      <Rect x={12} y={12} width={321} height={183} rx={4} fill="none" stroke={tints.strong} strokeWidth={3} />
      <Rect x={122} y={34} width={101} height={18} rx={5} />
      {lines(42, 84, [180, 140, 160, 100])}
      <Circle cx={278} cy={146} r={27} fill="none" stroke={tints.strong} strokeWidth={4} />
    </>
  ),
  portraitSide: (
    <>
      {lines(28, 44, [80, 130, 150, 120])}
      {lines(28, 166, [280])}
      <Circle cx={270} cy={66} r={26} />
      <Path d="M224 142a46 44 0 0 1 92 0z" />
    </>
  ),
  emblemSide: (
    <>
      <Circle cx={62} cy={60} r={30} />
      <Rect x={122} y={48} width={180} height={24} rx={6} />
      {lines(84, 142, [170, 200])}
    </>
  ),
  handheld: (
    <>
      <Circle cx={172} cy={66} r={36} />
      <Path d="M92 207a80 96 0 0 1 160 0z" />
      <Rect x={126} y={132} width={92} height={56} rx={6} fill={Colors.white} />
      {lines(136, 146, [40, 70])}
    </>
  ),
  letter: <>{lines(72, 34, [120, 200, 200, 170, 200, 140, 80])}</>,
}

export type SampleKind = keyof typeof drawings

/** Stands in for the picture of a document that is missing. It is 5 wide to 3 high, and fills its parent unless sized. */
export function DocumentSample({kind, width}: {kind: SampleKind; width?: number}) {
  return (
    <Svg width={width ?? '100%'} height={width ? width * 0.6 : '100%'} viewBox="0 0 345 207">
      <Rect width={345} height={207} rx={12} fill={Colors.paleBlue} />
      <G fill={tints.strong}>{drawings[kind]}</G>
    </Svg>
  )
}
