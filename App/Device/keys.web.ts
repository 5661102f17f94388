export const isTyping = () => document.activeElement?.matches('input, textarea') === true

const isGuarded = () => history.state?.guard === true

/** The app stands on a second entry of the history, so that the back button reaches it before it leaves the page. */
function guard() {
  if (!isGuarded()) history.pushState({guard: true}, '')
}

/** Escape and the browser's back button are the back key. Only the button leaves the app, when `back` gives false. */
export function listenToKeys(back: () => boolean) {
  function onHistory() {
    if (isGuarded()) return
    // Forward, not a new entry: browsers skip an entry that a page has added without a tap.
    if (back()) history.forward()
    else history.back()
  }

  function onKey({key, target, repeat, isComposing}: KeyboardEvent) {
    guard()
    if (repeat || isComposing) return
    if (key === 'Escape') back()
    // Until react-native-web presses a link that has no address.
    if (key === 'Enter' && target instanceof HTMLElement && target.matches('[role=link]:not(a)')) target.click()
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
