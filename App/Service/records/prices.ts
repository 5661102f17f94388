// The price service, for premium members.
import type {Numeric} from '@/Utils/decimal'
import type {Id} from './common'

export type PriceCategory = {gdsCategoryId: Id; catName?: string}

/** At most one of the two is not empty. */
export type RegionCodes = {provinceCode: string; cityCode: string}

/** A variety in a source region. `projectName` is the service's own, and goes back unchanged in each later query. */
export type PriceRegion = Partial<RegionCodes> & {
  catId: Id
  catName?: string
  addressOther?: string
  projectName?: string
}

/** `yesAveragePrice` is yesterday's average. */
export type TrdPrice = Partial<Record<'hightPrice' | 'lowPrice' | 'averagePrice' | 'yesAveragePrice', Numeric>>

export type PricedGoods = {catId?: Id; goodsId?: Id; cityCode?: string; projectName?: string}

export type TodayPrice = TrdPrice & PricedGoods & {goodsName?: string; addressOther?: string; endDay?: string}

type DayPrice = TrdPrice & {currentDay?: string; currentWeek?: string}

export type PeriodPrice = TrdPrice & {startDay?: string; endDay?: string; dayList?: DayPrice[]}

/** One average for each label. */
export type PriceHistory = {currentTime?: string[]; averagePrice?: Numeric[]}

/** Each is empty while no day is chosen. */
export type PriceInterval = {starDay: string; endDay: string}
