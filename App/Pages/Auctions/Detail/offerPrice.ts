import {deviceReport} from '@/Components/Confirm/deviceReport'
import {askBid, confirmBid} from '@/Pages/Auctions/Live/askBid'
import {placeBid} from '@/Pages/Auctions/Live/placeBid'
import type {Live} from '@/Pages/Auctions/Live/useLiveLot'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import type {AuctionDetail} from '@/Service/records/auction'
import type {UnionToken} from '@/Service/records/bidding'
import {showToast} from '@/State/feedback'
import {getUserInfo} from '@/State/signedIn'
import {generateBDId} from '@/Utils/ids'
import {withUnit} from '@/Utils/words'
import {isUnion, quickAddsOf} from './rules'

/** From the bid sheet through the confirmation to the bid. Without a `unionToken` every bid goes to the platform. */
export async function offerPrice(auction: AuctionDetail, live: Live<AuctionDetail>, unionToken?: UnionToken) {
  const {unitPrice, bidLadder, auctionSignDTO, unitName} = auction
  const {defaultPrice, lastTimePrice} = live
  const price = await askBid({unitPrice, bidLadder, quickAdds: quickAddsOf(auction), defaultPrice, lastTimePrice})
  if (price === undefined) return
  await confirmBid({
    price,
    quantity: withUnit(auctionSignDTO?.count, unitName),
    send: () =>
      placeBid(live, price, () => {
        safeAssure(auction).catch(error => console.warn('The device could not be reported:', String(error)))
        return unionToken && isUnion(auction) ? bidAtUnion(auction, price, unionToken) : bidAtPlatform(auction, price)
      }),
  })
}

async function safeAssure({aucCode, catName, goodsName, projectName}: AuctionDetail) {
  await Api.Other.safeAssure({bizCode: aucCode, catsName: catName, goodsName, projectName, ...(await deviceReport())})
}

const bidAtPlatform = ({aucId, auctionSignDTO, entId}: AuctionDetail, price: string) =>
  Api.Auction.aucBid({aucId, count: auctionSignDTO?.count, price, entId})

async function bidAtUnion(
  {aucUnionSubjectId}: AuctionDetail,
  price: string,
  token: UnionToken,
): Promise<Answer<object>> {
  const bid = {biddingNo: generateBDId(), price, subjectId: aucUnionSubjectId, bidder: getUserInfo()?.entId}
  const answer = await Api.SYP.sypOfferPrice({...bid, ...token})
  if (failed(answer) || answer.result?.status === true) return answer
  showToast(answer.result?.error || '出价失败')
  return {resCode: 422}
}
