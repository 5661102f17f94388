// The numbers of the personal centre, counted from the lots, orders and contracts.

import {Home} from '@/Service/endpoints/Home'
import {AuctionOf} from '@/Service/records/auction'
import type {WorkCounts, WorkKind} from '@/Service/records/centre'
import type {Side} from '@/Service/records/common'
import {ContractStatus} from '@/Service/records/contract'
import {OrderStage, OrderStatus, statusesByStage} from '@/Service/records/order'
import {roundTo, sumMoney} from '@/Utils/decimal'
import {answer} from '../core/handlers'
import {breaches, isUnfinished, sideIn} from '../disputes/store'
import {auctions} from '../lots/auctions'
import {listings} from '../lots/listings'
import {owns, type StoredLot} from '../lots/lot'
import {purchases} from '../lots/purchases'
import type {Member} from '../members/members'
import {draft} from '../postings/kinds'
import {isRunning} from '../trade/contracts'
import {contracts, isParty, orders, type StoredContract} from '../trade/store'
import {priceOf} from '../trade/sums'

/**
 * An order counts for the side the member has in it, so the buying and selling figures are drawn
 * from the same list without mixing.
 */
const ordersOf = (member: Member, side: Side) => orders.filter(order => isParty(member, order, side))

/**
 * Only orders that reached a contract are summed, each as price times count. From 10,000 yuan the
 * sum is shown in units of ten thousand with one decimal: 25,000 becomes 2.5万元, while 9,999 stays
 * 9999元.
 */
function turnover(member: Member, side: Side) {
  const contracted = ordersOf(member, side).filter(({status}) => status === OrderStatus.contracted)
  const yuan = sumMoney(contracted.map(({price, count}) => priceOf(price, count)))
  return yuan >= 10_000 ? `${roundTo(yuan / 10_000, 1)}万元` : `${yuan}元`
}

answer(Home.getEntTrdStatistics, ({member}) => {
  // Drafts are not counted, but a lot in any other status is, whether or not it is still open.
  const published = (lots: StoredLot[]) => lots.filter(lot => owns(member, lot) && lot.status !== draft).length
  return {
    instCount: published(listings),
    aucCount: published(auctions),
    purCount: published(purchases),
    cumulativeSalesVolumeStr: turnover(member, 'sale'),
    cumulativePurchaseAmountStr: turnover(member, 'buy'),
  }
})

/** The app adds the kinds up, so a contract counts under one only. */
function workOn(contract: StoredContract): WorkKind | undefined {
  if (!isRunning(contract)) return undefined
  // The freeze is tested before the status, so a frozen contract that has yet to start counts as
  // frozen and not as waiting. Swapping the two tests would move it to the other figure.
  if (contract.events.freezeStatus === 1) return 'contractFreeze'
  return contract.status === ContractStatus.toStart ? 'waitToSett' : 'contractProgressing'
}

function waitingFor(member: Member, side: Side): Required<WorkCounts> {
  const own = contracts.filter(({order}) => isParty(member, order, side))
  // Asset auctions are left out of the three kinds of work, but `own` still holds them, so their
  // open dissents are counted below. Contracts that are not running give undefined here, which
  // matches no kind.
  const work = own.filter(({order}) => order.terms.assetAucStatus !== AuctionOf.asset).map(workOn)
  const count = (kind: WorkKind) => work.filter(found => found === kind).length
  // Stages are numbered from 1 and the array from 0, hence the subtraction. A stage may cover
  // several statuses, so orders are matched with `includes`.
  const toPay = statusesByStage[(side === 'buy' ? OrderStage.buyerPays : OrderStage.sellerPays) - 1]!
  return {
    waitToPayOrder: ordersOf(member, side).filter(({status}) => toPay.includes(status)).length,
    waitToSett: count('waitToSett'),
    contractProgressing: count('contractProgressing'),
    contractFreeze: count('contractFreeze'),
    waitDissentConfirm: own.filter(({events}) => events.flag).length,
    renegeProgressing: breaches.filter(breach => isUnfinished(breach) && sideIn(member, breach) === side).length,
    // The finer stages of a delivery are all within `contractProgressing` here.
    sett: 0,
    waitToContractChange: 0,
    waitToPayBill: 0,
    waitToPayGoods: 0,
    waitToStartSett: 0,
    waitToTicket: 0,
    waitToDeal: 0,
  }
}

// A member can buy in one contract and sell in another, so both sides are worked out on every
// request.
answer(Home.getUserBizCount, ({member}) => ({
  buyerCountDTO: waitingFor(member, 'buy'),
  sellerCountDTO: waitingFor(member, 'sale'),
}))
