import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import type {GoodsSubscription} from '@/Service/records/lot'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {table} from '../core/store'
import {isPremium, type Member} from '../members/members'

const subscriptions = table<GoodsSubscription & {entId: number}>()

export const subscribes = (viewer: Member | undefined, goodsId: number) =>
  subscriptions.some(held => held.entId === viewer?.entId && Number(held.goodsId) === goodsId)

answer(
  PremiumUser.subThis,
  ({member, body}) => {
    if (!isPremium(member)) refuse('请先开通高级会员')
    const isNew = !subscribes(member, Number(body.goodsId))
    if (isNew) subscriptions.push({...body, entId: member.entId})
    return {result: isNew}
  },
  {right: 'member:subscription:subThis'},
)
