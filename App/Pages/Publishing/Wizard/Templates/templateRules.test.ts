import {expect, test} from 'vitest'
import type {AucRuleTpl} from '@/Service/records/ruleTemplate'
import {refusal} from '../outcomes'
import {holdsRules, newTemplate, templateBody, templateChecks, templateToShow, toEdit, toggled} from './templateRules'

test.each<[Partial<AucRuleTpl>, string | undefined]>([
  [{}, '请输入模板名称'],
  [{aucRuleTplId: 7}, '请输入模板名称'],
  [{name: '甲'}, undefined],
  [{name: '甲', delayStatus: 1, bidCountStatus: 1}, '可延时次数不得为空'],
  [{name: '甲', delayStatus: 1, delayCount: '0'}, '可延时次数不得为空'],
  [{name: '甲', bidCountStatus: '1', bidCount: '0'}, '出价次数不得为空'],
])('%j: %s', (changes, toast) => {
  expect(refusal(templateChecks, {...newTemplate, ...changes})).toBe(toast)
})

test('a new template keeps the code of the bidder, and an edited one loses it', () => {
  expect(templateBody(newTemplate)).toMatchObject({bidingDisplay: '1,2,3,4,5', delayTime: '1', choosePriceType: '1'})
  const edited = toEdit({...newTemplate, aucRuleTplId: 7, bidRecordDisplay: '1,3,5', resultDisplay: '', bidCount: 0})
  expect(templateBody(edited)).toMatchObject({
    aucRuleTplId: 7,
    bidRecordDisplay: '3,5',
    resultDisplay: '',
    bidCount: '',
    delayTime: 1,
    choosePriceType: 0,
  })
  expect(toggled(edited.bidRecordDisplay, '2', true)).toBe('2,3,5')
})

test('a deleted template gives way to the next wish, or to the default one', () => {
  const list = [1, 2].map(aucRuleTplId => ({aucRuleTplId, name: ''}))
  expect([templateToShow(list, [9, '2']), templateToShow(list, [undefined, 9]), templateToShow([], [9])]).toEqual([
    '2',
    1,
    undefined,
  ])
})

test('an offer holds the rules of its template until that is edited', () => {
  const stored = {...newTemplate, aucType: '1', bidCount: 0, choosePriceType: '1'} as Partial<AucRuleTpl>
  expect(holdsRules(stored, newTemplate)).toBe(true)
  expect(holdsRules(stored, {...newTemplate, delayCount: 99})).toBe(false)
})
