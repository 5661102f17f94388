/** `now`, in milliseconds, is given while the days that have begun by then are hidden. */
export type DayChoice = {now?: number; reversed?: boolean}

export function daysShown<Day extends {second: number}>(days: Day[], {now, reversed}: DayChoice) {
  const kept = days.filter(day => now === undefined || day.second > Math.floor(now / 1000))
  return reversed ? kept.reverse() : kept
}
