/*
 * Pins the prompt rules with tables of inputs: when the location consent is due again, which
 * premium reminder a record asks for, and how the guide's steps stand for a given set of flags.
 */
import {expect, test} from 'vitest'
import {guideSteps, isConsentDue, needsGuide, reminderKind} from './rules'

test('a refusal of the location holds for 24 hours', () => {
  const now = Date.parse('2026-03-05')
  // `null` is a member without a recorded refusal, for whom the consent is due at once.
  const rejected = [null, now - 23 * 3_600_000, now - 25 * 3_600_000]
  expect(rejected.map(time => isConsentDue(time, now))).toEqual([true, false, true])
})

// A missing `isSevenDays` is not the same as false: the third record has both other flags set and
// still asks for nothing.
test.each([
  [null, undefined],
  [{isRemind: true, isRepeatRemind: true, isSevenDays: false}, 'plain'],
  [{isRemind: true, isRepeatRemind: true}, undefined],
  [{isRemind: false, isRepeatRemind: true, isSevenDays: false}, undefined],
  [{isRemind: false, isRepeatRemind: true, isSevenDays: true}, 'withOptOut'],
  [{isRemind: true, isRepeatRemind: false, isSevenDays: true}, undefined],
])('the record %j asks for the reminder %s', (record, kind) => expect(reminderKind(record)).toBe(kind))

// In the row `[4, 1, 2, 2]` the bank is signed but the market not yet entered, so the bank step
// has no state and reads undefined.
test.each([
  [1, 2, 2, 2, true, ['SubmitQualificationIndex', 'ahead', 'ahead']],
  [2, 2, 2, 2, true, ['SubmitQualificationDetails', 'ahead', 'ahead']],
  [3, 2, 2, 2, true, ['ApplyMarketReadingRisks', 'BankCertification', 'ahead']],
  [4, 1, 2, 2, true, ['ApplyMarketCompanyThird', undefined, 'ahead']],
  [4, 2, 2, 3, true, ['ApplyMarketPersonThird', 'BankCertification', 'ahead']],
  [5, 2, 2, 2, true, ['done', 'BankCertification', 'ahead']],
  [5, 2, 1, 2, true, ['done', 'BankCertification', 'done']],
  [5, 1, 2, 2, true, ['done', 'done', 'ApplyJurisdictionIndex']],
  [5, 1, 1, 2, false, ['done', 'done', 'done']],
  [undefined, 2, 2, 2, false, ['done', undefined, 'ahead']],
])(
  'the guide at entry stage %s, bank %i, permission %i, type %i',
  (authenticateFlag, bankSignFlag, authorityFlag, authType, needed, steps) => {
    const user = {authenticateFlag, bankSignFlag, authorityFlag, authType}
    expect(needsGuide(user)).toBe(needed)
    // The expected arrays rely on the order entry, bank, permission in which `guideSteps` builds
    // its object.
    const states = Object.values(guideSteps(user, 'bank'))
    expect(states.map(state => (typeof state === 'object' ? state.name : state))).toEqual(steps)
  },
)
