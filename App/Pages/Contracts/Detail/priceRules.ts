import type {Contract} from '@/Service/records/contract'
import {type FloatingTerms, FloatLimit, priceBand} from '@/Service/records/dealTerms'
import {firstFailure} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {toFen} from '@/Utils/decimal'
import {yuanBand} from '@/Utils/format'
import {phrase} from '@/Utils/words'

export function priceRange(terms: FloatingTerms) {
  const band = priceBand(terms)
  if (band) return phrase('± ', terms.marketChangeNum, '% ', yuanBand(band.low, band.high))
  return is(terms.marketChangeLimitStatus, FloatLimit.none) ? '不限制' : ''
}

/** Why a new floating price is refused, if it is. */
export function priceRefusal(
  price: number,
  contract: FloatingTerms & Pick<Contract, 'currentMarketChangePrice' | 'count'>,
) {
  const band = priceBand(contract)
  return firstFailure([
    [band && price < band.low, '随行就市价格不可低于最低幅度价格'],
    [band && price > band.high, '随行就市价格不可高于最高幅度价格'],
    [toFen(price) === toFen(contract.currentMarketChangePrice), '随行就市价格不可等于当前价格，请重新设置'],
    [toFen(price * contract.count) >= toFen(10_000_000_000), '随行就市价 * 合同数量的金额不可大于 100 亿'],
  ])
}
