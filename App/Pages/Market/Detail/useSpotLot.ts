import {useLoad} from '@/Data/useLoad'
import type {Answer} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import {lotOrLeave} from '../Deal/lotOrLeave'
import type {SpotLot} from './spotTerms'

/** Loads a lot on every focus. */
export const useSpotLot = <Kind extends SpotLot>(id: Id, ask: (id: Id) => Promise<Answer<Kind>>) =>
  useLoad({load: () => lotOrLeave(() => ask(id))})
