/*
 * Exercises the pure rules behind the authorisation screens, mostly as tables of input and
 * expected outcome. Rights are checked by handing a decision to `rightsBehind` and comparing the
 * rights it reports, while the other tables feed plain codes or records in and compare the texts,
 * kinds or first failing message that come out. No case depends on another or on a running screen,
 * so a row can be added or removed on its own.
 */
import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {firstFailure} from '@/Utils/checks'
import {partyChecks, partyOf, personChecks, personOf, withoutBlanks} from './documents'
import {
  entrustsPersons,
  headingOf,
  letterOf,
  mayAdd,
  mayChange,
  mayGenerate,
  mayRevoke,
  offersRenewal,
  offersRetry,
  personMark,
  previewTitle,
  requestInForce,
  submittedKind,
} from './rules'

/**
 * Spells out full right names: `rights('cancelAuthorize')` gives
 * `['member:companyAuthorizeManage:cancelAuthorize']`. The lists are compared in order. Where the
 * record itself already refuses, as with a `checkType` of 1 for a retry, the expected value is
 * 'never' instead of a list.
 */
const rights = (...actions: string[]) => actions.map(action => `member:companyAuthorizeManage:${action}`)
const code = {authorizeCode: 'SQ1'}

// biome-ignore format: one case a line
test.each<RightCase>([
  ['新增授权', mayAdd, rights('addAuthorize', 'updateAuthorize', 'addAssetAuthorize')],
  ['重新申请', can => offersRetry({...code, checkType: 4}, can), rights('addAuthorize', 'updateAuthorize', 'cancelAuthorize')],
  ['重新申请 under review', can => offersRetry({...code, checkType: 1}, can), 'never'],
  ['变更', mayChange, rights('updateAuthorize')],
  ['撤销授权', mayRevoke, rights('cancelAuthorize')],
  ['the renewal', can => offersRenewal({...code, documentType: 1}, can), rights('updateApplyDocument')],
  ['a renewal that is not due', can => offersRenewal({...code, documentType: 2}, can), 'never'],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))

test('either right generates a letter', () => {
  // Grants a single right and denies the others. The colon in the match ties it to a whole action
  // name.
  const only = (action: string) => mayGenerate(asked => asked.endsWith(`:${action}`))
  expect(['addAuthorize', 'updateAuthorize', 'cancelAuthorize'].map(only)).toEqual([true, true, false])
})

// A flag of 1 refuses only together with `authType` 2: the pair 1 and 1 still entrusts, 2 and 1
// does not. An `authType` of 3 is refused even with the flag at 2.
test.each([
  [2, 2, true],
  [1, 1, true],
  [2, 1, false],
  [3, 2, false],
])('authType %i with selfEmployedFlag %i entrusts persons: %s', (authType, selfEmployedFlag, entrusts) =>
  expect(entrustsPersons({authType, selfEmployedFlag})).toBe(entrusts),
)

// A `documentType` of 1 wins over the status, so statuses 2 and 3 show the card's mark here
// instead of their own. An unknown status such as 9 gives no mark.
test.each([
  [{status: 4}, {text: '已撤销', tone: 'gray'}],
  [{status: 9}, undefined],
  [
    {status: 2, documentType: 1, colorType: 1},
    {text: '身份证待更新', tone: 'orange'},
  ],
  [
    {status: 3, documentType: 1},
    {text: '身份证待更新', tone: 'red'},
  ],
])('the mark of %j', (person, mark) => expect(personMark({...code, ...person})).toEqual(mark))

// The kind '2' is a string on purpose: codes have to match whether they arrive as text or as
// numbers.
test.each([
  [1, '撤销授权申请', 4, '企业总授权委托书'],
  ['2', '授权申请', 4, '企业总授权委托书'],
  [3, '变更授权申请', 5, '企业总授权委托书(变更)'],
  [4, '撤销授权申请', 6, '企业总授权委托书(撤销)'],
])('a request of kind %s is viewed, never submitted', (kind, heading, type, title) => {
  expect([headingOf(kind), letterOf(kind).type, previewTitle(type), submittedKind(type)]).toEqual([
    heading,
    type,
    title,
    undefined,
  ])
})

const [application, change, revocation] = [2, 3, 4]

// Newest first: kind and verdict.
test.each([
  [[[application, 2]], application],
  [[[application, 1]], undefined],
  [
    [
      [change, 3],
      [application, 2],
    ],
    application,
  ],
  [
    [
      [change, 1],
      [application, 2],
    ],
    undefined,
  ],
  [
    [
      [revocation, 2],
      [application, 2],
    ],
    undefined,
  ],
  [
    [
      [application, 2],
      [revocation, 2],
      [application, 2],
    ],
    application,
  ],
  [[], undefined],
])('after the requests %j the person acts by the one of kind %s', (requests, kind) => {
  // The position becomes the date: the first request is of 2026-03-09, the second of 2026-03-08.
  // One digit is left for the day, so a case can hold nine requests at most.
  const infos = requests.map(([authorizeType, checkType], age) => ({
    ...{...code, authorizeType, checkType},
    gmtCreate: `2026-03-0${9 - age} 08:00:00`,
  }))
  // Both orders must give the same answer, which proves that the newest is found by `gmtCreate`
  // and not by its place in the list.
  for (const order of [infos, infos.toReversed()])
    expect(requestInForce({...code, infos: order})?.authorizeType).toBe(kind)
})

const read = {name: '李娜', idNo: '1', periodValidity: '长期'}

// biome-ignore format: one case a line
test.each([
  [{name: '李娜', idNo: '1'}, '请拍照上传识别信息', '请拍照上传识别信息'],
  [read, '请输入受委托人联系电话', '请输入受委托人联系电话'],
  [{...read, phone: '  '}, '请输入正确的手机号码', '请输入正确的手机号码'],
  [{...read, phone: '139 0000 0001'}, '请上传身份证人像面', '请输入正确的手机号码'],
  [{...read, phone: '13900000001', fileUrlOne: 'a'}, '请上传身份证国徽面', '请上传身份证国徽面'],
])('the checks of %j, in a new authorisation and in a renewal', (stored, inNew, inRenewal) => {
  // The two sets of checks part only at '139 0000 0001': with `withoutBlanks` the number passes
  // and the missing portrait is reported, without it the number itself fails.
  const toasts = [personChecks(withoutBlanks), personChecks()].map(checks => firstFailure(checks(personOf(stored), new Set())))
  expect(toasts).toEqual([inNew, inRenewal])
})

test('an entrusting party needs its three pictures, under either of their names, and no text', () => {
  // Each record gets one step further through the checks. `fileUrlSix` and `fileUrlThree` both
  // count as the licence, and the last record passes with no name or phone at all.
  const stored = [
    {},
    {fileUrlSix: 'a'},
    {fileUrlThree: 'a', fileUrlOne: 'b'},
    {fileUrlSix: 'a', fileUrlFour: 'b', fileUrlTwo: 'c'},
  ]
  const toasts = stored.map(record => firstFailure(partyChecks(partyOf(record), new Set())))
  expect(toasts).toEqual(['请上传企业营业执照', '请上传身份证人像面', '请上传身份证国徽面', undefined])
})
