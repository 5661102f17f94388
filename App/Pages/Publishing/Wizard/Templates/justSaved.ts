import type {Id} from '@/Service/records/common'

let saved: Id | undefined

/** The editor leaves word of the template that it has saved. */
export function noteSaved(aucRuleTplId: Id) {
  saved = aucRuleTplId
}

/** The wizard hears of it once. */
export function takeSaved() {
  const taken = saved
  saved = undefined
  return taken
}
