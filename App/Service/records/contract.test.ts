/*
 * Pins down, with one mixed record, which field names `withNumericCodes` converts.
 */
import {expect, test} from 'vitest'
import {type Contract, withNumericCodes} from './contract'

test('codes that arrive as texts become numbers; nothing else changes', () => {
  // As numbers, '007' would lose its zeros and the empty `delayStatus` would become 0;
  // `contractCloseStatusStr` ends in `Str`, so the pattern passes it over.
  const others = {conCode: '007', settPlanNo: '', payStatus: 2, delayStatus: '', contractCloseStatusStr: '1'}
  const texts = {status: '2', stop: '1', firstConfirm: '3', freezeStatus: '1', receiptType: '3', taxPriceFlag: '1'}
  expect(withNumericCodes({...others, ...texts} as unknown as Contract)).toEqual({
    ...others,
    ...{status: 2, stop: 1, firstConfirm: 3, freezeStatus: 1, receiptType: 3, taxPriceFlag: 1},
  })
})
