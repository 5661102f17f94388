type Touch = {on?: unknown; x: number; y: number; at: number; harmless?: boolean}

/** The last tap that counted, at the place and time of those that it has held back since. */
let last: Touch = {x: 0, y: 0, at: 0}

/** When something else came to the top. An iPhone's touches go by another clock than its scripts. */
let arrivedAt = 0
let untilRested = false

/**
 * Something else is on top now: a screen, a pop-up or what was loaded. It may bind the member at once, so it takes no tap
 * in the place of the last one until the finger has rested.
 */
export function noteArrival() {
  arrivedAt = performance.now()
  untilRested = true
}

/**
 * True for a tap within half a second of the last one, or of an arrival, at its place but on something else. It was aimed
 * at what lay there before, and would answer a question that has only just come under the finger. Two days of a calendar
 * or two rows are 44 apart, and a quick finger that ticks both may come as near as 34. A tap on nothing (no `on`) holds
 * nothing back: who taps a button until it can be used may use it.
 */
export function isHasty({on, x, y, at, harmless}: Touch) {
  const isSoon = at - last.at < 500 || performance.now() - arrivedAt < 500
  // A key or a screen reader has no place.
  const hasty = isSoon && x > 0 && on !== last.on && Math.hypot(x - last.x, y - last.y) < 30
  if (hasty && untilRested && !harmless) last = {...last, x, y, at}
  if (!hasty && on) {
    // A slow phone may still give the second tap to what opened the sheet.
    untilRested &&= on === last.on
    last = {on, x, y, at}
  }
  return hasty
}

/** The list without the row that was tapped. The next one takes its place, and a quick second tap is not meant for it. */
export function withoutRow<Row>(rows: readonly Row[], index: number) {
  last.on = {}
  return rows.filter((_, place) => place !== index)
}
