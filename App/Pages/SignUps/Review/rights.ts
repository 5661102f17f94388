/*
 * Decides who may open a sign-up and who may review it; only the second also looks at the record.
 */
import {type ReviewedSign, ReviewStatus} from '@/Service/records/signUp'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'

export const mayOpenSignUp = (can: Can) => can('sale:auctionApplicationApproval:getSignDetail')

/**
 * The status is asked first, so a sign-up already reviewed is refused without looking up the
 * right.
 */
export const mayReview = (sign: ReviewedSign | undefined, can: Can) =>
  is(sign?.buyerDepositApplyStatus, ReviewStatus.awaited) && can('sale:auctionApplicationApproval:applyAuctionSign')
