export type WebFrameProps = {
  /** An http(s) address. */
  url: string
  /** The origins whose pages get `data` and are listened to; none unless given. */
  trusted?: string[]
  /** Handed over after every load, and again whenever it is another object. */
  data?: object
  onMessage?: (text: string) => unknown
  /** After every load, successful or not. */
  onLoadEnd?: () => void
  /** The page could not be loaded. A browser doesn't tell. */
  onFailed?: () => void
  /** For somebody else's document: its links open in the browser, which shows the page's address. */
  linksOut?: boolean
  /** Off for pages that scroll by themselves. */
  scrolls?: boolean
}

/** The script tests the origin again: the page may have moved on by the time it runs. */
export function handOverScript(data: object, origin: string) {
  const text = JSON.stringify(JSON.stringify(data))
  return `if (location.origin === ${JSON.stringify(origin)} && window.receiveMessage) window.receiveMessage(${text}); true`
}
