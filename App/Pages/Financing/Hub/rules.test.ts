import {expect, test} from 'vitest'
import type {AssetPackageProject, FinancingApplication} from '@/Service/records/financing'
import {rightsBehind} from '@/State/rightsBehind'
import {applyEntries, cardControls, figure, projectButtons, statusTag, wayToApply} from './rules'

const company = {authType: 2, authenticateFlag: 5, czcbAcc: 1}
const person = {...company, authType: 3}
const all = () => true
const at = (applyStatus: number, more?: Partial<FinancingApplication>) => ({applyCode: 'RZ1', applyStatus, ...more})
const texts = (controls: {text: string}[]) => controls.map(({text}) => text).join(' ')

test('the entries show without a live application: one with the bank account, two without', () => {
  expect(applyEntries(undefined, company, all)).toEqual(['company'])
  expect(applyEntries(at(7, {liftStatus: 3}), person, all)).toEqual(['person'])
  expect(applyEntries(undefined, {...company, czcbAcc: 0}, all)).toEqual(['company', 'person'])
  expect(applyEntries(undefined, {authType: 1}, () => false)).toHaveLength(2)
  expect(applyEntries(at(0), company, all)).toEqual([])
})

test.each([
  [company, ['Info', 'QyInfo', 'QyLegalPersonInfo']],
  [person, ['QyLegalPersonInfo', 'GrInfo', 'GrEmergencyPersonInfo']],
])('applying, editing and applying again need all three rights of %o', (user, names) => {
  const needed = names.map(name => `base:permissions:financingApplySaveApply${name}`)
  expect(rightsBehind(can => applyEntries(undefined, user, can).length)).toEqual(needed)
  expect(rightsBehind(can => cardControls(at(0), user, can).rows.length)).toEqual(needed)
  expect(rightsBehind(can => texts(cardControls(at(5), user, can).buttons).includes('重新申请'))).toEqual(needed)
})

test('signing needs its right', () => {
  const needed = rightsBehind(can => texts(cardControls(at(6), person, can).buttons).includes('去签约'))
  expect(needed).toEqual(['base:permissions:financingApplyGetPersonSignInfo'])
})

test.each([
  [{authType: 1, authenticateFlag: 1, czcbAcc: 0}, 'certify'],
  [{authType: 2, authenticateFlag: 1, czcbAcc: 0}, 'qualify'],
  [{...person, czcbAcc: 0}, 'openAccount'],
  [company, 'ApplyFinancingCompany'],
  [person, 'ApplyFinancingPerson'],
])('a tap on an entry by %o leads to %s', (user, way) => expect(wayToApply(user)).toBe(way))

test.each([
  [0, company, '', '编辑', true, 'green', undefined],
  [1, company, '', '查看详情', true, 'orange', undefined],
  [2, company, '查看详情 去确认', '', true, 'orange', undefined],
  [3, company, '查看详情 重新申请', '', false, 'red', '平台'],
  [5, person, '查看详情 重新申请', '', false, 'red', '银行'],
  [6, company, '', '查看详情', true, 'orange', undefined],
  [6, person, '查看详情 去签约', '查看详情', true, 'orange', undefined],
  [7, company, '', '查看详情', true, 'green', undefined],
  [9, company, '', '查看详情', true, 'red', ''],
  [-1, company, '', '查看详情', true, 'gray', undefined],
])('the card in status %i', (status, user, ...expected) => {
  const application = at(status, {applyRejectDesc: '平台', statusDesc: '银行'})
  const {buttons, rows, showsProjects} = cardControls(application, user, all)
  const {tone, reason} = statusTag(application)
  expect([texts(buttons), texts(rows), showsProjects, tone, reason]).toEqual(expected)
})

test('a terminated credit says so, and is grey unless its status is orange or red', () => {
  expect(statusTag(at(7, {liftStatus: 3, applyStatusStr: '授信成功'}))).toMatchObject({text: '已解约', tone: 'gray'})
  expect(statusTag(at(10, {liftStatus: 3}))).toMatchObject({text: '已解约', tone: 'orange'})
})

test.each<[Partial<AssetPackageProject>, number, string]>([
  [{payStatus: 0}, 7, '申请项目支付'],
  [{payStatus: 0}, 10, ''],
  [{payStatus: 2}, 7, '查看详情 申请项目支付'],
  [{payStatus: 3}, 7, '查看详情 确认项目支付'],
  [{payStatus: 3}, 10, '查看详情'],
  [{payStatus: 5, payBackStatus: 2}, 10, '查看详情 项目还款'],
  [{payStatus: 5, payBackStatus: 1}, 7, '查看详情'],
  [{payStatus: 5, payBackStatus: 3}, 7, '查看详情'],
])('the project %o of an application in status %i', (project, status, expected) => {
  expect(texts(projectButtons({projectNo: 'XM1', ...project}, at(status)))).toBe(expected)
})

test('figures stand as they came', () => {
  expect([1234567.5, 0, '0', undefined, '2026-03-05'].map(figure)).toEqual([
    '1234567.5',
    '--',
    '--',
    '--',
    '2026-03-05',
  ])
})
