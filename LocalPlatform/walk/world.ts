// A small market: a few members with their accounts, rich or poor, and a lot on each kind of terms.

import {Bank} from '@/Service/records/funds'
import {BidType, BondType, Channel, DeliveryType, PaymentType} from '@/Service/records/lot'
import {Expiry} from '@/Service/records/posting'
import {clock, day, hour, timeText} from '../core/clock'
import {emptyStore} from '../core/store'
import {addAuction} from '../lots/auctions'
import {addListing} from '../lots/listings'
import {addPurchase} from '../lots/purchases'
import {memberNamed} from '../members/members'
import {seedMembers} from '../members/seed'
import {payIn} from '../money/accounts'
import {grantCredit} from '../money/credit'
import type {Dice} from './dice'

/**
 * Exported so that code which uses this market can reckon with the same sum that `openAccounts`
 * grants.
 */
export const creditGranted = 20_000

/**
 * Looked up at each call, so it has to run after `seedMembers`, which is where the market gets its
 * members from.
 */
export const people = () => ['buyer', 'seller', 'rival', 'huaxin', 'ruifeng'].map(memberNamed)

/** Terms under which money moves differently. */
const terms = [
  {},
  {bondType: BondType.amount, buyerDeposit: 3000, sellerDeposit: 2000},
  {paymentType: PaymentType.fullAdvance, buyerDeposit: 100},
  {paymentType: PaymentType.amountAdvance, bondType: BondType.amount, buyerDeposit: 9000, sellerDeposit: 2000},
  {paymentType: PaymentType.ratioAdvance, buyerDeposit: 30},
  {
    deliveryType: DeliveryType.offline,
    receiptTypeStr: '线下开票',
    bondType: BondType.amount,
    buyerDeposit: 0,
    sellerDeposit: 0,
  },
  {sellerServiceFeeStatus: 1},
]

function openAccounts(dice: Dice) {
  // One range of means is drawn for the whole market, and each account then draws its own sum from
  // it. In the poorest range an account may get 0 or 2000, too little for a deposit of 3000; in
  // the richest each gets 1,000,000.
  const means = dice.pick([[0, 2000, 20_000], [20_000, 300_000], [1_000_000]])
  for (const member of people()) {
    const {spabAcc, czcbAcc} = dice.pick([
      {spabAcc: 1, czcbAcc: 1},
      {spabAcc: 1, czcbAcc: 0},
      {spabAcc: 0, czcbAcc: 1},
      {spabAcc: 0, czcbAcc: 0},
    ])
    // Both flags are written even when they are 0, and the phone is cleared without a czcb
    // account, so nothing from the seed contradicts the draw.
    Object.assign(member, {spabAcc, czcbAcc, czcbPhone: czcbAcc ? member.phone : undefined})
    if (spabAcc) payIn(member.entId, dice.pick(means), Bank.pingAn)
    if (czcbAcc) payIn(member.entId, dice.pick(means), Bank.chouzhou)
    if (czcbAcc && dice.chance(0.3)) grantCredit(member.entId, creditGranted)
  }
}

/**
 * The order matters: the store is emptied before members are seeded, and accounts are opened
 * before any lot is added.
 */
export function openMarket(dice: Dice) {
  emptyStore()
  seedMembers()
  openAccounts(dice)
  const traders = people().map(({entId}) => entId)
  // A function and not a constant, so that each lot draws an owner of its own.
  const goods = () => ({goodsName: '重废', instPrice: 3000, instCount: 20, instMincount: 2, entId: dice.pick(traders)})
  // Seven sets of terms, each given to a listing, a purchase and an auction, make 21 lots. The
  // terms are spread last, so they win over the common fields.
  for (const given of terms) {
    addListing({...goods(), ...given})
    addPurchase({...goods(), ...given})
    addAuction({
      ...goods(),
      unitPrice: 3000,
      aucTurnover: 10,
      aucMiniturnover: 2,
      endsAt: clock.now() + dice.from(1, 9) * hour,
      ...given,
    })
  }
  addListing({...goods(), marketInstStatus: Channel.directPurchase})
  addAuction({
    ...goods(),
    unitPrice: 3000,
    aucTurnover: 10,
    aucMiniturnover: 2,
    marketAucStatus: Channel.directPurchase,
  })
  const expiryDate = timeText(clock.now() + day)
  // The minimum is raised from 2 to 20, which equals `instCount`: this listing can only go as a
  // whole.
  addListing({
    ...goods(),
    bidType: BidType.limitedTime,
    bidLadder: 10,
    delayTime: 2,
    expiryType: Expiry.deadline,
    expiryDate,
    instMincount: 20,
  })
  clock.settle()
}
