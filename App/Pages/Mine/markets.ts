import {Right} from '@/State/rights'
import type {checkAuth} from '@/State/signedIn'

export const Market = {direct: 1, centre: 2} as const

export const wizards = {
  listing: {
    right: 'sale:commList',
    route: 'NewListed',
    param: 'marketInstStatus',
    centre: '撮合商城',
    direct: '定价直采',
  },
  auction: {
    right: 'sale:offerAuction',
    route: 'OfferProcess',
    param: 'marketAucStatus',
    centre: '竞价中心',
    direct: '竞价直采',
  },
} as const

export type Wizard = (typeof wizards)[keyof typeof wizards]

/** The one market open to a seller; 'choose' where both are, unless the seller publishes through sub-accounts. */
export function marketFor(wizard: Wizard, has: typeof checkAuth) {
  if (!has(Right.menu, wizard.right)) return undefined
  const direct = has(Right.button, 'sales:tradeSuperMarket')
  const centre = has(Right.button, 'sales:tradeCenterPublish')
  if (direct && centre) {
    const delegates = (['childAccount:tradeChildAccount', 'childAccount:traderMag'] as const).some(code =>
      has(Right.menu, code),
    )
    return delegates ? 'refused' : 'choose'
  }
  if (direct) return Market.direct
  return centre ? Market.centre : undefined
}
