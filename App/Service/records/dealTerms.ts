import {is} from '@/Utils/codes'
import {roundTo, sumMoney} from '@/Utils/decimal'
import type {LotFacts, LotTerms, LotTermTexts} from './lot'

/** `receiptType` */
export const ReceiptKind = {vat: 1, plain: 2, offline: 3} as const

type Goods = Pick<LotFacts, 'goodsName' | 'catName' | 'coverImgUrl' | 'unitName' | 'taxPriceFlag' | 'projectName'>

/** What a deal takes over from its lot. */
export type AgreedTerms = Goods &
  LotTerms &
  LotTermTexts & {
    receiptType: number
    /** 1 for an asset sold as a whole, whose quantity is not shown; else 2. */
    assetAucStatus: number
    /** 2 when the buyer's margin may be paid offline, which `buyerDepositDesc` explains. */
    buyerDepositType: number
    buyerDepositTypeStr: string
    buyerDepositDesc: string
    /** 随行就市: 1 when the price floats; with `marketChangeLimitStatus` 1, within `marketChangeNum` percent. */
    marketChangeStatus: number
    marketChangeLimitStatus: number
    marketChangeNum: number
    /** The unit of the buyer's fee rate. */
    marketServiceFeeTypeStr: string
  }

/** What an order and its contract have in common. */
export type DealTerms = AgreedTerms & {
  price: number
  count: number
  amount: number
  deliverAddr: string
  sellerPayBankType: number
  /** The account that made the deal. */
  username?: string
}

/** `marketChangeLimitStatus` */
export const FloatLimit = {band: 1, none: 2} as const

export type FloatingTerms = Pick<DealTerms, 'price' | 'marketChangeLimitStatus' | 'marketChangeNum'>

/** The lowest and the highest floating price, where they are limited. */
export function priceBand({price, marketChangeLimitStatus, marketChangeNum}: FloatingTerms) {
  if (!is(marketChangeLimitStatus, FloatLimit.band)) return undefined
  const leeway = roundTo((roundTo(price, 2) * marketChangeNum) / 100, 2)
  return {low: sumMoney([price, -leeway]), high: sumMoney([price, leeway])}
}
