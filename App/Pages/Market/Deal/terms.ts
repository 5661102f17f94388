// What the sheets and the order confirmation say alike about a lot's terms.

import {advanceWarning} from '@/Components/Lot/advance'
import {buyerCollects, sellerDelivers} from '@/Components/Lot/terms'
import type {GoodsInst} from '@/Service/records/listing'
import {DeliveryType} from '@/Service/records/lot'
import {allowsInstalments} from '@/Service/records/pay'
import type {Purchase} from '@/Service/records/purchase'
import type {Check} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import type {Numeric} from '@/Utils/decimal'
import {isHidden} from '@/Utils/format'
import {joined, phrase, withUnit} from '@/Utils/words'

export type DealLot = GoodsInst | Purchase

export const isPurchase = (lot: DealLot): lot is Purchase => 'purId' in lot

/** What a field starts with: a hidden price is none. */
export const startText = (value: Numeric) => (value == null || isHidden(value) ? '' : String(Number(value)))

/** A request without a minimum is for all of it, and a listing without one has none, which is 0. */
export const leastCount = (lot: DealLot) => Number(lot.instMincount) || (isPurchase(lot) && Number(lot.instCount)) || 0

export const limitsNote = (available: Numeric, lot: DealLot) =>
  joined(
    ' | ',
    phrase('可购买量', withUnit(available, lot.unitName)),
    phrase('起订量', withUnit(leastCount(lot) || undefined, lot.unitName)),
  )

export const checkNote = '请确认您的订单信息无误后再提交。'

export const advanceRisk = ({paymentType}: DealLot) =>
  allowsInstalments(paymentType) ? [advanceWarning(paymentType)] : []

export const offlineRisk = ({deliveryType}: DealLot) =>
  is(deliveryType, DeliveryType.offline) ? ['线下交收成交后，交收风险需买卖双方自负，请慎重选择！'] : []

/** An address as it is entered: a region or an accepted source place, and the street. */
export type Place = {region?: string; street: string}

export const noPlace: Place = {street: ''}

/** Where the goods change hands, and what is still missing for that. Nothing where the lot's stock place holds. */
export function handOver(lot: DealLot, {region, street}: Place): {address: string; checks: Check[]} {
  const entered = (noRegion: string) => ({
    address: `${region} ${street}`,
    checks: [
      [!region, noRegion],
      [!street, '请填写详细地址'],
    ] satisfies Check[],
  })
  if (!isPurchase(lot)) return sellerDelivers(lot) ? entered('请选择省市区') : {address: '', checks: []}
  if (buyerCollects(lot)) return entered('请选择可接受货源地')
  const {province, city, area, addrDetail} = lot.acceptAddrs?.[0] ?? {}
  return {address: [province, city, area, addrDetail].filter(Boolean).join(' '), checks: []}
}

/** The street is what follows the last space. */
export function splitAddress(address = '') {
  const cut = address.lastIndexOf(' ')
  return cut < 0 ? {region: address} : {region: address.slice(0, cut), street: address.slice(cut + 1)}
}
