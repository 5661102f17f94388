import {beforeEach, expect, test} from 'vitest'
import {Pay} from '@/Service/endpoints/Pay'
import {MarginWay, OfferStatus, SignStatus} from '@/Service/records/auction'
import {DistributionType, PaymentType} from '@/Service/records/lot'
import type {PayInfo} from '@/Service/records/pay'
import {OfflineStatus} from '@/Service/records/signUp'
import {clock, day, hour} from '../core/clock'
import {breaches} from '../disputes/store'
import {lettersOf} from '../letters/letters'
import {auctionChanged} from '../lots/auctionCourse'
import {addAuction, auctionById, bids, signOf} from '../lots/auctions'
import {auc} from '../lots/seed/auctions'
import {memberNamed} from '../members/members'
import {ent} from '../members/seed'
import {balanceOf} from '../money/accounts'
import {heldOf, pay, payableOf} from '../money/payables'
import {payInfoOf} from '../money/payInfo'
import {resetPlatform} from '../platform'
import {reviewOffer} from '../postings/course'
import {dissolveContract} from '../trade/endings'
import {orderOfAuction, orderPayableOf} from '../trade/orders'
import {contractOf} from '../trade/store'
import {ask} from '../walk/asking'
import {reviewSignUp, signUp} from './signUps'

beforeEach(() => {
  resetPlatform()
  clock.settle()
})

const bid = (aucId: number, entId: number, price: number) =>
  bids.push({aucId, entId, price, count: 10, madeAt: clock.now()})

test.each([
  [ent.buyer, auc.bidding, 50, '请勿重复报名'],
  [ent.buyer, auc.inReview, 50, '正在审核中'],
  [ent.seller, auc.toSignUp, 50, '本企业'],
  [ent.ordinary, auc.dealt, 50, '竞价已结束'],
  [ent.buyer, auc.toSignUp, 19.999, '报名数量有误'],
  [ent.buyer, auc.delivered, 10, '请选择收货地址'],
])('%s cannot sign up for %s with %s: %s', (entId, aucId, count, message) => {
  expect(() => signUp(entId, {aucId, count})).toThrow(message)
})

test('at the end the loser has all back, the unpaid is closed, and the winner pays neither margin nor fee twice', () => {
  const {aucId} = addAuction({goodsName: '重废', unitPrice: 3000, marketServiceFeeRatio: 1})
  const before = balanceOf(ent.twinA)
  for (const entId of [ent.twinA, ent.twinB]) pay(signUp(entId, {aucId, count: 10}))
  const unpaid = signUp(ent.ordinary, {aucId, count: 10})
  expect(balanceOf(ent.twinA).availableAmount).toBe(before.availableAmount - 5300)

  bid(aucId, ent.twinB, 4000)
  clock.advance(3 * hour)
  expect(balanceOf(ent.twinA)).toEqual(before)
  expect(unpaid.closed).toBe(true)
  const order = orderOfAuction(aucId)!
  expect(orderPayableOf(order, 'buy')?.lines).toEqual({bond: 0, fee: 100})
  for (const side of ['buy', 'sale'] as const) pay(orderPayableOf(order, side)!)
  dissolveContract(contractOf(order))
  expect(heldOf(order.signUpMargin!)).toBe(0)
})

test('a page that asks for an earlier sign-up does not pay the one that took its place', async () => {
  const {aucId} = addAuction({goodsName: '重废', unitPrice: 3000})
  const [earlier, later] = [10, 20].map(count => payInfoOf(signUp(ent.twinB, {aucId, count})))
  const paying = ({bizCode, payServiceType}: PayInfo) =>
    ask(memberNamed('ruifeng'), Pay.payment, {bizCode, payServiceType, currentPayAmount: 5000, password: '135790'})
  await expect(paying(earlier!)).rejects.toThrow('未找到待支付的款项')
  await paying(later!)
  expect(signOf(aucId, ent.twinB)).toMatchObject({status: SignStatus.signedUp, count: 20})
})

