// 随行就市: the seller sets the price at which the next bills are issued.
import {priceBand} from '@/Service/records/dealTerms'
import {roundTo} from '@/Utils/decimal'
import {formatNums} from '@/Utils/format'
import {timeText} from '../core/clock'
import {refuse} from '../core/refuse'
import {checkRunning, logChange} from './contracts'
import type {StoredContract} from './store'

export function setFloatingPrice(contract: StoredContract, typed: number, sellerUserName: string) {
  checkRunning(contract)
  const {terms, price} = contract.order
  if (terms.marketChangeStatus !== 1) refuse('该合同不支持随行就市')
  const marketPrice = roundTo(typed, 2)
  const band = priceBand({...terms, price})
  if (marketPrice <= 0 || (band && (marketPrice < band.low || marketPrice > band.high))) refuse('价格超出允许的幅度')
  logChange(contract, `随行就市价由${formatNums(contract.price)}元调整为${formatNums(marketPrice)}元`)
  contract.price = marketPrice
  contract.floatingPrices.unshift({sellerUserName, marketPrice, gmtCreate: timeText()})
}
