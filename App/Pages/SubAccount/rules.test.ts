import {expect, test} from 'vitest'
import type {OfferedProject} from '@/Service/records/project'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {projectChoices} from './assignments'
import * as families from './families'
import {allowedActions, mayAdd} from './family'
import {hubEntries} from './hub'
import {maySetProject, roleChangesAllowed} from './rights'

const {tradingAccounts, traders, clerks, reviewers, materialSupervisors, materialAccountants} = families

test.each<[string[], string[]]>([
  [[], []],
  [['tradeChildAccount /bisness/noSubAccount', 'traderMag /bisness/noTrader'], []],
  [['tradeChildAccount /bisness/noSubAccount', 'tradeChildAccount /x'], ['交易子账号']],
  [
    ['trader:traderProject', 'staffAuditor /bisness/noRight'],
    ['核算员管理', '项目管理'],
  ],
  [['trader:perm'], []],
  [
    ['trader:perm', 'auditorChildAccount'],
    ['审核员管理', '权限管理'],
  ],
])('the menus %j open %j', (nodes, titles) => {
  const tree = nodes
    .map(node => node.split(' '))
    .map(([code, url]) => ({menuCode: `childAccount:${code}`, menuType: 2, url}))
  expect(hubEntries(tree).map(({title}) => title)).toEqual(titles)
})

test.each([
  ['tradeChildAccount', 'edit roles project password payPassword freeze remove', tradingAccounts],
  ['traderMag', 'edit roles project password payPassword freeze remove', traders],
  ['staffAuditor', 'edit roles project password payPassword freeze remove', clerks],
  ['auditorChildAccount', 'edit roles password remove', reviewers],
  ['commanderMag', 'edit project password freeze remove', materialSupervisors],
  ['auditorMag', 'edit project password freeze remove', materialAccountants],
])('the rights under %s give %s, each its own, and no other right gives any', (module, actions, family) => {
  const isOwn = (code: string) => code.startsWith(`childAccount:${module}:`)
  const given = (can: (code: string) => boolean) =>
    Object.entries(allowedActions(family, can)).filter(([, action]) => action)
  expect(
    given(isOwn)
      .map(([name]) => name)
      .join(' '),
  ).toBe(actions)
  expect(new Set(given(isOwn).map(([, action]) => action?.right)).size).toBe(actions.split(' ').length)
  expect(given(code => !isOwn(code))).toEqual([])
  expect([mayAdd(family, {rows: []}, isOwn), mayAdd(family, {rows: []}, code => !isOwn(code))]).toEqual([true, false])
})

test.each<RightCase>([
  ['a second trader', can => mayAdd(traders, {rows: [1]}, can), ['childAccount:traderMag:add']],
  ['a second reviewer', can => mayAdd(reviewers, {rows: [1]}, can), 'never'],
  ['a reviewer while loading', can => mayAdd(reviewers, {rows: [], loading: 'refresh'}, can), 'never'],
  ['a reviewer after a failure', can => mayAdd(reviewers, {rows: [], failure: {}}, can), 'never'],
  ['add a role', can => roleChangesAllowed(can).add, ['childAccount:perm:insertSubRole']],
  ['edit a role', can => roleChangesAllowed(can).edit, ['childAccount:perm:updateSubRole']],
  ['freeze a role', can => roleChangesAllowed(can).freeze, ['childAccount:perm:validSubRole']],
  ['delete a role', can => roleChangesAllowed(can).delete, ['childAccount:perm:deleteSubRole']],
  ['set a project', maySetProject, ['childAccount:traderProject:addOrUpdate']],
])('%s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))

const offered: OfferedProject[] = [
  {projectId: 1, projectName: '甲', allocateFlag: 1, allocateStaffAuditorFlag: 2},
  {projectId: 2, projectName: '乙', allocateFlag: 2, allocateStaffAuditorFlag: 1},
  {projectId: 3, projectName: '丙', allocateFlag: 0},
]

test.each([
  ['无甲', tradingAccounts],
  ['无甲丙', traders],
  ['无乙丙', clerks],
  ['无甲乙丙', materialSupervisors],
])('the projects %s can be chosen', (names, {project}) => {
  const {options} = projectChoices(offered, '', project!.mayChoose)
  expect(options.flatMap(({label, disabled}) => (disabled ? [] : label)).join('')).toBe(names)
})

test.each([
  ['', '无'],
  [0, '无'],
  [undefined, '无'],
  ['2', '乙'],
  [9, undefined],
])('the current project %j is %s', (id, name) => {
  const {options, saved} = projectChoices(offered, id, () => false)
  expect([saved, options.find(({ticked}) => ticked)?.label]).toEqual([name, name])
})
