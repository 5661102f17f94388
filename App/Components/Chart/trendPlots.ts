import type {PriceTrend, Series} from '@/Service/records/news'
import {Colors} from '@/Theme/Colors'
import {isAbsent} from '@/Utils/absent'
import type {Plot} from './plot'

const numbersOf = (series: Series) => series.map(entry => (isAbsent(entry) ? null : Number(entry)))

/** The least and the greatest, rounded up. In a series with gaps a zero is a gap too; only gaps give 0 and 0. */
function boundsOf(series: Series) {
  const counted = (series.some(isAbsent) ? series.filter(Number) : series).map(Number)
  if (counted.length === 0) return {least: 0, greatest: 0}
  return {least: Math.ceil(Math.min(...counted)), greatest: Math.ceil(Math.max(...counted))}
}

/** What the price-trend card draws; nothing when the answer lacks dates, prices or volumes. */
export function trendPlots({dateData, priceData, countData}: PriceTrend) {
  const prices = priceData?.[0]
  if (!dateData?.length || !prices || !countData) return undefined
  const {least, greatest} = boundsOf(prices)
  const line: Plot = {
    name: '成交价',
    axisName: '成交价(元)',
    color: Colors.orange,
    values: numbersOf(prices),
    min: least,
    max: (Math.floor(greatest / 50) + 1) * 50,
  }
  // Without any volume the axis still needs a height.
  const bars: Plot = {
    name: '成交量',
    axisName: '成交量(吨)',
    color: '#448EF7',
    values: numbersOf(countData),
    min: 0,
    max: boundsOf(countData).greatest || 5,
  }
  return {labels: dateData, line, bars}
}
