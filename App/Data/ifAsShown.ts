import {type Answer, type Failure, failed} from '@/Service/answer'
import {sendUnless} from '@/Service/doubts'
import {showToast} from '@/State/feedback'

/** The record as `shown`, how it reads `now`, and those of its `terms` that must still be the same. */
export type Agreed<Record> = {shown: Record; now: () => Promise<Answer<Record>>; terms: (record: Record) => unknown}

/** Nothing went out. A question about it makes way, as after a lost answer, for the record under it tells. */
export const outdated: Failure = {resCode: 409, lost: true}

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
    return outdated
  }
  return sendUnless(objects, send)
}
