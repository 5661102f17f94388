import type {Absent} from '@/Utils/absent'

export type NewsArticle = {aid: number; title: string; createTime: string; imagePath?: string}

export type ArticlePage = {list: NewsArticle[]; total: number; pages: number}

export type TrendGoods = {gdsGoodsId: number; trendProductName: string}

/** One entry a date; null where there was no deal. */
export type Series = (number | string | Absent)[]

export type PriceTrend = {
  dateData?: string[]
  /** In yuan; only the first series is charted. */
  priceData?: Series[]
  /** In tonnes. */
  countData?: Series
}

/** Shown as it comes, like `VolumeQuote`. */
export type PriceQuote = {trend_product_name: string; yes_price_trend: string; updown: string}

export type VolumeQuote = {goodsName: string; befYesCount: string; yesCount: string; rate: string}
