import {expect, test} from 'vitest'
import {marketStage} from './applications'

const _ = undefined

// biome-ignore format: a table, by status from 0 to 9
test.each([
  ['an enterprise online', 2, 1, ['none', 'saved', 'signing', 'signing', 'inReview', 'inReview', 'rejected', 'done', _, _]],
  ['an enterprise on paper', 2, 2, ['none', 'saved', 'signing', 'signing', 'inReview', 'done', 'rejected', 'signing', _, _]],
  ['an enterprise that has not chosen', 2, _, ['none', 'saved', 'signing', 'signing', 'inReview', 'done', 'rejected', 'signing', _, _]],
  ['an individual business', '2', '3', ['none', 'saved', 'signing', 'signing', 'inReview', 'inReview', 'rejected', 'done', 'signing', _]],
  ['a person, whatever the way', 3, 2, ['none', 'saved', 'signing', 'signing', 'inReview', 'inReview', 'rejected', 'done', 'signing', _]],
])('the stages of %s', (_who, authType, applyType, stages) => {
  expect(stages.map((_stage, status) => marketStage({authType, applyType, status}))).toEqual(stages)
  expect(marketStage({authType, applyType})).toBeUndefined()
})
