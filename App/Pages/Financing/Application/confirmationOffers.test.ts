import {expect, test} from 'vitest'
import {confirmationOffers} from './confirmationOffers'

test.each([
  [2, true, true, {area: true, button: true}],
  [2, true, false, {area: true, button: false}],
  [2, false, true, {area: false, button: false}],
  [4, true, true, {area: false, button: false}],
])('status %i, opened to confirm: %s, with the right: %s', (applyStatus, isBtn, mayConfirm, offers) => {
  const can = (code: string) => mayConfirm || code !== 'base:permissions:financingApplyComfirmFinancingApply'
  expect(confirmationOffers({baseDetailInfoRespDTO: {applyStatus}}, isBtn, can)).toEqual(offers)
})
