import {expect, test} from 'vitest'
import {useFeedback} from '@/State/feedback'
import * as numberInput from './numberInput'

const malformed = '数字输入有误'

test.each([
  ['digit', '', '', undefined],
  ['digit', '1,234.50', '1234.50', undefined],
  ['digit', ' 1 234 ', '1234', undefined],
  ['digit', '12,34', '12', undefined],
  ['digit', '0.05', '0.05', undefined],
  ['digit', '1.234', '1.23', malformed],
  ['digit', '1.005', '1.01', malformed],
  ['digit', '01', '1', malformed],
  ['digit', '-3', '', '请输入大于零的数字'],
  ['digit', 'abc', '', undefined],
  ['digit', '12abc', '12', undefined],
  ['digitShow', '1.236', '1.24', undefined],
  ['digitThree', '0.123', '0.123', undefined],
  ['digitThree', '1.23456', '1.234', malformed],
  ['digitThree', '0123', '123', malformed],
  ['digitMoretwo', '01.5', '01.5', undefined],
  ['digitMoretwo', '1.2346', '1.235', malformed],
  ['positiveInteger', '0', '', '请输入大于零的整数'],
  ['positiveInteger', '12,000', '12000', undefined],
  ['positiveInteger', '12.5', '12', malformed],
  ['onlyPositiveInteger', '0', '0', undefined],
  ['onlyPositiveInteger', '-1', '', '只能输入正整数'],
  ['RemoveDecimals', '012', '012', malformed],
] as const)('%s of "%s" is "%s"', (cleaner, typed, cleaned, toast) => {
  useFeedback.setState({toast: undefined})
  expect(numberInput[cleaner](typed)).toBe(cleaned)
  expect(useFeedback.getState().toast).toBe(toast)
})

test('leading zeros are refused only before another digit', () => {
  const typed = ['01', '001', '01.5', '0', '10', '0.5', '00', '00.5']
  expect(typed.filter(text => !numberInput.settlement(text).type)).toEqual(['01', '001', '01.5'])
})
