/*
 * Pins the exact wording of a lot's payment, margin and price-band texts, and how attribute texts
 * are parsed.
 */
import {expect, test} from 'vitest'
import type {Lot} from '@/Service/records/lot'
import {attributes, marginWay, paymentLine, paymentWay, priceBand} from './terms'

const usual = {
  paymentTypeStr: '方式',
  inspectGoodsRatio: 80,
  inspectTicketRatio: 20,
  advancePayTime: 30,
  bondTypeStr: '保证',
  buyerDeposit: 10,
  sellerDeposit: 5,
}
const shares = '验货后付80%，验票后付20%'

// Codes come as numbers or strings and must read alike. Only payment types 1 and 2 name the
// buyer's margin and the shares; a bond type other than 1, even a missing one, counts the deposit
// in percent.
test.each([
  [1, 1, `先款后货(废除)；${shares}`, `方式；${shares}`, '保证；买方10元；卖方5元；'],
  ['2', 2, `先款后货；${shares}`, `方式；${shares}`, '保证；买方10%；卖方5%；'],
  [3, undefined, '预付款-全款', '方式；', '保证；卖方5%；'],
  [4, '1', '预付款-按额度,预付金额10元,余款付款周期30天', '方式；', '保证；卖方5元；'],
  [5, 2, '预付款-按比例,预付比例10%,余款付款周期30天', '方式；', '保证；卖方5%；'],
  [undefined, 2, '', '方式；', '保证；卖方5%；'],
])('payment type %s with bond type %s in words', (paymentType, bondType, ...texts) => {
  const lot = {...usual, paymentType, bondType} as Lot
  expect([paymentLine(lot), paymentWay(lot), marginWay(lot)]).toEqual(texts)
})

// 5% of 3500 is 175, hence 3325 to 3675; a hidden price keeps the percentage but shows no amounts.
test.each([
  [3500, 5, ' ± 5% (¥ 3325.00- ¥ 3675.00 )'],
  ['20.10', 100, ' ± 100% (¥ 0- ¥ 40.20 )'],
  ['????', 5, ' ± 5%'],
])('the band of %s by %s percent', (price, percent, text) => expect(priceBand(price, percent)).toBe(text))

test('attributes keep their order, and a text that is no object gives none', () => {
  expect(attributes('{"厚度":6,"产地":null}')).toEqual([
    {label: '厚度:', value: '6'},
    {label: '产地:', value: ''},
  ])
  // Broken or empty text throws in the parser, while "null", a string and an array parse but hold
  // no attributes.
  for (const text of ['{}', '', undefined, null, '{厚度', 'null', '"重废"', '[1]']) expect(attributes(text)).toEqual([])
})
