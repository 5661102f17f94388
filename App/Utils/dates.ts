const dayLength = 86_400_000

export const twoDigits = (number: number) => String(number).padStart(2, '0')

/** Reads "2026-03-05", "2026/3/5 08:07" or "2026-03-05 08:07:06" in local time; NaN for anything else. */
export function time2timestamp(text: string | null | undefined) {
  const parts = /^(\d{4})[-/](\d\d?)[-/](\d\d?)(?:[ T](\d\d?):(\d\d?)(?::(\d\d?)(?:\.\d+)?)?)?$/.exec(
    text?.trim() ?? '',
  )
  if (!parts) return Number.NaN
  const [year = 0, month = 1, day, hours, minutes, seconds] = parts.slice(1).map(part => Number(part ?? 0))
  return new Date(year, month - 1, day, hours, minutes, seconds).getTime()
}

const dayParts = (date: Date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()]
const timeOfDay = (date: Date) => [date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':')

/** 2026-03-05 */
export const timestampToDate = (ms: number, separator = '-') => dayParts(new Date(ms)).map(twoDigits).join(separator)

/** 2026-03-05 08:07:06 */
export const timestampToDateTime = (ms: number) => `${timestampToDate(ms)} ${timeOfDay(new Date(ms))}`

/** 2026-3-5 08:07:06 */
export const timestamp2time = (ms: number) => `${dayParts(new Date(ms)).join('-')} ${timeOfDay(new Date(ms))}`

/** 03-05 08:07:06, from the platform's text of a time. */
export const withoutYear = (time?: string) => time?.slice(5)

/** 08:07:00 */
export const timestamp2hm = (ms: number) => `${timeOfDay(new Date(ms)).slice(0, 5)}:00`

/** A duration as 01时05分09秒, or 05分09秒 under an hour. */
export function timestamp2hms(duration: number) {
  const seconds = Math.floor(duration / 1000)
  const hours = Math.floor(seconds / 3600)
  return `${hours > 0 ? `${twoDigits(hours)}时` : ''}${twoDigits(Math.floor(seconds / 60) % 60)}分${twoDigits(seconds % 60)}秒`
}

/** A duration as 62分钟3秒. */
export const formatTimestamp = (duration: number) =>
  `${Math.floor(duration / 60_000)}分钟${Math.floor(duration / 1000) % 60}秒`

export const day2timestamp = (days: number) => days * dayLength
export const timestamp2day = (ms: number) => ms / dayLength
