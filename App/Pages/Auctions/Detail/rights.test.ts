import {expect, test} from 'vitest'
import {mayListOrders} from '@/Components/Deal/wonNotice'
import {type AuctionDetail, AuctionStatus, SignStatus} from '@/Service/records/auction'
import type {UserInfo} from '@/Service/records/user'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {mayOfferPrice, mayReadOutcome} from './rights'

const member = {} as UserInfo
const auction = (status: number) => ({status, auctionSignDTO: {status: SignStatus.signedUp}}) as AuctionDetail

// biome-ignore format: one case a line
test.each<RightCase>([
  ['立即出价', can => mayOfferPrice(auction(AuctionStatus.bidding), member, can), ['buy:web:aucBidBid']],
  ['立即出价, in a pause', can => mayOfferPrice(auction(AuctionStatus.paused), member, can), 'never'],
  ['立即出价, for a guest', can => mayOfferPrice(auction(AuctionStatus.bidding), null, can), 'never'],
  ['the winner’s notice', can => mayReadOutcome(auction(AuctionStatus.dealt), can), ['buy:myBid:getBuyerSignDetail']],
  ['查看订单 on it', mayListOrders, ['buy:orderManager']],
  ['the winner’s notice, in the bidding', can => mayReadOutcome(auction(AuctionStatus.bidding), can), 'never'],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
