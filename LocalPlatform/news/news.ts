import type {NewsArticle, TrendGoods} from '@/Service/records/news'
import {table} from '../core/store'

/** Newest first. */
export const articles = table<NewsArticle & {sections: Record<string, string>}>()

/** The average price in yuan, null without a deal, and the tonnes dealt. */
export type TradingDay = {date: string; price: number | null; volume: number}

/** The days run from the oldest to yesterday. */
export const trends = table<TrendGoods & {days: TradingDay[]}>()
