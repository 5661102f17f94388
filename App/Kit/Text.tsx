import {Text as NativeText, type TextProps, type TextStyle} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {type FontSize, Fonts} from '@/Theme/Fonts'

type Props = TextProps & {
  size?: FontSize
  color?: keyof typeof Colors
  bold?: boolean
  align?: TextStyle['textAlign']
  /** Takes the room that its row has left. */
  fill?: boolean
  /** Ends in an ellipsis after so many lines. */
  lines?: number
}

/** A text inside another does not inherit its size or colour: give them again. */
export function Text({size = 'medium', color = 'black', bold, align, fill, lines, style, ...rest}: Props) {
  const own: TextStyle = {
    fontSize: Fonts[size],
    lineHeight: Math.round(Fonts[size] * 1.42),
    color: Colors[color],
    fontWeight: bold ? '600' : undefined,
    textAlign: align,
    ...(fill ? {flex: 1} : lines && {flexShrink: 1}),
  }
  return <NativeText allowFontScaling={false} numberOfLines={lines} style={[own, style]} {...rest} />
}