test("the winner's order goes to the sign-up's address, and asks for no margin that was paid offline", () => {
  const {aucId} = addAuction({
    goodsName: '重废',
    unitPrice: 3000,
    buyerDepositType: MarginWay.offline,
    distributionType: DistributionType.sellerDelivers,
  })
  const deliverAddr = '安徽省 安庆市 大观区集贤路8号'
  signUp(ent.twinB, {aucId, count: 10, deliverAddr})
  reviewSignUp(signOf(aucId, ent.twinB)!.signId, true)

  bid(aucId, ent.twinB, 4000)
  clock.advance(3 * hour)
  const order = orderOfAuction(aucId)!
  expect([order.deliverAddr, orderPayableOf(order, 'buy')?.lines.bond]).toEqual([deliverAddr, 0])
})

test('a seeded margin is frozen while its auction runs, and free again once that is lost', () => {
  const held = (aucId: number) => heldOf(payableOf('signUp', aucId, ent.rival)!)
  expect([held(auc.bidding), held(auc.dealt)]).toEqual([auctionById(auc.bidding).buyerDeposit, 0])
})

test('an advance that was paid at the sign-up counts: the order asks for the rest, and a breach finds it held', () => {
  const terms = {paymentType: PaymentType.ratioAdvance, buyerDeposit: 20}
  const winners = [1, 2].map(() => {
    const {aucId} = addAuction({goodsName: '重废', unitPrice: 3000, ...terms})
    pay(signUp(ent.twinB, {aucId, count: 10}))
    bid(aucId, ent.twinB, 4000)
    return aucId
  })
  clock.advance(3 * hour)
  const [paid, lapsing] = winners.map(aucId => orderOfAuction(aucId)!)
  expect(orderPayableOf(paid!, 'buy')?.lines).toMatchObject({advance: 2000})

  pay(orderPayableOf(paid!, 'buy')!)
  if (orderPayableOf(paid!, 'sale')) pay(orderPayableOf(paid!, 'sale')!)
  const {order, conCode} = contractOf(paid!)
  expect([heldOf(order.signUpMargin!), payableOf('advance', conCode)?.lines]).toEqual([0, {advance: 32_000}])

  clock.advance(3 * day)
  expect(breaches.find(({id}) => id === lapsing!.breachId)?.deposits.buy).toBe(6000)
})

test('a rejection pays the fee back and allows another try, which the end of the auction rejects too', () => {
  const aucId = auc.assetOfflineMargin
  const offline = {aucId, count: 1, assetAucOfflineStatus: OfflineStatus.offline}
  const before = balanceOf(ent.twinB)
  pay(signUp(ent.twinB, offline))
  const {signId} = signOf(aucId, ent.twinB)!
  reviewSignUp(signId, false)
  expect(balanceOf(ent.twinB)).toEqual(before)
  expect(() => reviewSignUp(signId, true)).toThrow('无需审核')

  pay(signUp(ent.twinB, offline))
  expect(signOf(aucId, ent.twinB)?.status).toBe(SignStatus.inReview)
  clock.advance(auctionById(aucId).endsAt - clock.now())
  expect(signOf(aucId, ent.twinB)?.status).toBe(SignStatus.rejected)
  expect(balanceOf(ent.twinB)).toEqual(before)
})

test('who had signed up for a withdrawn auction is told, has all back, and may sign up when it comes again', () => {
  const before = balanceOf(ent.twinB)
  const auction = addAuction({goodsName: '重废', unitPrice: 3000, beginsAt: clock.now() + hour})
  const {aucId} = auction
  pay(signUp(ent.twinB, {aucId, count: 10}))
  auction.status = OfferStatus.withdrawn
  auctionChanged(auction)
  expect(balanceOf(ent.twinB)).toEqual(before)
  expect(lettersOf(ent.twinB)[0]?.title).toBe('【秒杀撤回】')

  auction.status = OfferStatus.inPlatformReview
  reviewOffer(auction)
  expect(signOf(aucId, ent.twinB)?.status).toBe(SignStatus.cancelled)
  expect(() => pay(signUp(ent.twinB, {aucId, count: 10}))).not.toThrow()
})
