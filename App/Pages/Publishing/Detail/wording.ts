// What a posting's detail and its review word alike. Numbers stand as the platform sent them.
import type {Term} from '@/Components/Lot/terms'
import {BondType, PaymentType} from '@/Service/records/lot'
import type {OwnPosting} from '@/Service/records/ownPosting'
import {Expiry} from '@/Service/records/posting'
import {byCode, is} from '@/Utils/codes'
import {joined, type Printable, phrase, withUnit} from '@/Utils/words'

export const asksMargin = ({paymentType}: OwnPosting) => is(paymentType, PaymentType.atBill, PaymentType.atInspection)

export const marginOf = ({bondType}: OwnPosting, deposit: Printable) =>
  withUnit(deposit, is(bondType, BondType.amount) ? '元' : '%')

export const validity = (posting: OwnPosting) =>
  byCode(posting.expiryType, {
    [Expiry.never]: posting.expiryTypeStr,
    [Expiry.afterDays]: withUnit(posting.expiryTime, '天'),
    [Expiry.onDate]: posting.expiryDate,
  })

/** One line a step; `between` stands between its quantity and its price. */
export const ladder = ({goodsInstPriceSectionDTOList: steps = [], unitName}: OwnPosting, between: string) =>
  joined(
    '\n',
    ...steps.map(({overCount, price}) => phrase('采购量≥', withUnit(overCount, unitName), between, price, '元')),
  )

/** The parts of the goods payment, where it is paid in two. */
export const shares = (posting: OwnPosting, verb: string, percent: string) =>
  asksMargin(posting)
    ? phrase(`验货后${verb}`, posting.inspectGoodsRatio, percent) +
      phrase(`验票后${verb}`, posting.inspectTicketRatio, percent)
    : ''

export const goodsRows = (posting: OwnPosting): Term[] => [
  {label: '品种', value: posting.catName},
  {label: '品名', value: posting.goodsName ?? ''},
]

export const stockRows = (posting: OwnPosting): Term[] => [
  {label: '存货地', value: posting.stockAddrStr ?? ''},
  {label: '详细地址', value: posting.stockAddrDetail},
]

export const modeRows = (posting: OwnPosting): Term[] => [
  {label: '交收方式', value: posting.deliveryTypeStr},
  {label: '计重方式', value: posting.weightTypeStr},
  {label: '配送方式', value: posting.distributionTypeStr},
  {label: '发票方式', value: posting.receiptTypeStr},
]
