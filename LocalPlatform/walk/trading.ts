// Deals, their payment, and the members' own money.

import {Auction} from '@/Service/endpoints/Auction'
import {Contract} from '@/Service/endpoints/Contract'
import {CZBank} from '@/Service/endpoints/CZBank'
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {Order} from '@/Service/endpoints/Order'
import {Pay} from '@/Service/endpoints/Pay'
import {PurBuying} from '@/Service/endpoints/PurBuying'
import {liveStatuses, OfferStatus} from '@/Service/records/auction'
import {Bank, type BankType, ConfirmStatus} from '@/Service/records/funds'
import {ListingStatus} from '@/Service/records/listing'
import {OrderStatus} from '@/Service/records/order'
import {allowsInstalments, BankSms} from '@/Service/records/pay'
import {hasAccountAt} from '@/Service/records/standing'
import {Review, WithdrawalStatus} from '@/Service/records/withdrawal'
import {roundTo} from '@/Utils/decimal'
import {clock, hour} from '../core/clock'
import {cardsOf} from '../funds/chouzhou'
import {checkMayClose} from '../funds/holders'
import {exemptFromSms, withdrawals} from '../funds/withdrawals'
import {auctions, biddings, bidsOn, limitedSales, type StoredAuction, signedUpFor} from '../lots/auctions'
import {checkMayTrade} from '../lots/gates'
import {listings} from '../lots/listings'
import {purchases} from '../lots/purchases'
import {enterprise, type Member} from '../members/members'
import {lastSmsCode} from '../members/sms'
import {balanceOf, flows, payIn} from '../money/accounts'
import {kinds} from '../money/kinds'
import {isSettled, type Payable, payables, unpaidOf} from '../money/payables'
import {majorOrderCodeOf, payInfoOf} from '../money/payInfo'
import {newDraft, submit} from '../postings/course'
import {postingKinds} from '../postings/kinds'
import {awaitsPayment} from '../trade/orders'
import {orders} from '../trade/store'
import {ask, staff} from './asking'
import {deed} from './deed'
import type {Dice} from './dice'
import {people} from './world'

const deliverAddr = '河北省唐山市丰南区'
const banks = [Bank.pingAn, Bank.chouzhou]

const onSale = () => listings.filter(({status}) => status === ListingStatus.onSale)
const live = (lots: StoredAuction[]) => lots.filter(({status}) => liveStatuses.includes(status))
const signedUp = () => live(biddings()).flatMap(lot => signedUpFor(lot.aucId).map(({entId}) => ({lot, entId})))
const countFrom = (least: number, dice: Dice) => least + dice.from(0, 6) / 2

const dealing = [
  deed(3, onSale, ({instId: bizId, instMincount}, dice) =>
    ask(dice.pick(people()), GoodsInStock.saveTrdOrder, {bizId, count: countFrom(instMincount, dice), deliverAddr}),
  ),
  deed(
    2,
    () => purchases,
    ({purId: bizId, instMincount}, dice) =>
      ask(dice.pick(people()), PurBuying.saveTrdOrder, {bizId, count: countFrom(instMincount, dice), deliverAddr}),
  ),
  deed(
    4,
    () => live(auctions),
    ({aucId, aucMiniturnover}, dice) =>
      ask(dice.pick(people()), Auction.aucSign, {aucId, count: countFrom(aucMiniturnover, dice), deliverAddr}),
  ),
  deed(5, signedUp, ({lot, entId}, dice) => {
    const price = (bidsOn(lot.aucId)[0]?.price ?? lot.unitPrice) + dice.from(0, 3) * lot.bidLadder
    const line = lot.listing ? GoodsInStock.goodsInstAucBid : Auction.aucBid
    return ask(enterprise(entId), line, {aucId: lot.aucId, price})
  }),
  deed(
    1,
    () => live(limitedSales),
    ({aucId, unitPrice}, dice) =>
      ask(dice.pick(people()), GoodsInStock.signAndBid, {aucId, actPrice: unitPrice + 10 * dice.from(0, 5)}),
  ),
  deed(
    1,
    () => auctions,
    (lot, dice) => {
      const {auction} = postingKinds
      const member = dice.pick(people())
      const [beginsAt, endsAt] = [clock.now() + hour, clock.now() + dice.from(2, 9) * hour]
      const copy = Object.assign(newDraft(auction, member, lot), {beginsAt, endsAt, plannedEnd: endsAt})
      auction.lots.push(copy)
      return staff(`${member.username} publishes ${copy.aucId} like ${lot.aucId}`, () => {
        checkMayTrade(member, 'sale')
        submit(auction, copy, member)
      })
    },
  ),
  deed(
    1,
    () => auctions.filter(({status}) => status === OfferStatus.notStarted),
    ({aucId, entId}) => ask(enterprise(entId), Auction.cancelOnShelfAuc, aucId),
  ),
  deed(
    1,
    () => auctions.filter(({status}) => status === OfferStatus.unpaid),
    ({aucId, entId}) => ask(enterprise(entId), Auction.deleteAuction, aucId),
  ),
]

const open = () => payables.filter(payable => !payable.closed && !isSettled(payable))

async function bankCode(member: Member, kvrBizType: number | string) {
  await ask(member, Pay.sendChouZhouVerifySign, {mobile: member.czcbPhone, kvrBizType})
  return lastSmsCode(member.phone)
}

