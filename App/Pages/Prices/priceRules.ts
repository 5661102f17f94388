import {type Plot, steps} from '@/Components/Chart/plot'
import type {PriceHistory, PriceInterval, TrdPrice} from '@/Service/records/prices'
import {isAbsent} from '@/Utils/absent'
import {toFen} from '@/Utils/decimal'
import {formatNums} from '@/Utils/format'
import {phrase} from '@/Utils/words'

type Change = {text: string; trend: 'rise' | 'fall' | 'flat'}

/** The average against yesterday's, each at two decimals. A hidden price has none. */
export function changeOf({averagePrice, yesAveragePrice}: TrdPrice): Change {
  const difference = toFen(Number(formatNums(averagePrice)) - Number(formatNums(yesAveragePrice)) || 0) / 100
  if (difference === 0) return {text: '平', trend: 'flat'}
  return difference > 0
    ? {text: `+${formatNums(difference)}`, trend: 'rise'}
    : {text: formatNums(difference), trend: 'fall'}
}

export function rangeOf({lowPrice, hightPrice}: TrdPrice) {
  const [low, high] = [formatNums(lowPrice), formatNums(hightPrice)]
  return low === high ? low : `${low}-${high}`
}

export const intervalOf = ([first, last]: string[]): PriceInterval => ({
  starDay: phrase(first, ' 00:00:00'),
  endDay: phrase(last, ' 23:59:59'),
})

/** The first and last day after a tap on the calendar: a later day ends the range, any other begins a new one. */
export const rangeAfterTap = ([first, last]: string[], day: string) =>
  first && !last && day >= first ? [first, day] : [day]

/** The narrowest axis that holds both and has a round figure at every mark. */
function roundBounds(least: number, greatest: number) {
  for (let magnitude = 1; ; magnitude *= 10) {
    for (const rise of [1, 2, 5].map(digit => digit * magnitude)) {
      const min = Math.floor(least / rise) * rise
      const max = min + rise * steps
      if (max >= greatest) return {min, max}
    }
  }
}

/** The history's line, between round bounds; nothing without labels. */
export function historyPlot({currentTime: labels, averagePrice = []}: PriceHistory) {
  if (!labels?.length) return undefined
  const values = averagePrice.map(price => (isAbsent(price) || !Number.isFinite(Number(price)) ? null : Number(price)))
  const known = values.filter(value => value !== null)
  const [least, greatest] = known.length > 0 ? [Math.min(...known), Math.max(...known)] : [0, 0]
  const line: Plot = {name: '均价', axisName: '', color: '#F96A5D', values, ...roundBounds(least, greatest)}
  return {labels, line}
}
