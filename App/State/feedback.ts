import {create} from 'zustand'

/** The texts of the loading pop-up and the toast; `FeedbackHost` draws them. */
export const useFeedback = create<{loading?: string; toast?: string}>(() => ({}))

let toastTimer: ReturnType<typeof setTimeout> | undefined

export function showToast(text: string, duration = 1500) {
  clearTimeout(toastTimer)
  toastTimer = setTimeout(() => useFeedback.setState({toast: undefined}), duration)
  useFeedback.setState({toast: text})
}

type Hold = {text: string; send?: boolean; asides: number}

const holds = new Set<Hold>()
const inForce = () => [...holds].filter(({asides}) => asides === 0)
const draw = () => useFeedback.setState({loading: inForce()[0]?.text})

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

export const isSending = () => inForce().some(({send}) => send)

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
