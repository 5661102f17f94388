// Days are texts of the form YYYY-MM-DD and months YYYY-MM, so they compare as texts.
import {timestampToDate, twoDigits} from '@/Utils/dates'

/** The local day of a date, or the day with which a time text begins. */
export const dayOf = (time: Date | string) =>
  typeof time === 'string' ? time.slice(0, 10).replace(/\//g, '-') : timestampToDate(time.getTime())

export const keptWithin = (text: string, min: string, max: string) => (text < min ? min : text > max ? max : text)

export function shiftMonth(month: string, by: number) {
  const index = Math.min(Number(month.slice(0, 4)) * 12 + Number(month.slice(5)) - 1 + by, 9999 * 12 + 11)
  return `${Math.floor(index / 12)}-${twoDigits((index % 12) + 1)}`
}

/** Six weeks from Sunday to Saturday; the places before and after the month's days are empty. */
export function monthGrid(month: string) {
  const [year, number] = [Number(month.slice(0, 4)), Number(month.slice(5))]
  const lead = new Date(year, number - 1, 1).getDay()
  const length = new Date(year, number, 0).getDate()
  return Array.from({length: 42}, (_, place) => {
    const day = place - lead + 1
    return day >= 1 && day <= length ? `${month}-${twoDigits(day)}` : undefined
  })
}
