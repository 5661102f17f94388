import {AccessibilityInfo} from 'react-native'

/** Has the phone's screen reader say the text, after what it is saying now. */
export const say = (text: string) => AccessibilityInfo.announceForAccessibilityWithOptions(text, {queue: true})
