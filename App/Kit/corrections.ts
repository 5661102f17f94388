// A field may correct its value when it is left, and touching a button leaves it. That tap must not also send the
// corrected value, which the user has not seen yet.
import {showToast} from '@/State/feedback'

let touch: {correction?: {toast?: string}} | undefined

/** For a field that has changed its own value on being left. The toast is shown only if that holds a tap back. */
export function noteCorrection(toast?: string) {
  if (touch) touch.correction = {toast}
}

export function beginTouch() {
  touch = {}
}

/** Ends the touch. True when it has corrected a field, and so must do nothing more. */
export function touchHasCorrected() {
  const correction = touch?.correction
  touch = undefined
  if (correction?.toast) showToast(correction.toast)
  return correction !== undefined
}
