/*
 * Draws a tick on a blue disc with a title and some lines of text below it, all handed in by the
 * caller; it keeps no state and starts nothing itself.
 */
import Svg, {Circle, Defs, Path} from 'react-native-svg'
import {BlueFill, useSvgId} from '@/Kit/Gradient'
import {Column} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Colors, tints} from '@/Theme/Colors'

/** Says that something went through, and what comes next. */
export function Success({title, lines}: {title: string; lines: string[]}) {
  // The gradient and the disc that is filled with it must share this id, or `url(#…)` points at
  // nothing.
  const id = useSvgId()
  // Shapes drawn later cover earlier ones, so the pale circles come first and the tick after the
  // disc. The text of a line is its key, so the lines have to differ from one another.
  return (
    <Column align="center" gap={6} style={{paddingVertical: 32}}>
      <Svg width={180} height={148} viewBox="0 0 180 148">
        <Defs>
          <BlueFill id={id} />
        </Defs>
        <Circle cx={90} cy={68} r={64} fill={Colors.paleBlue} opacity={0.55} />
        <Circle cx={90} cy={68} r={52} fill={Colors.paleBlue} />
        <Circle cx={90} cy={68} r={39} fill={`url(#${id})`} />
        <Path
          d="M73 69l12 12 23-25"
          stroke={Colors.white}
          strokeWidth={7}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
        <Path d="M158 20l2.5 6.5 6.5 2.5-6.5 2.5-2.5 6.5-2.5-6.5-6.5-2.5 6.5-2.5z" fill={Colors.orange} />
        <Circle cx={16} cy={44} r={4} fill={tints.strong} />
        <Circle cx={162} cy={104} r={3} fill={tints.strong} />
      </Svg>
      <Text size="title" color="word" bold>
        {title}
      </Text>
      {lines.map(line => (
        <Text key={line} size="note" color="gray9" align="center">
          {line}
        </Text>
      ))}
    </Column>
  )
}
