import type {Side} from '@/Service/records/common'
import type {ActionOf} from '@/Service/records/rightCodes'
import {PlanStatus} from '@/Service/records/settlePlan'
import {isAuditor, isMainAccount} from '@/Service/records/standing'
import type {TodayAuctions} from '@/Service/records/today'
import type {UserInfo} from '@/Service/records/user'
import type {Can} from '@/State/signedIn'
import type {Tone} from '@/Theme/Colors'
import {nameOf} from '@/Utils/codes'

type Account = Pick<UserInfo, 'usrRoleType' | 'auditorChildAccountFlag'> | null

const sellsOnly = (user: Account) => user !== null && !isMainAccount(user)

export const sidesOf = (user: Account): Side[] => (sellsOnly(user) ? ['sale'] : ['buy', 'sale'])

/** Sub-accounts and auditors begin every visit on the seller's side; the others where they left off. */
export const sideOnVisit = (user: Account, last: Side): Side => (sellsOnly(user) || isAuditor(user) ? 'sale' : last)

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
