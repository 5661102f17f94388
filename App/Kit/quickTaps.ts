type Touch = {on?: unknown; x: number; y: number; at: number}

let last: Touch | undefined

/**
 * True for a tap within half a second of the last one, at its place but on something else. It was aimed at what lay there
 * before, and would answer a question that has only just come under the finger. Each prolongs this. Two days of a
 * calendar or two rows are 44 apart, and a quick finger that ticks both may come as near as 34. A tap on nothing (no
 * `on`) prolongs it too, but begins none: who taps a button until it can be used is not held back.
 */
export function isHasty({on, x, y, at}: Touch) {
  const before = last
  // A key or a screen reader has no place.
  const hasty =
    x > 0 && before?.on && before.on !== on && at - before.at < 500 && Math.hypot(x - before.x, y - before.y) < 30
  last = {on: hasty ? before.on : on, x, y, at}
  return Boolean(hasty)
}

/** The list without the row that was tapped. The next one takes its place, and a quick second tap is not meant for it. */
export function withoutRow<Row>(rows: readonly Row[], index: number) {
  if (last) last.on = {}
  return rows.filter((_, place) => place !== index)
}
