// The third step: how the goods change hands, and where.
import {type Checks, filled} from '@/Data/useForm'
import type {UsualAddress} from '@/Service/records/address'
import {AuctionOf} from '@/Service/records/auction'
import type {Id} from '@/Service/records/common'
import {ReceiptKind} from '@/Service/records/dealTerms'
import {BidType, Channel, DeliveryType, DistributionType, type LotKind} from '@/Service/records/lot'
import {type CodeGroup, type CodeLabel, type DeliverySection, nationwide, Places} from '@/Service/records/posting'
import {Right} from '@/State/rights'
import type {Can} from '@/State/signedIn'
import {type Code, is} from '@/Utils/codes'
import {joined, shown} from '@/Utils/words'

export type Source = NonNullable<DeliverySection['acceptAddrs']>[number]

/** A district. `codes` is the text of a list of its province's, its city's and its own code, each in six digits. */
type Place = {
  text: string
  areaCode: Id
  codes: string
  /** Its names and codes as they were stored. A stored text need not have the blanks by which they are told apart. */
  stored?: Region
}

type Region = Pick<DeliverySection, 'province' | 'city' | 'area' | 'provinceCode' | 'cityCode' | 'areaCode'>

/** A posting without a place travels with the text "null", as the platform stores it. */
export const nowhere: Place = {text: '', areaCode: '', codes: 'null'}

/** What the earlier steps have settled. */
type Settled = {
  /** The one settlement that the posting allows: offline is then shown, online goes unsaid. */
  onlySettlement?: number
  /** An asset is neither weighed nor carried. */
  isAsset?: boolean
  /** Weighing and distribution may be left open. */
  mayLeaveCarriage?: boolean
}

const blank = {
  /** Positions in the code lists, from 1; 0 is no choice. */
  deliveryType: 0 as Code,
  weightType: 0 as Code,
  distributionType: 0 as Code,
  receiptType: 0 as Code,
  /** The place is typed by hand, and no usual address. */
  isCustom: true,
  place: nowhere,
  street: '',
  acceptAddrType: Places.one as Code,
  sources: [{}] as Source[],
  remake: '',
}

export type Delivery = typeof blank & Settled & {lists: Record<CodeLabel, {label: string; value: Code}[]>}

const inMarket = (channel?: Code) => (is(channel, Channel.directPurchase) ? DeliveryType.online : undefined)

const asNumbers = (areaCode: Id) => JSON.stringify(sixDigitCodes(String(areaCode)).map(Number))

const sixDigitCodes = (areaCode: string) => [
  areaCode.slice(0, 2).padEnd(6, '0'),
  areaCode.slice(0, 4).padEnd(6, '0'),
  areaCode,
]

/** A picked region's codes travel as texts, a usual address's as numbers. */
export const pickedPlace = (text: string, areaCode: string): Place => ({
  text,
  areaCode,
  codes: JSON.stringify(sixDigitCodes(areaCode)),
})

export const usualPlace = ({usualRegion = '', addressCode = ''}: UsualAddress): Place =>
  addressCode ? {text: usualRegion, areaCode: Number(addressCode), codes: asNumbers(addressCode)} : nowhere

function regionOf({text, areaCode}: Place) {
  const [province = '', city = '', area = ''] = text.split(' ')
  const digits = String(areaCode)
  return {province, city, area, provinceCode: digits.slice(0, 2), cityCode: digits.slice(0, 4), areaCode}
}

/** Of the sellers' kinds: where the goods lie. */
const atStock = {
  open({stockAddrStr, stockAddrId, stockAddrIds, stockAddrDetail, ...section}: DeliverySection): Partial<Delivery> {
    const {province, city, area, provinceCode, cityCode, areaCode} = section
    const place = {
      text: shown(stockAddrStr),
      areaCode: stockAddrId || areaCode || '',
      codes: stockAddrIds || nowhere.codes,
      stored: province ? {province, city, area, provinceCode, cityCode, areaCode} : undefined,
    }
    return {place, street: shown(stockAddrDetail)}
  },
  body: ({place, street}: Delivery): DeliverySection => ({
    ...(place.stored ?? regionOf(place)),
    stockAddrStr: place.text,
    stockAddrId: place.areaCode,
    stockAddrIds: place.codes,
    stockAddrDetail: street,
  }),
  checks: ({place, street}: Delivery) =>
    [
      [place.codes === nowhere.codes, '请选择存货地'],
      [!street, '请输入详细地址'],
    ] as const,
}

export const isCollected = ({distributionType}: {distributionType?: Code}) =>
  is(distributionType, DistributionType.buyerCollects)
export const isDelivered = ({distributionType}: {distributionType?: Code}) =>
  is(distributionType, DistributionType.sellerDelivers)
export const namesSources = (delivery: Delivery) => isCollected(delivery) && is(delivery.acceptAddrType, Places.regions)

