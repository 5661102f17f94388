/*
 * Serves both sides of a sign-up: a buyer asks what it costs and signs up, and the selling
 * enterprise reviews those with an offline margin. The seller's list, counts, detail and decision
 * all draw on `toReview`, so they agree on which sign-ups the seller may see. `signUp` and
 * `reviewSignUp` carry out the changes, after the checks made here.
 */
import {Auction} from '@/Service/endpoints/Auction'
import {MarginWay, SignStatus} from '@/Service/records/auction'
import {type ReviewedSign, ReviewStatus} from '@/Service/records/signUp'
import {isMainAccount} from '@/Service/records/standing'
import {timeText} from '../core/clock'
import {answer} from '../core/handlers'
import {holds, pageOf, within} from '../core/paging'
import {found, refuse} from '../core/refuse'
import {auctionById, type StoredSign, signs} from '../lots/auctions'
import {checkMayTrade} from '../lots/gates'
import {enterprise, type Member} from '../members/members'
import {payInfoOf} from '../money/payInfo'
import {marginWayOf, reviewSignUp, signCodeOf, signUp, signUpAmounts} from './signUps'

// A count that is missing or not a number turns into NaN and then 0, so `signUpAmounts` gets a
// number in either case.
answer(Auction.countPrice, ({body}) => {
  const auction = auctionById(body.aucId)
  return signUpAmounts(auction, Number(body.count) || 0, marginWayOf(auction, body.assetAucOfflineStatus))
})

answer(Auction.aucSign, ({body, member}) => {
  if (!isMainAccount(member)) refuse('请使用主账号报名')
  checkMayTrade(member, 'buy')
  // An auction that has a `listing` is answered as if it did not exist. This and the checks above
  // precede `signUp`, so a refusal leaves no sign-up behind.
  if (auctionById(body.aucId).listing) refuse('竞价不存在')
  return payInfoOf(signUp(member.entId, body))
})

/**
 * This is a filter as well as a translation: `toReview` keeps only statuses that are keys here. An
 * unpaid sign-up has no entry and stays out of the seller's sight; a new key would bring its
 * sign-ups into list and counts.
 */
const reviewStates: Record<number, number> = {
  [SignStatus.inReview]: ReviewStatus.awaited,
  [SignStatus.signedUp]: ReviewStatus.approved,
  [SignStatus.rejected]: ReviewStatus.rejected,
}

/**
 * Two enterprises meet in one row: `entName` is the applicant's, while `username`, like `sellerId`
 * and `sellerName`, is the seller's. Before the review `buyerDepositApplyTime` is an empty text.
 */
function reviewRow(sign: StoredSign): ReviewedSign {
  const {signId, entId, count, buyerDepositApplyRemark} = sign
  const auction = auctionById(sign.aucId)
  const {aucCode, goodsName, coverImgUrl, unitName, bondType, buyerDeposit, projectName} = auction
  return {
    ...{signId, entId, count, buyerDepositApplyRemark},
    ...{aucCode, goodsName, coverImgUrl, unitName, bondType, buyerDeposit, projectName},
    signCode: signCodeOf(sign),
    applicantTime: timeText(sign.createdAt),
    gmtCreate: timeText(sign.createdAt),
    buyerDepositApplyStatus: reviewStates[sign.status],
    buyerDepositApplyTime: sign.reviewedAt ? timeText(sign.reviewedAt) : '',
    entName: enterprise(entId).entName,
    sellerId: auction.entId,
    sellerName: auction.entName,
    username: enterprise(auction.entId).username,
    price: auction.unitPrice,
    bondPrice: signUpAmounts(auction, count, sign.marginWay).bondPrice,
  }
}

/** The offline-margin sign-ups for the member's own auctions, newest first. */
const toReview = (seller: Member) =>
  signs
    .filter(sign => sign.marginWay === MarginWay.offline && sign.status in reviewStates)
    .filter(sign => auctionById(sign.aucId).entId === seller.entId)
    .sort((a, b) => b.createdAt - a.createdAt || b.signId - a.signId)
    .map(reviewRow)

/**
 * Searching the seller's own rows is the access check: a sign-up for another seller's auction, or
 * one with an online margin, is refused like an unknown id.
 */
const ownRow = (seller: Member, signId: number) =>
  found(
    toReview(seller).find(row => row.signId === signId),
    '报名记录不存在',
  )

/**
 * Each name must exist in both the request and the row, as the search compares `body[key]` with
 * `row[key]`.
 */
const searched = ['aucCode', 'goodsName', 'entName', 'projectName', 'username'] as const

answer(
  Auction.getAuctionSignListForAllpy,
  ({body, query, member}) => {
    // A row must pass all the tests. A missing status list lets each state through, but an empty
    // one matches nothing.
    const rows = toReview(member).filter(
      row =>
        (!body.statusList || body.statusList.includes(row.buyerDepositApplyStatus!)) &&
        searched.every(key => holds(body[key], row[key])) &&
        within(row.applicantTime, body.applicantTimeBegin, body.applicantTimeEnd),
    )
    return pageOf(rows, query)
  },
  {right: 'sale:auctionApplicationApproval:getAuctionSignList'},
)

answer(Auction.getapplyAuctionSignStatusCount, ({member}) => {
  const rows = toReview(member)
  // The answer goes by position: first the number of all rows, then one for each review state in
  // the order of `ReviewStatus`. A state without rows still gives its 0, which keeps the later
  // numbers in place.
  const byState = Object.values(ReviewStatus).map(state => rows.filter(row => row.buyerDepositApplyStatus === state))
  return [rows, ...byState].map(({length}) => ({statusCount: length}))
})

answer(Auction.getSignDetail, ({id, member}) => ownRow(member, id), {
  right: 'sale:auctionApplicationApproval:getSignDetail',
})

answer(
  Auction.applyAuctionSign,
  ({body: {signId, applyStatus, buyerDepositApplyRemark = ''}, member}) => {
    // `ReviewStatus.awaited` is a state but not a decision, so it is refused here along with
    // unknown values.
    if (applyStatus !== ReviewStatus.approved && applyStatus !== ReviewStatus.rejected) refuse('审核结果有误')
    if (buyerDepositApplyRemark.length > 200) refuse('驳回原因不能超过200字')
    // `ownRow` is called for its refusal: it throws before `reviewSignUp` runs if the sign-up is
    // not among the seller's rows.
    reviewSignUp(ownRow(member, Number(signId)).signId, applyStatus === ReviewStatus.approved, buyerDepositApplyRemark)
    return {result: true}
  },
  {right: 'sale:auctionApplicationApproval:applyAuctionSign'},
)
