/*
 * Pages through the auctions that match a member's subscriptions. `findAuctions` applies the two
 * statuses, then subscription, goods name and starting time narrow the result. Sorting by status
 * comes before `auctionRow`, while the auctions themselves are still at hand.
 */
import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {timeText} from '../core/clock'
import {answer} from '../core/handlers'
import {holds, pageOf, within} from '../core/paging'
import {auctionRow, findAuctions} from '../lots/auctionViews'
import {isSubscribed} from '../lots/subscriptions'

answer(PremiumUser.subList, ({member, body: {status, marketAucStatus, goodsName, beginTime, finishTime}, query}) => {
  const rows = findAuctions({status, marketAucStatus}, member)
    .filter(auction => isSubscribed(member, auction) && holds(goodsName, auction.goodsName))
    .filter(auction => within(timeText(auction.beginsAt), beginTime, finishTime))
    .sort((a, b) => a.status - b.status)
    .map(auction => auctionRow(auction, member))
  return pageOf(rows, query)
})
