// What the page of a listed lot and of a purchase request says, row by row.

import type {Poster} from '@/Components/Lot/SharePoster'
import {
  asksMargin,
  buyerCollects,
  buyerFee,
  deadlineTerms,
  isBought,
  isOnline,
  isOwn,
  lowestPrice,
  margin,
  marginWay,
  paymentLine,
  paymentWay,
  priceBand,
  quantity,
  sellerDelivers,
  spotDeliveryTerms,
  type Term,
  type Viewer,
  yesIfOne,
} from '@/Components/Lot/terms'
import {FloatLimit} from '@/Service/records/dealTerms'
import type {GoodsInst} from '@/Service/records/listing'
import {BidType, DeliveryType, type Lot, type LotFile, type LotMedia, type SpotOffer} from '@/Service/records/lot'
import type {Purchase} from '@/Service/records/purchase'
import {isPremium} from '@/Service/records/standing'
import {byCode, Flag, is, isYes} from '@/Utils/codes'
import {formatNum, isHidden} from '@/Utils/format'
import {joined, phrase, shown} from '@/Utils/words'

export type SpotLot = Lot & SpotOffer

/**
 * What a page needs to know of a lot beyond the lot itself. Both kinds of record are brought to
 * this shape, and the optional fields mark features that some kinds lack. `figures` and
 * `mainTerms` stand at the head of the page, the last three Term lists become its sections, and
 * posterNotes goes to the share poster.
 */
export type SpotFace = {
  number: string
  /** Of a lot of the direct-purchase market: what its buyer pays the platform. */
  market?: {fee: string}
  /** The seller may move the price with the market. */
  floating?: boolean
  pictures?: LotMedia[]
  videos?: LotMedia[]
  files?: LotFile[]
  figures: Term[]
  mainTerms: Term[]
  /**
   * `masked` left out means the party is shown openly, as it is for the buyer of a purchase
   * request.
   */
  party: {title: string; project: Term; masked?: boolean}
  trade: Term[]
  delivery: Term[]
  contract: Term[]
  posterNotes: string[]
}

type Taps = {onHiddenPrice: () => unknown}

/**
 * Gives one price or a range. A lowest price of 90 and an instPrice of 100 are joined as 90~100,
 * followed by 元 and the unit; without a lowest price that part and its ~ fall away. The row can be
 * tapped just when the price is hidden.
 */
function unitPrice(lot: SpotLot, {onHiddenPrice}: Taps): Term {
  const lowest = lowestPrice(lot)
  return {
    label: '单价',
    value: `${joined('~', lowest && formatNum(lowest), formatNum(lot.instPrice))}元${phrase('/', lot.unitName)}`,
    onPress: isHidden(lot.instPrice) ? onHiddenPrice : undefined,
  }
}

/**
 * How the margin is paid is stated in every case, but whether it counts towards the goods is a
 * question that arises only where a margin is asked.
 */
const marginTerms = (lot: Lot): Term[] => [
  {label: '保证金方式', value: marginWay(lot)},
  {label: '保证金抵货款', value: yesIfOne(lot.bondDeductGoodsStatus), when: asksMargin(lot)},
]

export const floatingPrice = {title: '随行就市', message: '生成合同后卖方可以根据市场行情修改价格'}

/**
 * A missing status counts as 0 and reads 否; a code outside the table gives undefined. The limit
 * matters just for a yes: a band shows the range that priceBand works out from instPrice and
 * marketChangeNum, anything else the unlimited wording.
 */
function floatingTerm(lot: GoodsInst): Term {
  const band = is(lot.marketChangeLimitStatus, FloatLimit.band)
    ? priceBand(lot.instPrice, lot.marketChangeNum)
    : '是 价格不限幅度'
  const {title, message} = floatingPrice
  return {
    label: title,
    value: byCode(lot.marketChangeStatus ?? 0, {0: '否', [Flag.yes]: band, [Flag.no]: '否'}),
    explain: {title, message: `${message}，若有价格幅度，价格将在幅度范围内变化；若不限价格幅度，价格变化范围将不限制`},
  }
}

/**
 * Builds the face of a listed lot. The market variant sets `market`, empties mainTerms and states
 * the buyer's fee in the contract, where the mall states who bears the seller's fee. The seller is
 * masked unless the viewer owns the lot, is a premium member or has bought it, so a visitor
 * without login sees a masked seller on a lot not yet bought.
 */
