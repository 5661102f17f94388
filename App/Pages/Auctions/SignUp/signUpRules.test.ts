import {expect, test} from 'vitest'
import {outcomeOf, riskOf, signUpStanding} from './signUpRules'

// biome-ignore format: one case a line
test.each([
  [undefined, undefined, 6, 'open'],
  [1, undefined, 5, 'open'],
  [1, 1, 6, 'open'],
  [1, 3, 19, 'open'],
  [2, undefined, 6, 'mainOnly'],
  [1, 2, 5, 'waiting'],
  [2, 2, 19, 'waiting'],
  [1, 2, 6, undefined],
  [2, 4, 6, 'inReview'],
  [1, 5, 6, 'rejected'],
  [2, 5, 6, 'mainOnly'],
])('role %s with sign-up %s on an auction in status %s stands at %s', (usrRoleType, signed, status, standing) => {
  const auctionSignDTO = signed ? {signId: 1, count: 1, status: signed} : undefined
  const stands = (entId: number) =>
    signUpStanding({status, entId, auctionSignDTO}, usrRoleType ? {usrRoleType, entId: 7} : null)
  expect(stands(1)).toBe(standing)
  if (usrRoleType) expect(stands(7)).toBeUndefined()
})

test.each([
  [3, 2, 1, /支付全款给卖家/],
  [5, 1, 2, /支付预付款给卖家/],
  [2, 2, 1, /^线下交收/],
  [2, 1, 1, /^最低价成交/],
  [2, 1, 2, /^$/],
])('the one risk of payment %s, delivery %s and pricing %s', (paymentType, deliveryType, choosePriceStatus, risk) => {
  expect(riskOf({paymentType, deliveryType, choosePriceStatus, choosePriceType: 3}) ?? '').toMatch(risk)
})

const inReview = '报名申请已提交，待审核'
const payOffline = '注：请确保已经线下支付保证金'

test.each([
  [2, 1, 2, '已支付，秒杀报名成功', '请于 12:00 前参与秒杀'],
  [2, 2, 1, inReview, payOffline],
  [1, 1, 2, inReview, undefined],
  [1, 2, 1, inReview, undefined],
  [1, 2, 2, inReview, payOffline],
])(
  'the outcome of kind %s with margin type %s and stored way %s',
  (assetAucStatus, buyerDepositType, way, title, note) => {
    expect(outcomeOf({assetAucStatus, buyerDepositType, finishTime: '12:00'}, way)).toEqual({title, note})
  },
)
