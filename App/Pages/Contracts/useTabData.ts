import {useEffect, useEffectEvent} from 'react'
import {useLoad} from '@/Data/useLoad'
import type {Answer} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'

export type TabProps = {
  side: Side
  contract: Contract
  /** Reads the contract again, and after it the tab's own data. */
  reload: () => Promise<unknown>
}

/** Loads what a tab shows: when it becomes `due`, and after each load of the contract while it is. */
export function useTabData<Data>(contract: Contract, load: () => Promise<Answer<Data>>, due = true) {
  const loaded = useLoad({key: contract.conId, load, enabled: false})
  const follow = useEffectEvent((_contract: Contract) => void loaded.reload({quiet: loaded.data !== undefined}))
  useEffect(() => {
    if (due) follow(contract)
  }, [contract, due])
  return {...loaded, loading: loaded.loading || (due && !loaded.data && !loaded.failure)}
}
