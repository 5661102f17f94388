import type {routes} from '@/routes'
import {disputeVisits} from './disputes'
import {enterpriseVisits} from './enterprise'
import {financingVisits} from './financing'
import {fundVisits} from './funds'
import {generalVisits} from './general'
import {joiningVisits} from './joining'
import {marketVisits} from './markets'
import {postingVisits} from './postings'
import {premiumVisits} from './premium'
import {standingVisits} from './standing'
import {tradeVisits} from './trade'
import type {Visit} from './visit'
import {wizardVisits} from './wizards'

/** Every route, for the tests that open them all and for `npm run picture`. One that is missing does not compile. */
export const visits: {[Name in keyof typeof routes]: Visit<Name>} = {
  ...financingVisits,
  ...enterpriseVisits,
  ...fundVisits,
  ...generalVisits,
  ...joiningVisits,
  ...standingVisits,
  ...tradeVisits,
  ...premiumVisits,
  ...postingVisits,
  ...disputeVisits,
  ...marketVisits,
  ...wizardVisits,
}

export const everyVisit = Object.entries(visits) as [
  keyof typeof routes,
  {as?: string; params?: () => object; startsEmpty?: true},
][]
