type Touch = {on: unknown; x: number; y: number; at: number}

let last: Touch | undefined

/**
 * True for a tap within half a second and a finger's width of the last one that was on something else. It was aimed at
 * what lay there before, and would answer a question that has only just come under the finger. Each prolongs this.
 */
export function isHasty({on, x, y, at}: Touch) {
  const before = last
  // A key or a screen reader has no place.
  const hasty =
    x > 0 && before && before.on !== on && at - before.at < 500 && Math.hypot(x - before.x, y - before.y) < 40
  last = {on: hasty ? before.on : on, x, y, at}
  return Boolean(hasty)
}
