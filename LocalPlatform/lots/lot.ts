// What the platform does alike for listings, purchase requests and auctions.

import type {Id} from '@/Service/records/common'
import {
  BidType,
  BondType,
  Channel,
  DeliveryType,
  DistributionType,
  EsignType,
  type Lot,
  type LotFacts,
  type LotFile,
  type LotMedia,
  type LotSummary,
  type LotTerms,
  PaymentType,
  type Price,
  type SpotOffer,
  type SpotSummary,
  TaxFlag,
} from '@/Service/records/lot'
import {Expiry, type SpotSection, type TargetMember} from '@/Service/records/posting'
import {dayText, timeText} from '../core/clock'
import {holds} from '../core/paging'
import {documentUrl} from '../files/documents'
import {enterprise, isPremium, type Member} from '../members/members'
import {goodsNamed} from './catalogue'
import {wordFor} from './codeLists'
import {goodsPicture} from './pictures/pictures'
import {regionCodes, regionText, type Yard, yards} from './yards'

/** What only its owner and the platform know of a lot. */
type Posting = {
  gmtCreate: string
  /** With any, nobody else sees the lot. */
  targets: TargetMember[]
  /** The contract terms as they were last submitted, as JSON text. */
  submitted?: string
  reviewRemake?: string
}

export type StoredLot = LotFacts &
  LotTerms & {
    catId: number
    yard: Yard
    pictures: LotMedia[]
    videos: LotMedia[]
    files: LotFile[]
    /** The enterprises that have dealt on it. */
    partners: number[]
    posting: Posting
  }

/** A listing or a purchase request, with its true prices. */
export type StoredSpot = StoredLot &
  Omit<SpotOffer, 'instPrice' | 'goodsInstPriceSectionDTOList'> & {
    instPrice: number
    ladder: {overCount: number; price: number}[]
  } & Pick<SpotSection, 'expiryType' | 'expiryTime' | 'expiryDate'>

const usualTerms: LotTerms = {
  paymentType: PaymentType.atInspection,
  inspectGoodsRatio: 80,
  inspectTicketRatio: 20,
  advancePayTime: 0,
  bondType: BondType.ratio,
  buyerDeposit: 10,
  sellerDeposit: 5,
  bondDeductGoodsStatus: 2,
  sellerServiceFeeStatus: 2,
  paymentDate: 3,
  deliverDate: 15,
  inspectticketDate: 30,
  esignType: EsignType.electronic,
  deliveryType: DeliveryType.online,
  distributionType: DistributionType.buyerCollects,
  weightTypeStr: '过磅',
  receiptTypeStr: '增值税专用发票',
  remake: '以实际过磅重量结算，提货请提前一天预约。',
}

export const lyingAt = (yard: Yard) => ({
  yard,
  province: yard.province,
  // What stands below a municipality is its district.
  city: yard.city === yard.province ? yard.area : yard.city,
  stockAddrStr: regionText(yard),
  stockAddrDetail: yard.street,
})

/** A lot on the usual terms; its goods must be in the catalogue. */
export function newLot(id: number, entId: number, goodsName: string, yard: Yard = yards.tianjin) {
  const {goodsId, catId, catName, motif, attributes, asset} = goodsNamed(goodsName)
  const report = goodsName + (asset ? '评估报告' : '质量标准')
  const picture = (index: number) => ({filePath: goodsPicture(motif, id + index)})
  return {
    ...usualTerms,
    entId,
    userId: enterprise(entId).userId,
    entName: enterprise(entId).entName,
    projectName: '默认项目',
    goodsId,
    goodsName,
    catId,
    catName,
    otherAttribute: JSON.stringify(attributes),
    userAttribute: '{}',
    description: asset
      ? `${goodsName}，权属清晰，按现状整体处置。`
      : `${goodsName}，料型整齐，无密闭容器及危险品夹杂。`,
    goodsDesc: '',
    unitName: '吨',
    taxPriceFlag: TaxFlag.included,
    ...lyingAt(yard),
    coverImgUrl: picture(0).filePath,
    pictures: [0, 1, 2].map(picture),
    descriptionImgDTOList: [picture(3)],
    videos: [],
    files: [{fileName: `${report}.pdf`, filePath: documentUrl(report)}],
    partners: [],
    posting: {gmtCreate: timeText(), targets: []},
  } satisfies Omit<StoredLot, 'status'>
}

