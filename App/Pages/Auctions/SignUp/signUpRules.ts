import {advanceWarning} from '@/Components/Lot/advance'
import {type AuctionDetail, AuctionOf, AuctionStatus, DealPrice, MarginWay, SignStatus} from '@/Service/records/auction'
import {DeliveryType} from '@/Service/records/lot'
import {allowsInstalments} from '@/Service/records/pay'
import {isMainAccount} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import type {Check} from '@/Utils/checks'
import {is, isYes} from '@/Utils/codes'
import {phrase} from '@/Utils/words'

/**
 * A member who is signed up is 'waiting' until the bidding runs. A guest is offered the sign-up, which leads to the
 * login first, and a sub-account reads that its main account has to do it.
 */
export function signUpStanding(
  {status, entId, auctionSignDTO: sign}: Pick<AuctionDetail, 'status' | 'entId' | 'auctionSignDTO'>,
  user: Pick<UserInfo, 'usrRoleType' | 'entId'> | null,
) {
  if (!user) return 'open'
  if (is(user.entId, entId)) return undefined
  if (is(sign?.status, SignStatus.inReview)) return 'inReview'
  if (is(sign?.status, SignStatus.signedUp)) return is(status, AuctionStatus.bidding) ? undefined : 'waiting'
  if (!isMainAccount(user)) return 'mainOnly'
  return is(sign?.status, SignStatus.rejected) ? 'rejected' : 'open'
}

/** A sub-account hears from the detail alone that its main account has signed up. Pushes may come by the second. */
export const awaitsMainAccount = (auction: AuctionDetail, user: UserInfo | null, age: number) =>
  age > 10_000 && signUpStanding(auction, user) === 'mainOnly'

type Bounds = Pick<AuctionDetail, 'aucMiniturnover' | 'aucTurnover'>

export const boundsOf = ({aucMiniturnover, aucTurnover}: Bounds) => ({
  min: Number(aucMiniturnover) || 0,
  max: Number(aucTurnover) || 0,
})

/** What a quantity out of bounds becomes when its field is left, and what the member is told. */
export function correctionOf(count: number, auction: Bounds) {
  const {min, max} = boundsOf(auction)
  if (count > max) return {count: max, toast: '采购量 不可大于最大量'}
  return count < min ? {count: min, toast: '采购量 不可小于起订量'} : undefined
}

export function quantityChecks(count: number, auction: Bounds): Check[] {
  const {min, max} = boundsOf(auction)
  return [
    [count > max, '采购量不能大于可购买量'],
    [count < min, '采购量不能小于起订量'],
  ]
}

const pricingRisks: Record<number, string> = {
  [DealPrice.average]: '均价成交最终成交价是以所有成交买家的出价总额之和，除以总成交量，请接受再出价',
  [DealPrice.highest]: '最高价成交 最终成交价是以所有成交买家中的最高出价进行成交，请接受再出价',
  [DealPrice.lowest]: '最低价成交 最终成交价是以所有成交买家中的最低出价进行成交，请接受再出价',
}

type Terms = Pick<AuctionDetail, 'paymentType' | 'deliveryType' | 'choosePriceStatus' | 'choosePriceType'>

/** The gravest risk of an auction's terms, if there is one. */
export function riskOf({paymentType, deliveryType, choosePriceStatus, choosePriceType}: Terms) {
  if (allowsInstalments(paymentType)) return advanceWarning(paymentType)
  if (is(deliveryType, DeliveryType.offline)) return '线下交收成交后，交收风险需买卖双方自负，请慎重选择。'
  return isYes(choosePriceStatus) ? pricingRisks[choosePriceType] : undefined
}

type Signed = Pick<AuctionDetail, 'assetAucStatus' | 'buyerDepositType' | 'finishTime'>

/** What the member reads on coming back from a sign-up; `chosenWay` is the margin way picked for an asset auction. */
export function outcomeOf({assetAucStatus, buyerDepositType, finishTime}: Signed, chosenWay?: number | null) {
  const isGoods = is(assetAucStatus, AuctionOf.goods)
  const paidOnline = is(buyerDepositType, MarginWay.online) || (!isGoods && is(chosenWay, MarginWay.online))
  if (isGoods && paidOnline) return {title: '已支付，秒杀报名成功', note: phrase('请于 ', finishTime, ' 前参与秒杀')}
  return {title: '报名申请已提交，待审核', note: paidOnline ? undefined : '注：请确保已经线下支付保证金'}
}

export const marketOutcomeOf = ({buyerDepositType, finishTime}: Signed) =>
  is(buyerDepositType, MarginWay.online)
    ? {title: '已支付，竞价直采报名成功', note: phrase('请于 ', finishTime, ' 前参与竞价直采')}
    : {title: '报名申请已提交，待审核', note: '注：请确保已经线下支付保证金'}
