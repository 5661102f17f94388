import {pollPayment} from '@/Components/Pay/pollPayment'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import {mayRepeat} from '@/Service/doubts'
import {nothingToPoll} from '@/Service/records/pay'
import {showToast} from '@/State/feedback'
import {getUserInfo} from '@/State/signedIn'
import {toFen} from '@/Utils/decimal'
import {subjectOf} from './kinds'
import {loadItem} from './loadItem'
import {pages, staysAfter} from './pages'
import {advanceNotice, firstPayment, laterPayment} from './requests'
import {headlineOf, resultOf} from './results'
import {type Entries, type Item, type Terms, termsOf} from './terms'

/** What the page does next. Whatever went wrong, the member has been told. */
type Sequel = 'showResult' | 'showOrder' | 'stay' | 'askAgain' | 'close' | 'closeTwo'

/** Below the page of an order that was just placed lie its goods, which could be ordered again. */
const whenRefused = ({kind, params}: Item) => (kind === 'order' && params.afterForm ? 'showOrder' : 'closeTwo')

/** The step that some kinds take before they are paid; gives a sequel when it stops the payment. */
async function prepare(item: Item, terms: Terms, entries: Entries): Promise<Sequel | undefined> {
  const {kind, params} = item
  if (kind === 'order' && failed(await Api.Pay.checkPayTrdOrder(params.trdOrderId))) return whenRefused(item)
  if (kind === 'advance' && failed(await Api.Pay.updateAdvancePayToPaying(advanceNotice(item, terms, entries)))) {
    return 'askAgain'
  }
  return undefined
}

/** The item as it is now; a failure when it costs another sum than the page shows: a colleague may have paid a part. */
async function unchanged(item: Item, terms: Terms, entries: Entries): Promise<Answer<Item>> {
  // Otherwise the whole sum goes out with the payment, and the platform refuses one that is old.
  if (!item.bill && !terms.typed) return item
  const now = await loadItem(item.route, item.params)
  if (failed(now)) return now
  const {due, later} = termsOf(now, entries, getUserInfo())
  if (later === terms.later && toFen(due) === toFen(terms.due)) return now
  showToast('支付信息已更新,请重新打开支付页面进行支付')
  return {resCode: 409}
}

/** Sends the payment once and follows it to its end. */
export async function sendPayment(shown: Item, terms: Terms, entries: Entries, isOpen: () => boolean): Promise<Sequel> {
  const {kind, route, params} = shown
  const of = subjectOf(kind, params)
  // What lies below tells what has been paid, while the sums on this page are those from before. Below an order's
  // payment may lie the goods, which could be ordered again.
  const toRecord = kind === 'order' ? 'showOrder' : 'close'
  // Asked ahead of the payment's own line, for the step before it may change something too.
  if (!(await mayRepeat('支付', {of}))) return 'askAgain'
  const item = await unchanged(shown, terms, entries)
  // Nothing has gone out: after a dead line what was typed stays for another try.
  if (failed(item)) return item.lost ? 'askAgain' : toRecord
  const stopped = await prepare(item, terms, entries)
  if (stopped) return stopped

  const receipt = await (terms.later
    ? Api.Pay.paymentAgain(laterPayment(item, terms, entries), of)
    : Api.Pay.payment(firstPayment(item, terms, entries), of))
  if (failed(receipt) && receipt.lost) return toRecord
  if (failed(receipt)) return staysAfter(receipt.errorCode, route, kind) ? 'askAgain' : whenRefused(item)

  const end = await pollPayment(receipt, {of, isOpen, waits: pages[route].waits})
  if (end !== 'paid') return end === 'lost' ? toRecord : 'stay'
  const wasPolled = Number(receipt.paySubOrderCode) !== nothingToPoll
  if ((route === 'AllPay' && wasPolled) || !resultOf(item, entries)) showToast(headlineOf(entries.offline))
  return 'showResult'
}
