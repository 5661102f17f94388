import {create} from 'zustand'

/** The texts of the loading pop-up and the toast; `FeedbackHost` draws them. */
export const useFeedback = create<{loading?: string; toast?: string}>(() => ({}))

let toastTimer: ReturnType<typeof setTimeout> | undefined

export function showToast(text: string, duration = 1500) {
  clearTimeout(toastTimer)
  toastTimer = setTimeout(() => useFeedback.setState({toast: undefined}), duration)
  useFeedback.setState({toast: text})
}

/** There is one pop-up and no count: the first text stays, and one `hideLoading` ends it. Screens use `run`. */
export function showLoading(text?: string) {
  useFeedback.setState(({loading}) => ({loading: loading ?? (text || '加载中...')}))
}

export function hideLoading() {
  useFeedback.setState({loading: undefined})
}
