export const isTyping = () => document.activeElement?.matches('input, textarea') === true

const isGuarded = () => history.state?.guard === true

/** The app stands on a second entry of the history, so that the back button reaches it before it leaves the page. */
function guard() {
  if (!isGuarded()) history.pushState({guard: true}, '')
}

/** Until react-native-web presses a link that has no address, and these controls with the space key. */
const pressedBy: Record<string, string> = {
  Enter: '[role=link]:not(a)',
  ' ': '[role=checkbox], [role=radio], [role=tab], [role=switch]',
}

/** Whether what has the focus was reached by key, and so must be in sight. */
export const hasKeyFocus = () => document.activeElement?.matches(':focus-visible') === true

/** Escape and the browser's back button are the back key. Only the button leaves the app, when `back` gives false. */
export function listenToKeys(back: () => boolean) {
  function onHistory() {
    if (isGuarded()) return
    // Forward, not a new entry: browsers skip an entry that a page has added without a tap.
    if (back()) history.forward()
    else history.back()
  }

  function onKey(event: KeyboardEvent) {
    const {key, target, repeat, isComposing} = event
    guard()
    if (isComposing) return
    const pressed = target instanceof HTMLElement && pressedBy[key] && target.matches(pressedBy[key])
    // The space key would also scroll the page.
    if (pressed) event.preventDefault()
    if (repeat) return
    if (key === 'Escape') back()
    if (pressed) target.click()
  }

  const listening = new AbortController()
  // Fields and buttons don't let their events rise.
  const options = {capture: true, signal: listening.signal}
  addEventListener('popstate', onHistory, options)
  addEventListener('keydown', onKey, options)
  addEventListener('click', guard, options)
  guard()
  return () => listening.abort()
}
