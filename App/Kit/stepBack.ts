import {isSending} from '@/State/feedback'
import {navigator, topScreen} from '@/State/navigator'
import {arrowShown} from './exits'
import {leavePopup, popupsOver, usePopups} from './popups'

/**
 * The back key: waits for the end of a send, closes the top pop-up, then does what the screen's own arrow does. False
 * when nothing is left to close.
 */
export function stepBack() {
  if (isSending()) return true
  const popup = popupsOver(topScreen().key, usePopups.getState().popups).at(-1)
  if (popup) {
    if (!popup.locked) leavePopup(popup)
    return true
  }
  const hasScreen = navigator.routes().length > 1
  if (hasScreen) (arrowShown()?.run ?? navigator.goBack)()
  return hasScreen
}
