/*
 * Ties each action of the review to the one right it needs, and shows that a rejected sign-up
 * can't be reviewed again, whatever the rights.
 */
import {expect, test} from 'vitest'
import {type ReviewedSign, ReviewStatus} from '@/Service/records/signUp'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {mayOpenSignUp, mayReview} from './rights'

/**
 * Only the status is filled in, as mayReview reads nothing else of the record.
 */
const sign = (buyerDepositApplyStatus: number) => ({buyerDepositApplyStatus}) as ReviewedSign

// biome-ignore format: one case a line
test.each<RightCase>([
  ['opening a sign-up', can => mayOpenSignUp(can), ['sale:auctionApplicationApproval:getSignDetail']],
  ['驳回 and 通过', can => mayReview(sign(ReviewStatus.awaited), can), ['sale:auctionApplicationApproval:applyAuctionSign']],
  ['a second review', can => mayReview(sign(ReviewStatus.rejected), can), 'never'],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
