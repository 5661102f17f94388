import type {Id} from '@/Service/records/common'
import {DistributionType} from '@/Service/records/lot'
import {type AcceptedPlace, type Purchase, type PurchaseRow, PurchaseStatus} from '@/Service/records/purchase'
import {found} from '../core/refuse'
import {counter, table} from '../core/store'
import type {Member} from '../members/members'
import {ent} from '../members/seed'
import {
  detailOf,
  lotCode,
  newLot,
  newSpotOffer,
  priceFor,
  type StoredSpot,
  seesPrices,
  spotPricesOf,
  spotSummaryOf,
} from './lot'
import {regionCodes, regionText, type Yard, yards} from './yards'

export type StoredPurchase = StoredSpot & Pick<Purchase, 'purId' | 'purCode' | 'acceptAddrs'> & {instPriceLow?: number}

export const purchases = table<StoredPurchase>()
export const nextPurchaseId = counter(3101)

export const purchaseById = (purId: Id | null) =>
  found(
    purchases.find(purchase => purchase.purId === Number(purId)),
    '采购信息不存在',
  )

export function deliveryPlace(yard: Yard): AcceptedPlace {
  const {province, city, area, areaCode, street} = yard
  return {
    id: 1,
    province,
    city,
    area,
    ...regionCodes(yard),
    areaCode,
    addrDetail: street,
    stockAddrStr: regionText(yard) + street,
  }
}

/** The cities from which a buyer collects. */
export const sourcePlaces = (sources: Pick<Yard, 'province' | 'city' | 'areaCode'>[]): AcceptedPlace[] =>
  sources.map((source, index) => {
    const {province, city} = source
    return {id: index + 1, province, city, ...regionCodes(source), stockAddrStr: regionText({province, city})}
  })

export type GivenPurchase = Pick<StoredPurchase, 'goodsName' | 'instPrice' | 'instCount'> & Partial<StoredPurchase>

/** The buyer's request at a fixed price, to be delivered to its yard, unless `given` says otherwise. */
export function addPurchase(given: GivenPurchase) {
  const purId = given.purId ?? nextPurchaseId()
  const yard = given.yard ?? yards.tangshan
  const purchase: StoredPurchase = {
    ...newLot(purId, given.entId ?? ent.buyer, given.goodsName, yard),
    ...newSpotOffer(given.instCount),
    purId,
    purCode: lotCode('CG', purId),
    status: PurchaseStatus.published,
    distributionType: DistributionType.sellerDelivers,
    acceptAddrs: [deliveryPlace(yard)],
    remake: '以到厂过磅重量结算，扣杂按现场验收为准。',
    ...given,
  }
  purchase.posting.gmtCreate = purchase.onShelfTime
  purchases.push(purchase)
  return purchase
}

export const isInHall = ({status}: StoredPurchase) =>
  status === PurchaseStatus.published || status === PurchaseStatus.soldOut

export const purchasesInHall = () => purchases.filter(isInHall)

const lowestPrice = (purchase: StoredPurchase, viewer?: Member) =>
  purchase.instPriceLow && priceFor(seesPrices(viewer, purchase), purchase.instPriceLow)

export function purchaseRow(purchase: StoredPurchase, viewer?: Member): PurchaseRow {
  const {purId, entName, instCount} = purchase
  return {...spotSummaryOf(purchase, viewer), purId, entName, instCount, instPriceLow: lowestPrice(purchase, viewer)}
}

export function purchaseDetail(purchase: StoredPurchase, viewer?: Member): Purchase {
  const {ladder, ...detail} = detailOf(purchase, viewer)
  return {
    ...detail,
    ...spotPricesOf(purchase, viewer),
    instPriceLow: lowestPrice(purchase, viewer),
    purchaseImgDTOList: purchase.pictures,
    purchaseFileDTOList: purchase.files,
  }
}
