// The premium membership: the plan on offer, its orders, and what paying one grants.
import {randomUUID} from 'node:crypto'
import {Other} from '@/Service/endpoints/Other'
import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {
  type OrderedPlan,
  PremiumBuy,
  PremiumInvoice,
  type PremiumOrder,
  PremiumPayStatus,
  type PremiumPlan,
} from '@/Service/records/premium'
import {MemberType} from '@/Service/records/user'
import {time2timestamp} from '@/Utils/dates'
import {clock, day, dayText, timeText} from '../core/clock'
import {answer} from '../core/handlers'
import {pageOf, sorted} from '../core/paging'
import {found, refuse} from '../core/refuse'
import {counter, table} from '../core/store'
import {changeAccounts} from '../joining/standing'
import {mainAccount} from '../login/accounts'
import {enterprise, isPremium, type Member, members} from '../members/members'

/** `secret` names the order to its payment app. */
export type StoredPremiumOrder = PremiumOrder & {entId: number; secret: string}

export const premiumOrders = table<StoredPremiumOrder>()
/**
 * Starts away from the 60001 that ends the seeded codes, so that a new order does not share a code
 * with a seeded one of the same day.
 */
const nextNumber = counter(70_001)

const term = {memberPaymentType: '年付', memberDuration: 1, memberDurationUnit: '年'}
/**
 * In yuan. The plan's discount and daily price are written out by hand and follow from it: 1980 of
 * 3600 is 5.5 tenths, and 1980 over 365 days is about 5.4 a day. A new price needs both changed.
 */
const price = 1980
const invitationCodes = ['0000', '2026']

/** Now, for one who is no premium member. */
const endOf = (member: Member) =>
  Math.max(clock.now(), (isPremium(member) && time2timestamp(member.memberExpireTime)) || 0)

/**
 * Renewal opens for the last 30 days: with 31 days left it is refused, with 30 it is allowed.
 */
const mayRenew = (member: Member) => isPremium(member) && endOf(member) - clock.now() <= 30 * day

/**
 * `endDate` counts 365 days from the end of a running membership, or from now without one, so
 * renewing early loses no days.
 */
const planFor = (member: Member): PremiumPlan => ({
  ...term,
  id: 1,
  memberInfoCode: 'HY-YEAR',
  memberType: MemberType.premium,
  memberTypeStr: '高级会员',
  memberOriginalPrice: 3600,
  memberDiscount: 5.5,
  memberPriceStr: '每天约5.4元',
  memberPayPrice: price,
  endDate: dayText(endOf(member) + 365 * day),
  gmtCreate: '2026-01-01 00:00:00',
  status: 1,
})

/**
 * `given` is spread last, so the seed can set its own code, time and pay status. Without it an
 * order on 2026-03-05 gets a code such as HY2026030570001 and starts unpaid, with no invoice
 * requested.
 */
export function addPremiumOrder({entId, username}: Member, given?: Partial<StoredPremiumOrder>) {
  const order: StoredPremiumOrder = {
    ...term,
    entId,
    username,
    secret: randomUUID(),
    premiumOrderCode: `HY${dayText().replaceAll('-', '')}${nextNumber()}`,
    payStatus: PremiumPayStatus.unpaid,
    invoiceStatus: PremiumInvoice.toRequest,
    memberPayPrice: price,
    gmtCreate: timeText(),
    ...given,
  }
  premiumOrders.push(order)
  return order
}

/** The platform prices the order itself, and refuses one that names another price. */
function openOrder(member: Member, plan: OrderedPlan, expectedPrice: number) {
  mainAccount(member)
  if (plan.memberInfoCode !== planFor(member).memberInfoCode) refuse('会员套餐不存在')
  // The expected figure depends on the payment line: Alipay's compares with 1980, WeChat's with
  // 198000.
  if (Number(plan.memberPayPrice) !== expectedPrice) refuse('会员价格已变化，请重新进入')
  // A premium member must be inside the renewal window whatever `payBizType` says. Anyone else is
  // refused only when asking for a renewal.
  if (isPremium(member) ? !mayRenew(member) : plan.payBizType === PremiumBuy.renewal) refuse('当前不可续费')
  return addPremiumOrder(member)
}

