/*
 * Keeps what each enterprise has subscribed to, goods or a region, and tells whether a lot falls
 * under it. All reads go through `subscriptionsOf`, so one enterprise's entries stay apart from
 * another's. A region is held as a six-digit code whose trailing pairs of zeros are cut before
 * matching: 130200 becomes 1302 and takes in a yard at 130207, while 130000 takes in all of 13.
 */
import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {type GoodsSubscription, SubscribedTo} from '@/Service/records/lot'
import {is} from '@/Utils/codes'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {removeFrom, table} from '../core/store'
import {isPremium, type Member} from '../members/members'
import {catalogue} from './catalogue'
import type {StoredLot} from './lot'

const subscriptions = table<GoodsSubscription & {entId: number}>()

/**
 * Without an `entId` nothing matches, so a visitor who is not signed in has no subscriptions.
 */
const subscriptionsOf = (entId?: number) => subscriptions.filter(held => held.entId === entId)

export const subscribes = (viewer: Member | undefined, goodsId: number) =>
  subscriptionsOf(viewer?.entId).some(held => is(held.goodsId, goodsId))

/** By its goods, or by a province, city or district in which it lies. */
export const isSubscribed = (viewer: Member, {goodsId, yard}: StoredLot) =>
  subscribes(viewer, goodsId) ||
  subscriptionsOf(viewer.entId).some(
    ({stockAddrId}) => stockAddrId && yard.areaCode.startsWith(String(stockAddrId).replace(/(00){1,2}$/, '')),
  )

const heldAs = (entId: number, named: Pick<GoodsSubscription, 'goodsId' | 'relType' | 'stockAddrId'>) =>
  subscriptionsOf(entId).find(
    held =>
      is(held.relType, named.relType) && (is(held.goodsId, named.goodsId) || is(held.stockAddrId, named.stockAddrId)),
  )

/** False when the enterprise has that subscription already. */
export function subscribe(entId: number, wanted: Partial<GoodsSubscription>) {
  const {goodsId = '', goodsName = '', stockAddrId = '', stockAddrName = ''} = wanted
  // When no type is sent, a `goodsId` makes it a subscription to goods, and its absence one to a
  // region.
  const relType = wanted.relType ?? (goodsId ? SubscribedTo.goods : SubscribedTo.region)
  // Goods need both id and name; a region needs a code of exactly six digits.
  const isWhole = is(relType, SubscribedTo.goods) ? goodsId && goodsName : /^\d{6}$/.test(String(stockAddrId))
  if (!isWhole) refuse('订阅内容有误')
  const subscription = {goodsId, goodsName, relType, stockAddrId, stockAddrName}
  if (heldAs(entId, subscription)) return false
  subscriptions.push({...subscription, entId})
  return true
}

// Only subscribing asks for premium membership; listing and cancelling do not check it.
answer(
  PremiumUser.subThis,
  ({member, body}) => (isPremium(member) ? {result: subscribe(member.entId, body)} : refuse('请先开通高级会员')),
  {right: 'member:subscription:subThis'},
)

answer(
  PremiumUser.delSub,
  ({member, body}) => {
    const held = heldAs(member.entId, body)
    if (held) removeFrom(subscriptions, held)
    return {result: Boolean(held)}
  },
  {right: 'member:subscription:delSub'},
)

answer(PremiumUser.getUserSubList, ({member}) => subscriptionsOf(member.entId).map(({entId, ...held}) => held))

// With nothing typed, every name contains the empty string and the whole catalogue is offered.
answer(PremiumUser.getSubGoodsList, ({values: [typed = '']}) =>
  catalogue
    .filter(({name}) => name.includes(typed))
    .map(({goodsId, name, catName}) => ({goodsId, goodsName: `${catName}-${name}`, realGoodsName: name})),
)
