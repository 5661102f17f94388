// What a member does to an order, from its card or its detail. Each tells whether the order has changed.

import {run} from '@/Data/run'
import type {Action} from '@/Kit/Button'
import {confirmAndSend} from '@/Kit/dialogs'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import {BizType} from '@/Service/records/common'
import type {TrdOrder} from '@/Service/records/order'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {wait} from '@/Utils/wait'
import {joined} from '@/Utils/words'
import {cancelWarning, type Offer, offlinePayments} from './rules'

/** How long the platform may take to make the contract of a confirmed receipt, and the bank to book a margin. */
export const contractTime = 3500
const bookingTime = 5000

export async function cancelOrder(side: Side, order: TrdOrder) {
  const id = order.trdOrderId
  const isOnOwnRequest = side === 'buy' && is(order.bizType, BizType.purchase)
  const request = isOnOwnRequest ? await run(() => Api.PurBuying.getPurchase({purId: order.bizId})) : {cancelNum: 0}
  if (failed(request)) return false
  const message = cancelWarning(side, order, Number(request.cancelNum) || 0)
  const send = () => (side === 'buy' ? Api.Order.cancelTrdOrder({id}) : Api.Order.cancelTrdOrderSell(id))
  const question = {title: '取消订单', message, ok: '继续取消', cancel: '暂不取消', okFirst: true}
  return confirmAndSend(question, () => run(send, {done: '取消成功'}))
}

export async function sendReceipt({trdOrderId}: TrdOrder): Promise<Answer<boolean>> {
  const answer = await run(() => Api.Order.confirmPay({id: trdOrderId}), {loading: '确认中...'})
  if (failed(answer)) return answer
  showToast(answer.result ? '确认成功' : '确认失败')
  return Boolean(answer.result)
}

/** With vouchers it is confirmed on the screen that shows them, else in a pop-up. */
export async function confirmReceipt(detail: TrdOrder, {modal = false} = {}) {
  if (offlinePayments(detail).length > 0) {
    navigator.navigate('Confirm', {id: detail.trdOrderId})
    return false
  }
  const question = {title: '确认收款', message: '您确定要确认收款？', ok: '继续确认', cancel: '暂不确认'}
  let confirmed = false
  await confirmAndSend({...question, okFirst: true, modal}, async () => {
    const answer = await sendReceipt(detail)
    confirmed = answer === true
    return failed(answer) ? answer : true
  })
  return confirmed
}

export async function topUpMargin({trdOrderId}: TrdOrder) {
  const answer = await run(async () => {
    const sent = await Api.Order.czcbPayComf(trdOrderId)
    if (!failed(sent)) await wait(bookingTime)
    return sent
  })
  // After a lost answer, or unsent after one, nobody knows that it failed.
  if (failed(answer) && answer.lost) return false
  showToast(failed(answer) ? joined('，', answer.message, '补缴保证金失败请联系客服') : '补缴保证金成功')
  return !failed(answer)
}

type Deeds = Partial<Record<Extract<Offer['does'], string>, () => Promise<boolean>>>

/** The offers as buttons, each of which stays busy until the changed order has been read again. */
export const buttonsOf = (offers: Offer[], deeds: Deeds, onChanged: () => unknown): Action[] =>
  offers.map(({text, look, does}) => ({
    text,
    look,
    harmless: typeof does !== 'string',
    run: async () => (typeof does === 'string' ? (await deeds[does]?.()) && onChanged() : navigator.open(does)),
  }))
