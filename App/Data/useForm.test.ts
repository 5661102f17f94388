import {expect, test} from 'vitest'
import {useFeedback} from '@/State/feedback'
import {type Checks, checked, createForm, filled, markUploading, partOf} from './useForm'

const toast = () => JSON.stringify(useFeedback.getState())

test('a change inside a list leaves the other items as they are', () => {
  const form = createForm({loads: [{count: '1'}, {count: '2'}]})
  const before = form.get()
  partOf(partOf(form, 'loads'), 1).set({count: '3'})
  expect(form.get()).toEqual({loads: [{count: '1'}, {count: '3'}]})
  expect(form.get().loads[0]).toBe(before.loads[0])
  expect(before.loads[1]).toEqual({count: '2'})
})

test('the first failing check speaks and makes its changes; a file on its way holds the form back', () => {
  const form = createForm({count: '11', photo: ''})
  const checks: Checks<{count: string; photo: string}> = ({count}) => [
    [Number(count) > 10, '太多', {count: ''}],
    [Number(count) > 5, '较多'],
  ]
  expect(checked(form, checks)).toBeUndefined()
  expect(toast()).toContain('太多')
  expect(form.get().count).toBe('')

  markUploading(form, 'photo', true)
  expect(checked(form, checks)).toBeUndefined()
  expect(toast()).toContain('文件正在上传中...')
  markUploading(form, 'photo', false)
  expect(checked(form, checks)).toEqual({count: '', photo: ''})
})

test('a record fills a blank form: numbers become texts, and what is absent keeps its default', () => {
  const blank = {price: '', count: '', low: '1', taxFlag: 1}
  const record = {price: 12.5, count: 0, low: '', taxFlag: 2, other: 'x'}
  expect(filled(blank, record)).toEqual({price: '12.5', count: '0', low: '1', taxFlag: 2})
})