/** Of a purchase request: from where the buyer collects, or to where the seller delivers. */
const accepted = {
  open({acceptAddrs = [], ...section}: DeliverySection): Partial<Delivery> {
    const [{province, city, area, areaCode, addrDetail} = {}] = acceptAddrs
    if (!isDelivered(section)) return acceptAddrs.length > 0 ? {sources: acceptAddrs} : {}
    return {
      place: areaCode ? pickedPlace(joined(' ', province, city, area), String(areaCode)) : nowhere,
      street: shown(addrDetail),
    }
  },
  body(delivery: Delivery, purId: Id): DeliverySection {
    const {place, street, sources} = delivery
    if (namesSources(delivery)) {
      return {
        acceptAddrType: Places.regions,
        acceptAddrs: sources.map(source => (source.cityCode ? {...source, purId} : source)),
      }
    }
    if (isCollected(delivery)) return {acceptAddrType: Places.one, acceptAddrs: [{...nationwide, purId}]}
    if (!isDelivered(delivery)) return {}
    return {
      acceptAddrType: Places.one,
      acceptAddrs: [{...regionOf(place), areaCode: String(place.areaCode), addrDetail: street}],
      stockAddrStr: place.text.replaceAll(' ', ''),
      stockAddrId: place.areaCode,
      stockAddrIds: place.areaCode ? asNumbers(place.areaCode) : '[]',
      stockAddrDetail: street,
    }
  },
  checks: (delivery: Delivery) =>
    [
      [
        namesSources(delivery) && !delivery.sources.some(source => source.cityCode || source.stockAddrStr),
        '请选择可接受货源地',
      ],
      [isDelivered(delivery) && !delivery.place.areaCode, '请选择交收地'],
      [isDelivered(delivery) && !delivery.street, '请选择详细地址'],
    ] as const,
}

type Differences = {
  settled: (section: DeliverySection) => Settled
  places: typeof atStock | typeof accepted
  /** What a choice of the distribution empties. */
  redistributed: Partial<Delivery>
}

export const deliveryOf: Record<LotKind, Differences> = {
  listing: {
    settled: section => ({onlySettlement: inMarket(section.marketInstStatus)}),
    places: atStock,
    redistributed: {place: nowhere, street: ''},
  },
  auction: {
    settled({assetAucStatus, marketAucStatus}) {
      const isAsset = is(assetAucStatus, AuctionOf.asset)
      const onlySettlement = isAsset ? DeliveryType.offline : inMarket(marketAucStatus)
      return {onlySettlement, isAsset, mayLeaveCarriage: !is(assetAucStatus, AuctionOf.goods)}
    },
    places: atStock,
    redistributed: {},
  },
  purchase: {
    settled: ({bidType}) => ({onlySettlement: is(bidType, BidType.priceRange) ? DeliveryType.offline : undefined}),
    places: accepted,
    redistributed: {place: nowhere, sources: [{}]},
  },
}

export function openDelivery(kind: LotKind, section: DeliverySection, groups: CodeGroup[], can: Can): Delivery {
  const {settled, places} = deliveryOf[kind]
  const mayBeOffline = can('sales:offlineDelivery', Right.button)
  const list = (label: CodeLabel, offers: (word: string) => boolean = () => true) =>
    (groups.find(({codeLabel}) => codeLabel === label)?.itemCodes ?? [])
      .filter(({itemValue}) => offers(itemValue))
      .map(({itemValue}, index) => ({label: shown(itemValue), value: index + 1}))
  return {
    ...filled(blank, section),
    // An offline settlement decides the invoice. Back online it is chosen anew.
    ...(is(section.deliveryType, DeliveryType.offline) && {receiptType: blank.receiptType}),
    ...settled(section),
    ...places.open(section),
    lists: {
      SETTLEMENT: list('SETTLEMENT', word => mayBeOffline || word === '线上交收'),
      WEIGHING: list('WEIGHING'),
      DISTRIBUTION: list('DISTRIBUTION'),
      INVOICE: list('INVOICE'),
    },
  }
}

const settlementOf = ({onlySettlement, deliveryType}: Delivery) => onlySettlement ?? Number(deliveryType)

export const isSettledOffline = (delivery: Delivery) => is(settlementOf(delivery), DeliveryType.offline)

export const deliveryChecks =
  (kind: LotKind): Checks<Delivery> =>
  delivery => [
    [!settlementOf(delivery), '请选择交收方式'],
    [!delivery.mayLeaveCarriage && !Number(delivery.weightType), '请选择计重方式'],
    [!delivery.mayLeaveCarriage && !Number(delivery.distributionType), '请选择配送方式'],
    [!isSettledOffline(delivery) && !Number(delivery.receiptType), '请选择发票方式'],
    ...deliveryOf[kind].places.checks(delivery),
  ]

export const deliveryBody = (kind: LotKind, delivery: Delivery, id: Id): DeliverySection => ({
  deliveryType: settlementOf(delivery),
  weightType: Number(delivery.weightType),
  distributionType: Number(delivery.distributionType),
  receiptType: isSettledOffline(delivery) ? String(ReceiptKind.offline) : Number(delivery.receiptType),
  remake: delivery.remake,
  priceChangeStatus: '',
  settlementType: '',
  ...deliveryOf[kind].places.body(delivery, id),
})
