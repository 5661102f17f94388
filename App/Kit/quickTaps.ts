type Touch = {on?: unknown; x: number; y: number; at: number; harmless?: boolean}

/** The last tap that counted, at the place and time of those that it has held back since. */
let last: Touch = {x: 0, y: 0, at: 0}

/** By the clock of the scripts: an iPhone's touches go by another. */
let arrivedAt = 0

/** Something else may lie under the finger now: a screen, a pop-up, what was loaded, or another button. */
export function noteArrival() {
  arrivedAt = performance.now()
}

/**
 * True for a tap within half a second of the last one, or of an arrival, at its place but on something else. It was aimed
 * at what lay there before, and would answer a question that has only just come under the finger. Each prolongs this,
 * unless it is `harmless`. Two days of a calendar or two rows are 44 apart, and a quick finger that ticks both may come as
 * near as 34. A tap on nothing (no `on`) prolongs it too, but begins none.
 */
export function isHasty({on, x, y, at, harmless}: Touch) {
  const isSoon = at - last.at < 500 || performance.now() - arrivedAt < 500
  // A key or a screen reader has no place.
  const hasty = isSoon && x > 0 && on !== last.on && Math.hypot(x - last.x, y - last.y) < 30
  if (!hasty && on) last = {on, x, y, at}
  if (hasty && !harmless) last = {...last, x, y, at}
  return hasty
}

/** The list without the row that was tapped. The next one takes its place, and a quick second tap is not meant for it. */
export function withoutRow<Row>(rows: readonly Row[], index: number) {
  last.on = {}
  return rows.filter((_, place) => place !== index)
}
