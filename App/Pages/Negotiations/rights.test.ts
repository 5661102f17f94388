import {expect, test} from 'vitest'
import {NegotiationStatus} from '@/Service/records/negotiation'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {mayOpenNegotiation, mayOpenOrder} from './rights'

// biome-ignore format: one case a line
test.each<RightCase>([
  ['opening: buy, listing', can => mayOpenNegotiation('buy', 'listing', can), ['buy:web:goodsInstComm']],
  ['opening: buy, purchase', can => mayOpenNegotiation('buy', 'purchase', can), ['buy:negoManager:getTrdPurchaseComm']],
  ['opening: sale, listing', can => mayOpenNegotiation('sale', 'listing', can), ['sale:negoManager:getGoodsInstComm']],
  ['opening: sale, purchase', can => mayOpenNegotiation('sale', 'purchase', can), ['sale:negoManager:getTrdPurchaseComm']],
  ['订单详情: buy', can => mayOpenOrder('buy', NegotiationStatus.dealt, can), ['buy:orderManager:getTrdOrderDetail']],
  ['订单详情: sale', can => mayOpenOrder('sale', NegotiationStatus.dealt, can), ['sale:orderManager:getTrdOrderDetail']],
  ['订单详情, without a deal', can => mayOpenOrder('buy', NegotiationStatus.cancelled, can), 'never'],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
