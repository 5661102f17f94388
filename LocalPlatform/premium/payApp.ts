// The page that plays Alipay and WeChat Pay for a build without them. It posts what the real app would answer.
import {html} from 'hono/html'
import {clock, timeText} from '../core/clock'
import {site} from '../core/site'
import {table} from '../core/store'
import {article, button, service} from '../h5/parts'
import {shell} from '../h5/shell'
import {premiumOrders, type StoredPremiumOrder, settlePremiumOrder} from './membership'

/**
 * A queue: each payment takes the oldest entry, so two delays set in a row apply to the next two
 * payments.
 */
const delays = table<number>()
/**
 * Delivered notices are not removed. That is harmless only because `settlePremiumOrder` ignores an
 * order already paid.
 */
const notices = table<{order: StoredPremiumOrder; dueAt: number}>()

/** The notice of the next payment reaches the platform so many milliseconds after the member has paid. */
export const delayNextPayNotice = (ms: number) => delays.push(ms)

clock.follow(() => {
  for (const {order, dueAt} of notices) if (dueAt <= clock.now()) settlePremiumOrder(order)
})

const answers = {
  alipay: {
    cancelled: {resultStatus: '6001', memo: '用户取消'},
    // `result` is JSON text inside an object that is itself turned into JSON for the button, so
    // its reader has to parse twice.
    paid: ({premiumOrderCode}: StoredPremiumOrder) => ({
      resultStatus: '9000',
      result: JSON.stringify({alipay_trade_app_pay_response: {out_trade_no: premiumOrderCode, timestamp: timeText()}}),
    }),
  },
  weChat: {cancelled: {errCode: -2}, paid: () => ({errCode: 0})},
}

// One route plays both apps: `order` in the query means Alipay, `prepayId` WeChat, and either
// holds the order's secret. The same choice decides the shape of the answer.
site.on(['GET', 'POST'], '/pay-app', context => {
  const {order: alipayOrder, prepayId} = context.req.query()
  const order = premiumOrders.find(({secret}) => secret === (alipayOrder ?? prepayId))
  if (!order) return context.html(shell(article('订单不存在', '请返回后重试', {})))

  const {cancelled, paid} = answers[alipayOrder ? 'alipay' : 'weChat']
  const points = {订单编号: order.premiumOrderCode, 说明: '此页面由本地平台提供，代替支付应用，不会真实扣款。'}
  const page = (title: string, ...buttons: ReturnType<typeof button>[]) =>
    context.html(shell(service(title, `渡鸥网高级会员 ${order.memberPayPrice}元`, points, ...buttons)))

  // Opening the page only shows the till; the form without an action posts back to the same
  // address, query included, and that post is the payment.
  if (context.req.method === 'GET') {
    const confirm = html`<form method="post" style="display: grid"><button>确认付款</button></form>`
    return page('收银台', confirm, button('取消', JSON.stringify(cancelled), 'hollow'))
  }
  // With nothing queued the notice is due at once; with 5000 queued, five seconds later. The
  // success page is shown either way, so the member can return while the order is still unpaid.
  notices.push({order, dueAt: clock.now() + (delays.shift() ?? 0)})
  return page('付款成功', button('返回商家', JSON.stringify(paid(order))))
})
