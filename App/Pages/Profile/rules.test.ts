import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {firstFailure} from '@/Utils/checks'
import {nameChecks} from './Changes/checks'
import {bodyOf, valuesOf} from './Changes/introductionValues'
import {
  addressEntry,
  contactEntry,
  emailEntry,
  kindText,
  marketNotice,
  marketReview,
  mayIntroduce,
  nameEntry,
  notQualified,
  type Profile,
  phoneEntry,
  qualificationReview,
} from './rules'

const profile = (given: Partial<Profile> = {}): Profile => ({
  account: {entId: 1},
  qualification: {status: 6, phoneModifyFlag: 0},
  market: {},
  user: {status: 3, authType: 2},
  ...given,
})

const all = () => true
const read = (review: ReturnType<typeof marketReview>) => review && (review.verdict?.text ?? '')

test.each([
  [0, 2, undefined],
  [2, 2, '未提交'],
  [4, 2, '待审核'],
  [3, 3, ''],
  [5, 3, '驳回'],
  [6, 3, '已完成'],
])('a qualification of status %i and authType %i reads %j', (status, authType, text) =>
  expect(read(qualificationReview({status, authType}))).toBe(text),
)

test.each([
  [3, 1, undefined],
  [4, 2, '待审核'],
  [5, 1, '待审核'],
  [5, 2, '已完成'],
  [6, 3, '驳回'],
  [7, 2, ''],
  [7, 3, '已完成'],
  [8, 3, ''],
])('a market entry of status %i and applyType %i reads %j', (status, applyType, text) =>
  expect(read(marketReview({status, applyType}))).toBe(text),
)

test('the kind of member, and what is still to do', () => {
  const kinds = [
    [2, 1],
    [2, 2],
    [3, 1],
    [1, 2],
  ].map(([authType, selfEmployedFlag]) => kindText('认证', {entId: 1, authType}, {selfEmployedFlag}))
  expect(kinds).toEqual(['企业认证-个体工商户', '企业认证-企业', '个人认证', '未认证'])
  expect(marketNotice(profile({market: {status: 0}}))).toBe('您还未完成入市申请，请前往会员认证完成操作')
  expect(marketNotice(profile({market: {status: 1}}))).toBeUndefined()
  expect(marketNotice(profile({market: {status: 1}, qualification: {status: 5}}))).toBe(notQualified)
})

test.each([
  [3, {nameEditStatus: true}, {to: 'password'}],
  [3, {entNameForApproval: '新名'}, {tag: '审核中'}],
  [3, {}, undefined],
  [7, {entNameForApproval: '新名'}, {to: 'password'}],
])('the name of a member of status %i with %j', (status, account, entry) =>
  expect(nameEntry(profile({user: {status}, account: {entId: 1, ...account}}), all)).toEqual(entry),
)

test('either right changes the name', () => {
  const only = (action: string) => Boolean(nameEntry(profile({user: {}}), code => code.endsWith(action)))
  expect(['modifyEntNameNoCheck', 'insertNameEditAudit', 'updateEntPhone'].map(only)).toEqual([true, true, false])
})

test.each([
  [1, 2, '待审核', 'EditPhoneCompanyThird'],
  [2, 3, '待签署', 'EditPhonePersonSecond'],
  [1, 3, '待审核', 'EditPhonePersonThird'],
  [7, 2, '待提交', 'EditPhoneCompanySecond'],
  [1, 1, '待审核', undefined],
])('a change of phone at flag %i, for authType %i', (phoneModifyFlag, authType, tag, name) => {
  const entry = phoneEntry(profile({qualification: {phoneModifyFlag}, user: {authType}}), () => false)
  expect(entry).toEqual({tag, to: name && {name}})
})

test('only a full member changes the address, one change at a time', () => {
  expect(addressEntry({}, {status: 3})).toEqual({to: {name: 'ChangeAddress'}})
  expect(addressEntry({addressModifyApprovingFlag: true}, {status: 3})).toEqual({tag: '审核中'})
  expect(addressEntry({addressModifyApprovingFlag: true}, {status: 7})).toBeUndefined()
})

test.each<RightCase>([
  ['the phone', can => phoneEntry(profile(), can), ['member:infoAll:updateEntPhone']],
  ['the e-mail', emailEntry, ['member:infoAll:updateContractAndEmail']],
  ['the contact', can => contactEntry(profile(), can), ['member:infoAll:updateContractAndEmail']],
  ['the contact before the qualification', can => contactEntry(profile({qualification: {status: 3}}), can), 'never'],
  ['the introduction', mayIntroduce, ['member:comProfile:editUsrIntroduceInfo']],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))

test.each([
  ['', '会员名不能为空'],
  ['恒泰(唐山)A1', undefined],
  ['钢'.repeat(30), undefined],
  ['钢'.repeat(31), '会员名最多可以输入30字'],
  [`${'钢'.repeat(31)}-`, '会员名只能包含中英文及数字'],
])('the name %j', (entName, toast) => expect(firstFailure(nameChecks({entName}))).toBe(toast))

test('an introduction saved unchanged keeps its logo and its day, and invents neither a day nor a capital', () => {
  const saved = bodyOf(valuesOf({entLogoUrl: 'http://a/logo.png', beginTime: '2012-04-18 09:30:00'}))
  expect(saved).toMatchObject({entLogoUrl: 'http://a/logo.png', beginTime: '2012-04-18 00:00:00'})
  expect(bodyOf(valuesOf({registerMoney: 0}))).toMatchObject({beginTime: '', registerMoney: ''})
})