async function payPart(payable: Payable, dice: Dice) {
  const member = enterprise(payable.payer)
  const {kind, payments, bizCode, paymentType} = payable
  const {anyBank, offline, byPassword, payServiceType} = kinds[kind]
  const bankType = anyBank
    ? dice.pick(banks.filter(bank => hasAccountAt(member, bank)))
    : payInfoOf(payable).sellerPayBankType
  const inParts = kind === 'advance' || (offline && allowsInstalments(paymentType))
  const unpaid = unpaidOf(payable)
  const amount = inParts && dice.chance(0.4) ? roundTo(unpaid / dice.from(2, 4), 2) : unpaid
  const isOffline = offline && dice.chance(0.2)
  const bySms = bankType === Bank.chouzhou && !byPassword && !isOffline
  const onCredit = kind === 'bill' && bySms && dice.chance(0.4)
  const body = {
    currentPayAmount: amount,
    bankType,
    isOnline: isOffline ? '2' : '1',
    onlinePayUrl: 'slip.png',
    verifyCode: bySms ? await bankCode(member, kind === 'bill' ? BankSms.bill : BankSms.payment) : undefined,
    applyTransAmount: onCredit ? Math.min(amount, 5000) : undefined,
  }
  const password = member.payPassword
  return payments.length > 0 && kind !== 'advance'
    ? ask(member, Pay.paymentAgain, {...body, majorOrderCode: majorOrderCodeOf(payable), payPassword: password})
    : ask(member, Pay.payment, {...body, bizCode, payServiceType, mergeFlag: 1, payDetailList: [], password})
}

const unconfirmed = () =>
  flows.filter(({confirmStatus, flowBizType}) => flowBizType && confirmStatus === ConfirmStatus.awaited)
const accountsOpen = () =>
  people().flatMap(member => banks.filter(bank => hasAccountAt(member, bank)).map(bankType => ({member, bankType})))

const paying = [
  deed(10, open, payPart),
  deed(8, () => open().slice(-3), payPart),
  deed(1, unconfirmed, ({to, majorCode}) => ask(enterprise(to.entId), Contract.comfirmAdancePayMent, majorCode)),
  deed(2, accountsOpen, ({member, bankType}, dice) => {
    if (!exemptFromSms.includes(member.entId)) exemptFromSms.push(member.entId)
    return ask(member, Pay.realAmountSubmit, {
      currentAmount: String(dice.pick([500, balanceOf(member.entId, bankType).availableAmount])),
      bankType,
      trdAcctId: member.userId,
      payPassword: member.payPassword,
      outPrimaryBankAccount: cardsOf(member.entId)[0]?.primaryAccount,
    })
  }),
  deed(
    1,
    () => withdrawals.filter(row => row.currentStatus === WithdrawalStatus.approved),
    async ({id, entId}) => {
      const verifyCode = await bankCode(enterprise(entId), BankSms.withdrawal)
      return ask(enterprise(entId), CZBank.czcbOutAmount, {id, verifyCode})
    },
  ),
  deed(
    1,
    () => withdrawals,
    ({id, entId}, dice) => {
      const body = {id: Number(id), result: dice.pick(Object.values(Review)), remark: '资料不全'}
      return ask(enterprise(entId), Pay.approveRealAmount, body)
    },
  ),
  deed(2, accountsOpen, ({member, bankType}, dice) => {
    const yuan = dice.pick([3000, 70_000])
    return staff(`${member.username} pays ${yuan} in at bank ${bankType}`, () => payIn(member.entId, yuan, bankType))
  }),
]

const flagOf = (bankType: BankType) => (bankType === Bank.pingAn ? 'spabAcc' : 'czcbAcc')
const emptyAccounts = () =>
  accountsOpen().filter(({member, bankType}) => balanceOf(member.entId, bankType).totalAmount === 0)

const banking = [
  deed(1, emptyAccounts, ({member, bankType}) =>
    staff(`${member.username} closes its account at bank ${bankType}`, () => {
      checkMayClose(member, bankType)
      member[flagOf(bankType)] = 0
    }),
  ),
  deed(1, people, (member, dice) => {
    const bankType = dice.pick(banks)
    return staff(`${member.username} has an account at bank ${bankType}`, () => {
      Object.assign(member, {[flagOf(bankType)]: 1, czcbPhone: member.phone})
    })
  }),
]

const ordering = [
  deed(
    1,
    () => orders.filter(awaitsPayment),
    ({trdOrderId, buyer, seller, status}) =>
      status === OrderStatus.awaitingSupplier
        ? ask(enterprise(seller), Order.cancelTrdOrderSell, trdOrderId)
        : ask(enterprise(buyer), Order.cancelTrdOrder, {id: trdOrderId}),
  ),
  deed(
    3,
    () => orders.filter(({status}) => status === OrderStatus.awaitingReceipt),
    ({trdOrderId, seller}) => ask(enterprise(seller), Order.confirmPay, {id: trdOrderId}),
  ),
  deed(
    2,
    () => orders.filter(({status}) => status === OrderStatus.awaitingSellerMargin),
    ({trdOrderId, seller}) => ask(enterprise(seller), Order.czcbPayComf, trdOrderId),
  ),
]

export const trading = [...dealing, ...paying, ...banking, ...ordering]
