/*
 * Pins down, status by status, how a market entry's signing way turns a code into a stage, and how
 * that stage and the member's current step decide the step that is due.
 */
import {expect, test} from 'vitest'
import {entryStep, marketStage} from './applications'

/**
 * Serves both as a signing way not yet chosen and as the result for a status that the way does not
 * have.
 */
const _ = undefined

// biome-ignore format: a table, by status from 0 to 9
test.each([
  ['an enterprise online', 2, 1, ['none', 'saved', 'signing', 'signing', 'inReview', 'inReview', 'rejected', 'done', _, _]],
  ['an enterprise on paper', 2, 2, ['none', 'saved', 'signing', 'signing', 'inReview', 'done', 'rejected', 'signing', _, _]],
  ['an enterprise that has not chosen', 2, _, ['none', 'saved', 'signing', 'signing', 'inReview', 'done', 'rejected', 'signing', _, _]],
  ['an individual business', '2', '3', ['none', 'saved', 'signing', 'signing', 'inReview', 'inReview', 'rejected', 'done', 'signing', _]],
  ['a person, whatever the way', 3, 2, ['none', 'saved', 'signing', 'signing', 'inReview', 'inReview', 'rejected', 'done', 'signing', _]],
])('the stages of %s', (_who, authType, applyType, stages) => {
  // A row's index is the status itself, so an entry inserted in the middle shifts all later
  // expectations.
  expect(stages.map((_stage, status) => marketStage({authType, applyType, status}))).toEqual(stages)
  expect(marketStage({authType, applyType})).toBeUndefined()
})

const [form, signing, review] = ['form', 'signing', 'review'] as const

// biome-ignore format: a table, by status from 0 to 9
test.each([
  [undefined, 1, [form, form, signing, signing, review, review, review, review, _, _]],
  [form, 1, [form, form, form, signing, review, review, form, review, _, _]],
  [form, 2, [form, form, form, signing, review, review, form, signing, _, _]],
  [form, 3, [form, form, form, signing, review, review, form, review, signing, _]],
  [signing, 2, [form, form, signing, signing, review, review, review, signing, _, _]],
])('the step that is due at %s, signed in way %i', (at, applyType, steps) => {
  // Being at the form changes only statuses 2 and 6: signed online, they give `signing` and
  // `review` from elsewhere, but `form` here. `authType` stays 2, so way 3 is reached through
  // `applyType` alone.
  expect(steps.map((_step, status) => entryStep({authType: 2, applyType, status}, at))).toEqual(steps)
})
