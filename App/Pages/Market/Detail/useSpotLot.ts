import {useEffect, useEffectEvent} from 'react'
import {useLoad} from '@/Data/useLoad'
import {type Answer, errorCode, failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import {lotWithdrawn} from '@/Service/records/lot'
import {useFocused} from '@/State/focus'
import {navigator, tabs} from '@/State/navigator'
import type {SpotLot} from './spotTerms'

/** Loads a lot on every focus. A lot that cannot be had takes the user away: back when it is withdrawn, else home. */
export function useSpotLot<Kind extends SpotLot>(id: Id, ask: (id: Id) => Promise<Answer<Kind>>) {
  const loaded = useLoad({
    async load() {
      const lot = await ask(id)
      return failed(lot) ? lot : {...lot, leftCount: Number(lot.leftCount), instMincount: Number(lot.instMincount)}
    },
  })

  const {failure} = loaded
  const focused = useFocused()
  const leave = useEffectEvent((code: number) => {
    if (!focused || code === errorCode.loginEnded) return
    if (code === lotWithdrawn) navigator.goBack()
    else navigator.toTab(tabs.home)
  })
  useEffect(() => {
    if (failure) leave(Number(failure.errorCode))
  }, [failure])

  return loaded
}