/** The payment app's notice has arrived. */
export function settlePremiumOrder(order: StoredPremiumOrder) {
  // The payment page keeps its notices and goes through them again whenever the clock's followers
  // run. Without this return each pass would add another 365 days.
  if (order.payStatus === PremiumPayStatus.paid) return
  order.payStatus = PremiumPayStatus.paid
  // Worked out before the accounts change, from the end still in force: with 10 days left the new
  // end is 375 days away, and after a lapse it is 365 days from now.
  const memberExpireTime = timeText(endOf(enterprise(order.entId)) + 365 * day)
  changeAccounts(order.entId, {memberType: MemberType.premium, memberExpireTime})
}

/** A membership ends with its last day. */
clock.follow(() => {
  for (const member of members) {
    const {memberExpireTime = ''} = member
    // A text comparison: '2026-03-05 10:00:00' is longer than '2026-03-05' and so not less than
    // it, which keeps the membership through that whole day. It ends once the day is '2026-03-06'.
    // A member without an expiry time is left alone.
    if (isPremium(member) && memberExpireTime && memberExpireTime < dayText()) member.memberType = MemberType.ordinary
  }
})

/**
 * An order of another enterprise gives the same answer as a code that does not exist.
 */
export const ownPremiumOrder = ({entId}: Member, code: string) =>
  found(
    premiumOrders.find(order => order.entId === entId && order.premiumOrderCode === code),
    '订单不存在',
  )

answer(PremiumUser.queryMemberInfoList, ({member}) => [planFor(enterprise(member.entId))])

answer(PremiumUser.queryMemberRecord, ({member}) => {
  // Membership is judged by the enterprise's account, so a sub-account sees the same state.
  const main = enterprise(member.entId)
  if (!isPremium(main)) return {renewStatus: 2}
  return {...term, renewStatus: mayRenew(main) ? 1 : 2, memberExpireTime: timeText(endOf(main))}
})

answer(Other.saveBusinessUser, ({body}) => {
  if (!invitationCodes.includes(body.invitationCode)) refuse('邀请码不存在')
  return {result: true}
})

// The secret is handed over as the order text, and the payment page finds the order by it.
answer(PremiumUser.aliAppPay, ({member, body}) => ({body: openOrder(member, body, price).secret}))

answer(PremiumUser.wxAppPay, ({member, body}) => {
  // This line counts in hundredths of a yuan, hence the factor: 1980 becomes 198000.
  const {premiumOrderCode, secret} = openOrder(member, body, price * 100)
  const signed = {
    appId: 'wx-local',
    partnerid: '1900000001',
    nonceStr: randomUUID(),
    pkg: 'Sign=WXPay',
    paySign: 'local',
  }
  // The secret travels as `prepayid`, and the clock's milliseconds are cut to whole seconds and
  // sent as text.
  return {...signed, premiumOrderCode, prepayid: secret, timestamp: String(Math.floor(clock.now() / 1000))}
})

answer(PremiumUser.checkPremiumOrderPayStatus, ({member, body}) => ({
  payStatus: ownPremiumOrder(member, body.premiumOrderCode).payStatus,
}))

// Unpaid orders do not appear. `secret` and `entId` are taken off each row before sorting and
// paging, so neither leaves with the list.
answer(PremiumUser.queryOrderList, ({member, query}) => {
  const paid = premiumOrders.filter(
    ({entId, payStatus}) => entId === member.entId && payStatus === PremiumPayStatus.paid,
  )
  return pageOf(
    sorted(
      paid.map(({entId, secret, ...order}) => order),
      query,
    ),
    query,
  )
})
