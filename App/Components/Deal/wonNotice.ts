import {Right} from '@/State/rights'
import type {Can} from '@/State/signedIn'

/** For whoever has won an auction. Nothing there tells whether its order has been paid meanwhile. */
export const wonNotice = '恭喜中标！订单如未付款，请及时支付，逾期将按违约处理。'

/** Where the notice leads. */
export const mayListOrders = (can: Can) => can('buy:orderManager', Right.menu)
