// For the tests of the steps' rules.

import type {Checks} from '@/Data/useForm'
import {useFeedback} from '@/State/feedback'
import type {Can} from '@/State/signedIn'
import {firstFailure} from '@/Utils/checks'

export const mayAll: Can = () => true
export const lacking =
  (right: string): Can =>
  code =>
    code !== right

/** The toast of the first check that fails. */
export const refusal = <Values>(checks: Checks<Values>, values: Values, ...uploading: string[]) =>
  firstFailure(checks(values, new Set(uploading)))

/** What a field takes for a key, and the toast that goes with it. */
export function keystroke(type: () => string | undefined) {
  useFeedback.setState({toast: undefined})
  return [type(), useFeedback.getState().toast]
}