export function listingFace(lot: GoodsInst, viewer: Viewer, taps: Taps, {isMarket = false} = {}): SpotFace {
  // This row and `least` are reused in figures, trade and posterNotes, so the quantities agree
  // wherever they appear.
  const listed = {label: '挂牌量', value: quantity(lot, lot.instCount)}
  const least = {label: '起订量', value: quantity(lot, lot.instMincount)}
  // One line per price step. Both a missing and an empty list end up as 无 below, since joining no
  // steps gives an empty text.
  const ladder = lot.goodsInstPriceSectionDTOList?.map(
    step => `采购量到达${quantity(lot, step.overCount)}${formatNum(step.price)}元`,
  )
  return {
    number: `挂牌单号：${shown(lot.instCode)}`,
    market: isMarket ? {fee: buyerFee(lot)} : undefined,
    floating: isYes(lot.marketChangeStatus),
    pictures: lot.goodsInstImgDTOList,
    videos: lot.goodsInstVideoDTOList,
    files: lot.goodsInstFileDTOList,
    figures: [
      listed,
      least,
      {label: '可购买量', value: quantity(lot, lot.leftCount)},
      {label: isMarket ? '保证金' : '买方保证金', value: margin(lot, lot.buyerDeposit), when: asksMargin(lot)},
    ],
    mainTerms: isMarket
      ? []
      : [
          {label: '付款', value: paymentLine(lot), when: isOnline(lot)},
          {
            label: '配送',
            value: joined('; ', lot.distributionTypeStr, buyerCollects(lot) && lot.stockAddrStr),
          },
        ],
    party: {
      title: '卖家信息',
      project: {label: '项目名:', value: lot.projectName},
      masked: !(isOwn(lot, viewer) || isPremium(viewer) || isBought(lot)),
    },
    trade: [
      listed,
      unitPrice(lot, taps),
      least,
      {label: '有效期', value: lot.expiryTypeStr},
      {label: '价格阶梯', value: ladder?.join('\n') || '无'},
      floatingTerm(lot),
    ],
    delivery: spotDeliveryTerms(lot),
    contract: [
      {label: '付款方式', value: paymentWay(lot)},
      ...marginTerms(lot),
      {label: '卖方服务费由买方承担', value: lot.sellerServiceFeeStatusStr, when: !isMarket},
      {label: '买方服务费', value: buyerFee(lot), when: isMarket},
      ...deadlineTerms(lot),
      {label: '支持电子签', value: lot.esignTypeStr},
    ],
    posterNotes: [`起订量 ${least.value}`, `挂牌量 ${listed.value}`],
  }
}

/**
 * Builds the face of a purchase request, whose other party is the buyer. It sets neither `market`
 * nor `floating`, so the page takes its mall form without the price badge. The row of accepted
 * places is shown when the buyer collects, and opens them through onPlaces if there are any.
 */
export function purchaseFace(lot: Purchase, taps: Taps & {onPlaces: () => unknown}): SpotFace {
  const wanted = {label: '采购量', value: quantity(lot, lot.instCount)}
  // With offline delivery both rows about payment, in mainTerms and in contract, are left out.
  const paidOnPlatform = !is(lot.deliveryType, DeliveryType.offline)
  // A request without places becomes an empty list: the count reads 0, the row cannot be tapped,
  // and the first place's province is undefined instead of an error.
  const places = lot.acceptAddrs ?? []
  return {
    number: `采购单号：${shown(lot.purCode)}`,
    pictures: lot.purchaseImgDTOList,
    files: lot.purchaseFileDTOList,
    figures: [
      wanted,
      {label: '交收方式', value: lot.deliveryTypeStr},
      {label: '计重方式', value: lot.weightTypeStr},
      {label: '卖方保证金', value: margin(lot, lot.sellerDeposit), when: asksMargin(lot)},
    ],
    mainTerms: [
      {label: '付款', value: paymentLine(lot), when: paidOnPlatform},
      {label: '配送', value: joined('; ', lot.distributionTypeStr, joined('', lot.province, lot.city))},
    ],
    party: {title: '买家信息', project: {label: '项目名称:', value: lot.projectName, when: lot.projectName}},
    trade: [wanted, unitPrice(lot, taps), {label: '有效期', value: lot.expiryTypeStr}],
    delivery: spotDeliveryTerms(
      lot,
      {label: '存货地', value: places[0]?.province, when: sellerDelivers(lot)},
      {
        label: '可接受货源地',
        value: `共${places.length}个地址`,
        when: buyerCollects(lot),
        onPress: places.length > 0 ? taps.onPlaces : undefined,
        arrow: true,
      },
    ),
    contract: [
      {label: '付款方式', value: paymentWay(lot), when: paidOnPlatform},
      ...marginTerms(lot),
      ...deadlineTerms(lot, {paymentDue: !is(lot.bidType, BidType.priceRange)}),
      {label: '支持电子签', value: yesIfOne(lot.esignType)},
    ],
    posterNotes: [`采购量 ${wanted.value}`],
  }
}

/**
 * The poster carries instPrice alone, without the lower end that a price range shows on the page.
 * A lot without pictures leaves the cover undefined.
 */
export const posterOf = (lot: SpotLot, face: SpotFace): Poster => ({
  cover: face.pictures?.[0]?.filePath,
  name: joined('', lot.catName, lot.goodsName),
  price: formatNum(lot.instPrice),
  afterPrice: phrase('/', lot.unitName),
  notes: face.posterNotes,
})
