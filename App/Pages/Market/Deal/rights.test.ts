import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {mayConfirmDeal, mayPlaceOrder} from './rights'

// biome-ignore format: one case a line
test.each<RightCase>([
  ['确定, buying', can => mayConfirmDeal('listing', can), []],
  ['确定, supplying', can => mayConfirmDeal('purchase', can), ['sale:web:purchaseSaveTrdOrder']],
  ['提交订单, buying', can => mayPlaceOrder('listing', can), ['buy:web:saveTrdOrder', 'buy:orderManager:payTrdOrder']],
  ['提交订单, supplying', can => mayPlaceOrder('purchase', can), ['sale:web:purchaseSaveTrdOrder', 'sale:orderManager:payTrdOrder']],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
