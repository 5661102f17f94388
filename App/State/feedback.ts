import {create} from 'zustand'
import {wait} from '@/Utils/wait'

/** What `FeedbackHost` draws: the texts of the loading pop-up and the toast. `sending` locks the screen as well. */
export const useFeedback = create<{loading?: string; sending?: boolean; toast?: string}>(() => ({}))

let toastTimer: ReturnType<typeof setTimeout> | undefined

export function showToast(text: string, duration = 1500) {
  clearTimeout(toastTimer)
  toastTimer = setTimeout(() => useFeedback.setState({toast: undefined}), duration)
  useFeedback.setState({toast: text})
}

type Hold = {text: string; send?: boolean; asides: number}

const holds = new Set<Hold>()
const inForce = () => [...holds].filter(({asides}) => asides === 0)
const draw = () => useFeedback.setState({loading: inForce()[0]?.text, sending: inForce().some(({send}) => send)})

/** Nobody is locked in for good by a hold that was forgotten, or by a bank that never decides. */
const longestHold = 1_000_000

/**
 * Shows the loading pop-up until the returned function is called. There is one pop-up, with the text of the oldest
 * hold, and nobody can end another's. Screens use `run` and `useLoad`.
 */
export function holdLoading(text?: string, {send = false} = {}) {
  const hold = {text: text || '加载中...', send, asides: 0}
  const timer = setTimeout(release, longestHold)
  function release() {
    clearTimeout(timer)
    if (holds.delete(hold)) draw()
  }
  holds.add(hold)
  draw()
  return release
}

/** True while a `run` is out, and never for a mere load. */
export const isSending = () => Boolean(useFeedback.getState().sending)

/** Settles once nothing is being sent, nor waits for the member's word, and whoever waited for it has led on. */
export async function sendsEnded() {
  while ([...holds].some(({send}) => send)) {
    await new Promise<void>(resolve => {
      const stop = useFeedback.subscribe(() => {
        stop()
        resolve()
      })
    })
    await wait(0)
  }
}

/** Lifts the pop-up while the user answers a question that came up behind it. */
export async function withoutLoading<Reply>(question: Promise<Reply>) {
  const lifted = [...holds]
  for (const hold of lifted) hold.asides++
  draw()
  try {
    return await question
  } finally {
    for (const hold of lifted) hold.asides--
    draw()
  }
}
