/*
 * Answers the news list and the price charts from the two news tables, and the import of the
 * pictures module registers its route. The list is cut into pages, the chart covers all days of
 * one product, and the two quotation lists compare yesterday with the day before.
 */
import './pictures'

import {Anon} from '@/Service/endpoints/Anon'
import {Article} from '@/Service/endpoints/Article'
import {answerOpen} from '../core/handlers'
import {found} from '../core/refuse'
import {articles, type TradingDay, trends} from './news'

/**
 * Adds only the plus sign, as negative numbers bring their own: 12 gives "+12", -8 gives "-8" and
 * 0 stays "0".
 */
const signed = (change: number, places = 0) => (change > 0 ? '+' : '') + change.toFixed(places)

/**
 * The cast holds only if a product has at least two days.
 */
const lastTwo = (days: TradingDay[]) => days.slice(-2) as [before: TradingDay, yesterday: TradingDay]

answerOpen(Article.articleListPage, ({query}) => {
  const size = Number(query.get('pageSize')) || 10
  // Page 2 of size 10 starts at index 10. Missing or unreadable values fall back to page 1 and
  // size 10.
  const start = ((Number(query.get('pageNum')) || 1) - 1) * size
  const list = articles.slice(start, start + size).map(({sections, ...listed}) => listed)
  return {list, total: articles.length, pages: Math.ceil(articles.length / size)}
})

answerOpen(Anon.getTodayGdsList, () => ({productDTOList: trends.map(({days, ...goods}) => goods)}))

answerOpen(Anon.getTodayEcharts, ({body}) => {
  const {days} = found(
    trends.find(({gdsGoodsId}) => gdsGoodsId === body.goodsId),
    '品名不存在',
  )
  return {
    dateData: days.map(({date}) => date.slice(5)),
    priceData: [days.map(({price}) => price)],
    countData: days.map(({volume}) => volume),
  }
})

answerOpen(Anon.getAppEchartsQuotationZT, () =>
  trends.map(({trendProductName, days}) => {
    const [{price: before}, {price}] = lastTwo(days)
    return {
      trend_product_name: trendProductName,
      yes_price_trend: String(price ?? '--'),
      updown: price && before ? signed(price - before) : '--',
    }
  }),
)

answerOpen(Anon.getTrdCountListZT, () =>
  trends.map(({trendProductName, days}) => {
    // From 2600 to 2730 tonnes the rate is "+5.0%". A zero on the day before gives "--" instead of
    // a division by zero.
    const [{volume: before}, {volume}] = lastTwo(days)
    return {
      goodsName: trendProductName,
      befYesCount: String(before),
      yesCount: String(volume),
      rate: before ? `${signed((volume / before - 1) * 100, 1)}%` : '--',
    }
  }),
)
