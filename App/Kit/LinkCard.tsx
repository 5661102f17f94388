import type {ReactNode} from 'react'
import {Platform, type StyleProp, View, type ViewStyle} from 'react-native'
import {Card} from './Layout'
import {ForFingers, Tap} from './Tap'

type Props = {
  /** Without it the card leads nowhere. */
  onPress?: () => unknown
  gap?: number
  style?: StyleProp<ViewStyle>
  /** The card's buttons, and what stands beside them. */
  foot?: ReactNode
  children: ReactNode
}

/**
 * A card that leads on, wherever it is tapped. For keys and screen readers its content is a link and its `foot` stands
 * beside that, since a phone's screen reader reaches nothing inside a link. What can be tapped in the content, such as a
 * tag that explains itself, is for fingers only: the screen that the card opens has to offer it too.
 */
export function LinkCard({onPress, gap = 10, style, foot, children}: Props) {
  if (!onPress) {
    return (
      <Card gap={gap} style={style}>
        {children}
        {foot}
      </Card>
    )
  }
  // In a browser the click rises to the card.
  const byReader = Platform.OS === 'web' ? undefined : {onClick: onPress, onAccessibilityTap: onPress}
  return (
    <ForFingers value>
      <Tap onPress={onPress}>
        <Card gap={gap} style={style}>
          {/* Static, so that a stamp stands in the corner of the card. */}
          <View accessible role="link" tabIndex={0} {...byReader} style={{gap, position: 'static'}}>
            {children}
          </View>
          <ForFingers value={false}>{foot}</ForFingers>
        </Card>
      </Tap>
    </ForFingers>
  )
}