export const newSpotOffer = (instCount: number) => ({
  bidType: BidType.fixed,
  instCount,
  instMincount: Math.min(10, instCount),
  leftCount: instCount,
  ladder: [],
  expiryType: Expiry.never,
  expiryTypeStr: '长期有效',
  onShelfTime: timeText(),
  marketInstStatus: Channel.mall,
})

/** Percent of the goods' price. */
const marketFeeRatio = 0.5

/** What the buyer of a lot in that channel pays in the place of the usual fee, unless the lot has a fee of its own. */
export const buyerFeeIn = (channel?: number, ownRatio = 0) => ({
  marketServiceFeeRatio: ownRatio || (channel === Channel.directPurchase ? marketFeeRatio : 0),
  marketServiceFeeTypeStr: '%',
})

/** "GP202603052001". */
export const lotCode = (prefix: string, id: number) => prefix + dayText().replaceAll('-', '') + id

export const owns = (viewer: Member | undefined, lot: StoredLot) => viewer?.entId === lot.entId

/** A lot with target members exists only for them and for its owner. */
export const isMeantFor = (entId: number | undefined, lot: StoredLot) =>
  lot.posting.targets.length === 0 ||
  entId === lot.entId ||
  lot.posting.targets.some(target => Number(target.entId) === entId)

export const seesPrices = (viewer: Member | undefined, lot: StoredLot) => isPremium(viewer) || owns(viewer, lot)

export const priceFor = (visible: boolean, price: number): Price => (visible ? price : '????')

type Wanted = {mixStr?: string; catId?: Id; goodsId?: Id; entId?: Id; provinceCode?: string}

/** The filter that all lists of lots share; the search text also finds the lot's number. */
export function matches(lot: StoredLot, code: string, wanted: Wanted) {
  return (
    holds(wanted.mixStr?.trim(), code, lot.catName, lot.goodsName, lot.entName, lot.stockAddrStr) &&
    (['catId', 'goodsId', 'entId'] as const).every(key => !wanted[key] || Number(wanted[key]) === lot[key]) &&
    (!wanted.provinceCode || String(wanted.provinceCode).startsWith(regionCodes(lot.yard).provinceCode))
  )
}

export function summaryOf({status, goodsName, coverImgUrl, unitName, taxPriceFlag, province}: StoredLot): LotSummary {
  return {status, goodsName, coverImgUrl, unitName, taxPriceFlag, province}
}

export function spotSummaryOf(lot: StoredSpot, viewer?: Member): SpotSummary {
  const {bidType, instMincount, leftCount} = lot
  const instPrice = priceFor(seesPrices(viewer, lot), lot.instPrice)
  return {...summaryOf(lot), bidType, instMincount, leftCount, instPrice}
}

const paymentTexts = ['先款后货(废除)', '先款后货', '预付款-全款', '预付款-按额度', '预付款-按比例']

/** The lot with its terms in words, and without what only the platform knows. Prices are not yet masked. */
export function detailOf<Stored extends StoredLot>(stored: Stored, viewer?: Member) {
  const {catId, yard, pictures, videos, files, partners, posting, ...lot} = stored
  const added: Omit<Lot, keyof StoredLot> = {
    isBought: viewer && partners.includes(viewer.entId) ? 1 : 2,
    paymentTypeStr: paymentTexts[stored.paymentType - 1] ?? '',
    bondTypeStr: stored.bondType === BondType.amount ? '按额度' : '按比例',
    sellerServiceFeeStatusStr: stored.sellerServiceFeeStatus === 1 ? '是' : '否',
    esignTypeStr: stored.esignType === EsignType.electronic ? '是' : '否',
    deliveryTypeStr: wordFor('SETTLEMENT', stored.deliveryType),
    distributionTypeStr: wordFor('DISTRIBUTION', stored.distributionType),
  }
  return {...lot, ...added}
}

export function spotPricesOf(lot: StoredSpot, viewer?: Member) {
  const visible = seesPrices(viewer, lot)
  return {
    instPrice: priceFor(visible, lot.instPrice),
    goodsInstPriceSectionDTOList: lot.ladder.map(step => ({...step, price: priceFor(visible, step.price)})),
  }
}
