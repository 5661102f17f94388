import type {Side} from '@/Service/records/common'
import type {ActionOf} from '@/Service/records/rightCodes'
import {PlanStatus} from '@/Service/records/settlePlan'
import {isAuditor, isMainAccount} from '@/Service/records/standing'
import type {TodayAuctions} from '@/Service/records/today'
import type {MenuNode, UserInfo} from '@/Service/records/user'
import {sideOfSubAccount} from '@/State/rights'
import type {Can} from '@/State/signedIn'
import type {Tone} from '@/Theme/Colors'
import {nameOf} from '@/Utils/codes'

type Account = Pick<UserInfo, 'usrRoleType' | 'auditorChildAccountFlag'> | null

/** A sub-account has the side on which it starts, and no choice. */
export const sidesOf = (user: Account, menus: MenuNode[]): Side[] =>
  user === null || isMainAccount(user) ? ['buy', 'sale'] : [sideOfSubAccount(menus)]

/** An auditor begins every visit on the seller's side; the others where they left off, if they still may. */
export function sideOnVisit(user: Account, menus: MenuNode[], last: Side): Side {
  const sides = sidesOf(user, menus)
  return sides.includes(last) && !isAuditor(user) ? last : sides.at(-1)!
}

/** The right of either side shows a list for both. */
const eitherSide = (code: ActionOf<'buy'> & ActionOf<'sale'>) => (can: Can) => can(`buy:${code}`) || can(`sale:${code}`)

export const seesAuctions = eitherSide('myAssetAuction:getTodayAuction')
export const seesDeliveries = eitherSide('contractManager:getAppletsV2TodaySettList')

export const joinGroups = (groups: TodayAuctions) => Object.values(groups).flatMap(group => group ?? [])

export function contractRoute(side: Side, can: Can) {
  if (side === 'sale' && can('sale:contractManager:getConDetailById')) return 'SaleContractDetail'
  return can('buy:contractManager:getBuyV2ConDetail') ? 'BuyContractDetail' : undefined
}

export function planTag(confirmStatus?: number): {text: string; tone: Tone} {
  switch (nameOf(confirmStatus, PlanStatus)) {
    case 'awaitingSeller':
      return {text: '待确认卖家确认', tone: 'orange'}
    case 'awaitingBuyer':
      return {text: '待买家确认', tone: 'orange'}
    default:
      return {text: '确认完成', tone: 'green'}
  }
}
