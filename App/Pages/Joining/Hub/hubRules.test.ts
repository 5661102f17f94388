/*
 * Checks the lines and target screens of the hub over ranges of status codes. For the market entry
 * one table row covers ten statuses at once, each result shortened to a letter by the lookup
 * tables, so a whole row compares as two strings.
 */
import {expect, test} from 'vitest'
import {entryLine, entryScreen, qualificationLine, qualificationScreen, removalLine} from './hubRules'

const statuses = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]

/**
 * A text not listed here turns into `-`, so a reworded line makes the comparison fail.
 */
const lines: Record<string, string> = {
  请先完成提交资质再进行申请入市: 'P',
  您提交的申请待提交: 'S',
  您提交的申请待审核: 'R',
  您提交的申请已驳回: 'J',
  您提交的申请已通过: 'A',
}

/**
 * `r` is the form, small `c` and `p` are the signing step, and the capitals are the screens for
 * the steps after it.
 */
const screens: Record<string, string> = {
  ApplyMarketReadingRisks: 'r',
  ApplyMarketCompanySecond: 'c',
  ApplyMarketCompanyThird: 'C',
  ApplyMarketPersonSecond: 'p',
  ApplyMarketPersonThird: 'P',
}

// One letter for each status from 0 to 9.
test.each([
  [1, 1, 'P---------', '----------'],
  [2, 1, 'P-SSRRJA--', 'rrccCCCC--'],
  [2, 3, 'P-SSRRJAS-', 'rrppPPPPp-'],
  [2, 2, 'P-SSRAJS--', 'rrccCCCc--'],
  [2, undefined, 'P-SSRAJS--', 'rrccCCCc--'],
  [3, 2, 'P-SSRRJAS-', 'rrppPPPPp-'],
  [undefined, 1, '----------', '----------'],
])('market entry of authType %s signed in way %s', (authType, applyType, read, opened) => {
  // Without `info` these members count as not qualified, which is why status 0 can read `P`.
  const hubs = statuses.map(status => ({user: {authType}, entry: {applyType, status}}))
  expect(hubs.map(hub => lines[entryLine(hub)?.text ?? ''] ?? '-').join('')).toBe(read)
  expect(hubs.map(hub => screens[entryScreen(hub)?.name ?? ''] ?? '-').join('')).toBe(opened)
})

test('a qualified member is not told to qualify first', () => {
  expect(entryLine({user: {authType: 2}, info: {status: 6}, entry: {status: 0}})).toBeUndefined()
})

// A missing status is not the same as 0: it leads to the details, while 0 leads to the form.
test.each([
  [undefined, undefined, 'SubmitQualificationDetails'],
  [0, undefined, 'SubmitQualificationIndex'],
  [2, undefined, 'SubmitQualificationIndex'],
  [4, '您提交的资质待审核', 'SubmitQualificationDetails'],
  [5, '您提交的资质已驳回', 'SubmitQualificationDetails'],
  [6, '您提交的资质已通过', 'SubmitQualificationDetails'],
])('a qualification in status %s', (status, line, screen) => {
  expect([qualificationLine({info: {status}})?.text, qualificationScreen({info: {status}}).name]).toEqual([
    line,
    screen,
  ])
})

test("only the member's own removal has a line", () => {
  expect(removalLine({createType: 1, status: 3})?.text).toBe('您提交的解除申请被驳回')
  expect(removalLine({createType: 2, status: 1})).toBeUndefined()
})
