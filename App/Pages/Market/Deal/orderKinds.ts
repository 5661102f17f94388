import {Api} from '@/Service/Api'
import type {Answer} from '@/Service/answer'
import type {UsualAddress} from '@/Service/records/address'
import type {Id} from '@/Service/records/common'
import {Payer} from '@/Service/records/pay'
import type {PlacedOrder, PriceCalculation, SpotOrder} from '@/Service/records/spotDeal'
import type {Numeric} from '@/Utils/decimal'
import {sendSupply} from './supplier'
import type {DealLot} from './terms'

export type OrderParams = Partial<{
  count: number | string
  instId: Id
  /** Handed back by `ChooseAddress`. */
  addressDatas: UsualAddress
  /** Opened from the direct-purchase market. */
  isMarket: boolean
  /** Supplies the request `purId` in the place of buying a listing. */
  isPur: boolean
  purId: Id
  treatAddr: string
  distributionTypeStr: string
}>

type OrderKind = {
  load: (id: Id) => Promise<Answer<DealLot>>
  calculate: (id: Id, count: Numeric) => Promise<Answer<PriceCalculation>>
  place: (order: SpotOrder) => Promise<Answer<PlacedOrder>>
  /** Named only where it is not the buyer. */
  payer?: number
}

export const orderKinds: Record<'listing' | 'purchase', OrderKind> = {
  listing: {
    load: instId => Api.GoodsInStock.getGoodsInstDetail({instId}),
    calculate: (instId, count) => Api.GoodsInStock.countPrice({instId, count}),
    place: order => Api.GoodsInStock.saveTrdOrder(order),
  },
  purchase: {
    load: purId => Api.PurBuying.fixedPurOrder({purId}),
    calculate: (purId, count) => Api.PurBuying.countPrice({count, purId}),
    place: sendSupply,
    payer: Payer.seller,
  },
}
