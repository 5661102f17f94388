// What a breach tells of the business that it comes from.

import type {BreachedLot, Renege} from '@/Service/records/breach'
import {BreachOrigin} from '@/Service/records/breach'
import {otherSide, SideCode} from '@/Service/records/common'
import {objectionNames} from '@/Service/records/contract'
import {AtFault} from '@/Service/records/objection'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {timeText} from '../core/clock'
import {found} from '../core/refuse'
import type {Posted} from '../postings/kinds'
import {sideNames} from '../trade/store'
import {priceOf} from '../trade/sums'
import type {StoredBreach} from './store'

/**
 * The order of the tests sets the precedence: an objection names the breach by its kind, an order
 * by the side that gave it up, and `type` is read only when there is neither. That last case is a
 * withdrawn lot, so the words name the seller.
 */
export function breachTypeName({objection, order, type, atFault}: StoredBreach) {
  if (objection) return `${objectionNames[objection.kind]}违约`
  if (order) return `竞拍-${sideNames[atFault]}弃单违约`
  return `${is(type, ...BreachOrigin.auction) ? '竞拍' : '挂牌'}-卖方撤回违约`
}

/** As it stood when it was withdrawn. */
export function breachedLot(lot: Posted, registerNum: number): BreachedLot {
  const {catName, goodsName, unitName, bidLadder} = lot
  // The text is split at its space into a day and a time, so both sources have to read "day time".
  // An auction gives its beginning, a listing the moment it went on the shelf.
  const [aucDate, seasonStartdate] = (lot.aucId ? timeText(lot.beginsAt) : shown(lot.onShelfTime)).split(' ')
  // A listing fills the auction's field names with its own values: without `aucId` the `id` is its
  // `instId`, and its code, count and price follow in the same way.
  return {
    ...{catName, goodsName, unitName, bidLadder, registerNum, aucDate, seasonStartdate},
    id: found(lot.aucId ?? lot.instId),
    aucCode: lot.aucCode ?? lot.instCode,
    aucTurnover: lot.aucTurnover ?? lot.instCount,
    aucMiniturnover: lot.aucMiniturnover,
    unitPrice: lot.unitPrice ?? lot.instPrice,
    seasonEnddate: lot.plannedEnd ? timeText(lot.plannedEnd).slice(11) : undefined,
    finishTime: lot.expiryDate,
  }
}

/**
 * Just one of the three keys is filled, tested in the same order as in `breachTypeName`, so title
 * and details speak of the same origin.
 */
export function originView({objection, order, lot}: StoredBreach): Pick<Renege, 'dissent' | 'order' | 'auction'> {
  if (objection) {
    const {disManId: id, disManNo, gmtCreate, contract, bill, by, words} = objection
    return {
      dissent: {
        ...{id, disManNo, gmtCreate},
        contract: {id: contract.conId, conNo: contract.conCode},
        billId: bill?.billId,
        billNo: bill?.billNo,
        dissentApplicant: SideCode[by],
        endType: AtFault[otherSide(by)],
        dissentDesc: words,
      },
    }
  }
  if (!order) return {auction: lot}
  // The names come from the order's `terms`, while the amount is worked out here from price and
  // count.
  const {trdOrderId: id, trdOrderCode, gmtCreate, price, count, terms} = order
  const {catName, goodsName, unitName} = terms
  return {order: {id, trdOrderCode, gmtCreate, count, catName, goodsName, unitName, amount: priceOf(price, count)}}
}

/** The numbers by which the lists find it. */
export const relatedCodesOf = ({objection, order, lot}: StoredBreach) => [
  objection?.disManNo,
  objection?.contract.conCode,
  order?.trdOrderCode,
  lot?.aucCode,
]
