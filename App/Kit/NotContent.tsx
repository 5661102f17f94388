import type {ReactNode} from 'react'
import Svg, {Circle, Defs, Ellipse, LinearGradient, Path, Rect, Stop} from 'react-native-svg'
import {Colors, tints} from '@/Theme/Colors'
import {useSvgId} from './Gradient'
import {Column} from './Layout'
import {Text} from './Text'

type Props = {text?: string; broken?: boolean; children?: ReactNode}

/** What stands where there is nothing to show. For what is loaded, `Placeholder` chooses it. */
export function NotContent({text = '暂无内容', broken, children}: Props) {
  const id = useSvgId()
  return (
    <Column align="center" gap={4} style={{paddingVertical: 40}}>
      <Svg width={166} height={138} viewBox="0 0 166 138">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={tints.light} />
            <Stop offset="1" stopColor={tints.strong} />
          </LinearGradient>
        </Defs>
        <Ellipse cx={83} cy={120} rx={60} ry={9} fill={tints.shadow} />
        <Path d="M36 78l14-24h66l14 24z" fill="#9DBEF0" />
        <Rect x={58} y={26} width={50} height={64} rx={5} fill={Colors.white} stroke={tints.light} strokeWidth={2} />
        <Path d="M68 42h30M68 53h30M68 64h17" stroke={tints.medium} strokeWidth={4} strokeLinecap="round" />
        <Path d="M36 78h27l5 12h30l5-12h27v34a8 8 0 0 1-8 8H44a8 8 0 0 1-8-8z" fill={`url(#${id})`} />
        {!broken && (
          <Path
            d="M122 30q6-6 11 1q5-7 11-1"
            stroke={tints.strong}
            strokeWidth={2.5}
            strokeLinecap="round"
            fill="none"
          />
        )}
        <Circle cx={30} cy={46} r={4} fill={tints.light} />
        {broken && (
          <>
            <Circle cx={110} cy={34} r={15} fill={Colors.red} stroke={Colors.white} strokeWidth={3} />
            <Path d="M110 27v8M110 41v.1" stroke={Colors.white} strokeWidth={3.5} strokeLinecap="round" />
          </>
        )}
      </Svg>
      <Text color="gray9">{text}</Text>
      {children}
    </Column>
  )
}
