import {useEffect, useState} from 'react'
import {openChannel} from '@/Service/openChannel'
import type {PortalLists} from '@/Service/records/home'
import {readList} from './rules'

const nothingYet: PortalLists = {current_zb: [], current_gp: [], current_jp: []}

/** The latest lists of the portal channel, over a connection of the caller's own. They stay while it is not `open`. */
export function usePortal(open: boolean) {
  const [lists, setLists] = useState(nothingYet)

  useEffect(() => {
    if (!open) return
    const replace = (event: string) => (payload: unknown) => {
      const list = readList(payload)
      if (list) setLists(shown => ({...shown, [event]: list}))
    }
    const listeners = Object.fromEntries(Object.keys(nothingYet).map(event => [event, replace(event)]))
    return openChannel({type: 'portalInfo'}, listeners).close
  }, [open])

  return lists
}
