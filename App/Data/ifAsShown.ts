import {type Answer, failed} from '@/Service/answer'
import {sendUnless, withheld} from '@/Service/doubts'
import {showToast} from '@/State/feedback'

/** The record as `shown`, how it reads `now`, and those of its `terms` that must still be the same. */
type Agreed<Record> = {shown: Record; now: () => Promise<Answer<Record>>; terms: (record: Record) => unknown}

/**
 * For a send that names only a record, and so agrees to whatever that says by then: it goes out only if the terms are
 * those that the member has seen. Name money, goods, days and duties; what changes by itself would bar the deed for good.
 *
 *     await run(() => ifAsShown({shown: offer, now: load, terms: ({price}) => price}, () => Api.X.agree({id})))
 */
export async function ifAsShown<Record, Data>(
  {shown, now, terms}: Agreed<Record>,
  send: () => Promise<Answer<Data>>,
): Promise<Answer<Data>> {
  async function objects() {
    const record = await now()
    if (failed(record)) return {...record, lost: false}
    if (JSON.stringify(terms(record)) === JSON.stringify(terms(shown))) return undefined
    showToast('内容已更新，请核对后再操作')
    return withheld
  }
  return sendUnless(objects, send)
}
