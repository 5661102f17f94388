/** Runs in the page. Whenever an absent value is drawn, however briefly, it logs an error, which fails the test. */
export function watchForAbsentValues() {
  if (window !== window.top) return
  // Latin letters on either side rule a match out, so "nullable" passes while "NaN元" and
  // "undefinednull" are caught.
  const absent = /(?<![A-Za-z])(null|undefined|NaN)+(?![A-Za-z])|\[object Object\]/
  const reported = new Set<string>()

  function check(text?: string | null) {
    if (!text || !absent.test(text) || reported.has(text)) return
    reported.add(text)
    console.error(`An absent value is on screen: "${text}"`)
  }

  function read(node: Node) {
    if (node instanceof Text) return check(node.data)
    if (!(node instanceof Element) || node.matches('script, style')) return
    readAttributes(node)
    node.childNodes.forEach(read)
  }

  // Serves twice: the observer reports changes to these attributes, and `read` checks the values
  // that a new element already has.
  const attributeFilter = ['aria-label', 'placeholder', 'value']
  function readAttributes(element: Element) {
    for (const name of attributeFilter) check(element.getAttribute(name))
  }

  // A record keeps its added nodes even when they have been removed again by now, so text drawn
  // for a moment is still read, provided its parent is still under `root`.
  new MutationObserver(changes => {
    for (const {type, target, addedNodes} of changes) {
      if (!document.getElementById('root')?.contains(target)) continue
      if (type === 'attributes') readAttributes(target as Element)
      else if (type === 'characterData') read(target)
      else addedNodes.forEach(read)
    }
  }).observe(document, {subtree: true, childList: true, characterData: true, attributeFilter})
}
