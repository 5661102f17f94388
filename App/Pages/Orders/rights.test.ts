import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {mayConfirmReceipt, mayOpenOrder} from './rights'

// biome-ignore format: one case a line
test.each<RightCase>([
  ['opening an order: buy', can => mayOpenOrder('buy', can), ['buy:orderManager:getTrdOrderDetail']],
  ['opening an order: sale', can => mayOpenOrder('sale', can), ['sale:orderManager:getTrdOrderDetail']],
  ['确认收款', can => mayConfirmReceipt(can), ['sale:orderManager:orderConfirmPay']],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
