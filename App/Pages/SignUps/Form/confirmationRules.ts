import {type AuctionDetail, AuctionOf, MarginWay} from '@/Service/records/auction'
import type {Amounts} from '@/Service/records/lot'
import {DistributionType} from '@/Service/records/lot'
import {is} from '@/Utils/codes'

type Terms = Pick<AuctionDetail, 'assetAucStatus' | 'buyerDepositType'>

/**
 * Whether a sign-up is complete without the payment page: its margin goes offline and there is no fee. On an asset
 * auction that takes the member's choice. A quote that names no fee has none.
 */
export function paysNothingOnline(auction: Terms | undefined, marginWay: number, {serviceFeePrice}: Amounts) {
  if (!is(auction?.buyerDepositType, MarginWay.offline) || Number(serviceFeePrice ?? 0) !== 0) return false
  return !is(auction?.assetAucStatus, AuctionOf.asset) || is(marginWay, MarginWay.offline)
}

/** An asset for which no distribution was named is taken away where it stands. */
export const isCollected = (auction?: Pick<AuctionDetail, 'assetAucStatus' | 'distributionType'>) =>
  is(auction?.distributionType, DistributionType.buyerCollects) ||
  (is(auction?.assetAucStatus, AuctionOf.asset) && !Number(auction?.distributionType))

export const freezeNote = (isMarket: boolean) =>
  isMarket
    ? '说明：此单保证金暂时冻结；若未竞买成功，保证金在竞买结束后1-3个工作日原路退还。'
    : '说明：此单保证金和服务费暂时冻结，竞买成功后服务费由平台收取；若未竞买成功，保证金和服务费均在竞买结束后1-3个工作日原路退还。'
