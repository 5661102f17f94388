// Today's tasks: the auctions and deliveries of the day, for either side.

import {Auction} from '@/Service/endpoints/Auction'
import {AuctionStatus} from '@/Service/records/auction'
import {Direction} from '@/Service/records/common'
import {ContractStatus} from '@/Service/records/contract'
import {Channel} from '@/Service/records/lot'
import type {TodayAuctionItem, TodayAuctions, TodaySettItem} from '@/Service/records/today'
import {dayText} from '../core/clock'
import {answer} from '../core/handlers'
import {isSignedUp, type StoredAuction} from '../lots/auctions'
import {auctionRow, auctionRun, findAuctions} from '../lots/auctionViews'
import {enterprise, type Member} from '../members/members'
import {loadOf} from '../trade/deliveryViews'
import {contracts, isParty, type StoredContract, type StoredDay} from '../trade/store'
import {deliveredCountOf, liveBillsOf} from '../trade/sums'

function auctionItem(auction: StoredAuction, member: Member): TodayAuctionItem {
  const {aucTurnover, entId, entName, projectName} = auction
  const entLogo = enterprise(entId).entLogoUrl
  // The fields named last win over those from the two spreads. The logo is looked up by the
  // auction's own enterprise, not by that of the member who is asking.
  return {...auctionRow(auction, member), ...auctionRun(auction), aucTurnover, entId, entName, entLogo, projectName}
}

/**
 * Days are compared as text, which relies on `dayText` giving a form that sorts by date. Both ends
 * are included, so an auction that began yesterday and ends tomorrow is in today's list, as is one
 * that ended earlier today.
 */
const runsToday = ({beginsAt, endsAt}: StoredAuction) => dayText(beginsAt) <= dayText() && dayText() <= dayText(endsAt)

const groups: Record<number, number> = {[AuctionStatus.bidding]: 1, [AuctionStatus.notStarted]: 2}

/** Running under 1, still to come under 2, the rest under 3. */
function grouped(auctions: StoredAuction[], member: Member): TodayAuctions {
  const items = auctions.filter(runsToday).map(auction => auctionItem(auction, member))
  // A group without auctions has no key in the result, so readers must allow for a missing 1, 2 or
  // 3.
  return Object.groupBy(items, ({status}) => groups[status] ?? 3)
}

/** A row opens the auction centre's page, which is none of a direct-purchase lot. */
const inCentre = {marketAucStatus: Channel.mall}

const forAuctions = {right: ['buy:myAssetAuction:getTodayAuction', 'sale:myAssetAuction:getTodayAuction']} as const

// Buyers see the auctions they have signed up for, whereas the seller's list below is narrowed by
// the enterprise that owns the lot.
answer(
  Auction.getTodayBuyer,
  ({member}) =>
    grouped(
      findAuctions(inCentre, member).filter(({aucId}) => isSignedUp(aucId, member.entId)),
      member,
    ),
  forAuctions,
)

answer(
  Auction.getTodaySaler,
  ({member}) => grouped(findAuctions({...inCentre, entId: member.entId}, member), member),
  forAuctions,
)

/** By `BillStatus`, from 1. */
const billTexts = ['待支付', '支付中', '待发货', '待验货', '已完成']

function deliveryItem(contract: StoredContract, {amountId}: StoredDay): TodaySettItem {
  const {conId, conCode, plan, order} = contract
  // `currentCount` covers the whole contract, while the bills are only those of the given day,
  // matched by `amountId`. The two therefore need not add up. A bill status beyond the list of
  // texts gives an empty text.
  return {
    conId,
    conNo: conCode,
    goodsName: order.terms.goodsName,
    imgUrl: order.terms.coverImgUrl,
    unitName: order.terms.unitName,
    confirmStatus: plan.status,
    currentCount: deliveredCountOf(contract),
    contCount: order.count,
    billResDTOList: liveBillsOf(contract)
      .filter(bill => bill.amountId === amountId)
      .map(bill => ({...loadOf(bill), billTypeStr: billTexts[bill.status - 1] ?? ''})),
  }
}

answer(
  Auction.getAppletsTodaySettList,
  ({member, body}) => {
    // Anything other than the sale direction, a missing one included, is read as the buying side.
    const side = body.directionType === Direction.sale ? 'sale' : 'buy'
    // The rows are days, not contracts: a contract with two matching entries for today gives two
    // rows and one with none gives no row. A day whose count is zero still appears if a change to
    // it is proposed.
    return contracts
      .filter(({status, order}) => status === ContractStatus.delivering && isParty(member, order, side))
      .flatMap(contract =>
        contract.plan.days
          .filter(({date, count, proposed}) => date === dayText() && (count > 0 || proposed))
          .map(day => deliveryItem(contract, day)),
      )
  },
  {right: ['buy:contractManager:getAppletsV2TodaySettList', 'sale:contractManager:getAppletsV2TodaySettList']},
)
