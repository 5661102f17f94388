import {useFeedback} from '@/State/feedback'
import {navigator, topScreen} from '@/State/navigator'
import {popupsOver, usePopups} from './popups'

/** The back key: waits out the loading pop-up, closes the top pop-up, then the top screen. False when none is left. */
export function stepBack() {
  if (useFeedback.getState().loading) return true
  const popup = popupsOver(topScreen().key, usePopups.getState().popups).at(-1)
  if (popup) {
    if (!popup.locked) popup.dismiss()
    return true
  }
  const hasScreen = navigator.routes().length > 1
  navigator.goBack()
  return hasScreen
}
