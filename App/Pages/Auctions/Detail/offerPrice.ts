import {deviceReport} from '@/Components/Confirm/deviceReport'
import {askBid, confirmBid} from '@/Components/Live/askBid'
import {run} from '@/Data/run'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {AuctionDetail} from '@/Service/records/auction'
import type {UnionToken} from '@/Service/records/bidding'
import {showToast} from '@/State/feedback'
import {getUserInfo} from '@/State/signedIn'
import {generateBDId} from '@/Utils/ids'
import {withUnit} from '@/Utils/words'
import {isUnion, quickAddsOf} from './rules'

/** Without a `unionToken` every bid goes to the platform. */
type Standing = {defaultPrice: number; lastTimePrice: number; unionToken?: UnionToken}

/** From the bid sheet through the confirmation to the bid. */
export async function offerPrice(auction: AuctionDetail, {unionToken, ...prices}: Standing) {
  const {unitPrice, bidLadder, auctionSignDTO, unitName} = auction
  const price = await askBid({unitPrice, bidLadder, quickAdds: quickAddsOf(auction), ...prices})
  if (price === undefined) return
  await confirmBid({
    price,
    quantity: withUnit(auctionSignDTO?.count, unitName),
    send() {
      safeAssure(auction).catch(error => console.warn('The device could not be reported:', String(error)))
      return unionToken && isUnion(auction) ? bidAtUnion(auction, price, unionToken) : bidAtPlatform(auction, price)
    },
  })
}

async function safeAssure({aucCode, catName, goodsName, projectName}: AuctionDetail) {
  await Api.Other.safeAssure({bizCode: aucCode, catsName: catName, goodsName, projectName, ...(await deviceReport())})
}

async function bidAtPlatform({aucId, auctionSignDTO, entId}: AuctionDetail, price: string) {
  const bid = {aucId, count: auctionSignDTO?.count, price, entId}
  return !failed(await run(() => Api.Auction.aucBid(bid), {done: '出价成功'}))
}

async function bidAtUnion({aucUnionSubjectId}: AuctionDetail, price: string, token: UnionToken) {
  const bid = {biddingNo: generateBDId(), price, subjectId: aucUnionSubjectId, bidder: getUserInfo()?.entId}
  const answer = await run(() => Api.SYP.sypOfferPrice({...bid, ...token}))
  if (failed(answer)) return false
  const taken = answer.result?.status === true
  showToast(taken ? '出价成功' : answer.result?.error || '出价失败')
  return taken
}
