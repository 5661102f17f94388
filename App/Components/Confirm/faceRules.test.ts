import {expect, test} from 'vitest'
import {judge, readCapture} from './faceRules'

const face = {errorCode: 0, signImage: 'abc'}

test.each([
  [200, face, {image: 'abc'}],
  [200, JSON.stringify(face), {image: 'abc'}],
  [200, JSON.stringify([face]), {image: 'abc'}],
  [200, {errorCode: 3, errorMessage: '光线太暗', signImage: 'abc'}, {problem: '光线太暗'}],
  [200, {errorCode: 3}, {problem: '识别异常, 请重试'}],
  [200, '{broken', {problem: '识别异常, 请重试'}],
  [200, '[]', {problem: '识别异常, 请重试'}],
  [500, '用户取消', {problem: '用户取消'}],
])('a capture with status %i and %j', (status, value, capture) => {
  expect(readCapture(status, value)).toEqual(capture)
})

test.each([
  [{}, 'passed'],
  [{errorCode: 0}, 'passed'],
  [{errorCode: 7}, 'refused'],
  [{resCode: 500, errorCode: 7}, 'refused'],
  [{resCode: 500}, 'failed'],
  [{resCode: 401, errorCode: 40102}, 'failed'],
])('the answer %j has %s', (answer, outcome) => {
  expect(judge(answer)).toBe(outcome)
})
