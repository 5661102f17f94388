/** Chance that repeats itself: the same seed gives the same numbers. */
export function diceOf(seed: number) {
  let state = seed
  function roll() {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
  return {
    chance: (of: number) => roll() < of,
    pick: <Row>(rows: readonly Row[]) => rows[Math.floor(roll() * rows.length)]!,
    /** A whole number. */
    from: (least: number, most: number) => least + Math.floor(roll() * (most - least + 1)),
    seed: () => Math.floor(roll() * 2 ** 32),
  }
}

export type Dice = ReturnType<typeof diceOf>

export const mix = (one: number, other: number) => diceOf(one ^ Math.imul(other, 0x9e3779b1)).seed()
