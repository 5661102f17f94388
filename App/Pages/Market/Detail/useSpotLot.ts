import {useLoad} from '@/Data/useLoad'
import {type Answer, failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import {lotWithdrawn} from '@/Service/records/lot'
import {topScreen} from '@/State/navigator'
import {is} from '@/Utils/codes'
import type {SpotLot} from './spotTerms'

/** Loads a lot on every focus, and leaves one that has been withdrawn. */
export const useSpotLot = <Kind extends SpotLot>(id: Id, ask: (id: Id) => Promise<Answer<Kind>>) =>
  useLoad({
    async load() {
      const screen = topScreen()
      const lot = await ask(id)
      if (failed(lot) && is(lot.errorCode, lotWithdrawn)) screen.leave()
      return lot
    },
  })
