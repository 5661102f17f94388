/*
 * Checks the rules behind the sub-account pages without drawing anything: which menus open which
 * hub entries, which right each action hangs on, which projects can be chosen, and how bound roles
 * are kept. The rights cases hand a decision to `rightsBehind` and compare the codes it reports
 * with those expected. The project and role cases build a list of options and read its labels and
 * ticks.
 */
import {expect, test} from 'vitest'
import type {OfferedProject} from '@/Service/records/project'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {hubEntries} from './hub'
import {choosable, projectChoices} from './projectChoices'
import {allowedActions, familyRights, mayAdd, maySetProject, roleChangesAllowed} from './rights'
import {roleChoices} from './roleChoices'

/**
 * Has no `single`, so a row in the list doesn't stop another trader from being added.
 */
const traders = {rights: familyRights.trader}
const reviewers = {rights: familyRights.reviewer, single: true} as const

// Each node is a menu code and, after a space, an optional url. The third case has one code twice:
// the node with `/x` opens the entry although the other does not.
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
  // `'trader:perm'` has no space, so its `url` is undefined.
  const tree = nodes
    .map(node => node.split(' '))
    .map(([code, url]) => ({menuCode: `childAccount:${code}`, menuType: 2, url}))
  // Order counts, and it is the hub's: `trader:traderProject` comes first among the nodes, yet its
  // title comes second.
  expect(hubEntries(tree).map(({title}) => title)).toEqual(titles)
})

test.each([
  ['tradeChildAccount', 'edit roles project password payPassword freeze remove', familyRights.trading],
  ['traderMag', 'edit roles project password payPassword freeze remove', familyRights.trader],
  ['staffAuditor', 'edit roles project password payPassword freeze remove', familyRights.clerk],
  ['auditorChildAccount', 'edit roles password remove', familyRights.reviewer],
  ['commanderMag', 'edit project password freeze remove', familyRights.supervisor],
  ['auditorMag', 'edit project password freeze remove', familyRights.accountant],
])('the rights under %s give %s, each its own, and no other right gives any', (module, actions, rights) => {
  // The ones are mere fillers, as only the keys of the result are looked at.
  const family = {rights, edit: 1, roles: 1, project: 1, password: 1, payPassword: 1, freeze: 1, remove: 1}
  const behind = (action: string) => rightsBehind(can => action in allowedActions(family, can))
  // A decision that no right can bring about gives 'never', which would then fail the prefix check
  // below.
  const needed = ['add', ...actions.split(' ')].flatMap(behind)
  // For `reviewer`, `add` and four actions must give five different codes, as many as its table
  // has. A code used twice or an action left out of the string breaks this.
  expect(new Set(needed).size).toBe(Object.keys(rights).length)
  expect(needed.filter(code => !code.startsWith(`childAccount:${module}:`))).toEqual([])
})

// The third column is 'never' where no right is enough.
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

/**
 * Missing fields matter here: 丙 has no clerk flag, and only 甲 has a status.
 */
const offered: OfferedProject[] = [
  {projectId: 1, projectName: '甲', status: 2, allocateFlag: 1, allocateStaffAuditorFlag: 2},
  {projectId: 2, projectName: '乙', allocateFlag: 2, allocateStaffAuditorFlag: 1},
  {projectId: 3, projectName: '丙', allocateFlag: 0},
]

test.each([
  ['无甲', choosable.byFlag],
  ['无甲丙', choosable.unlessFlagged],
  ['无乙丙', choosable.forClerks],
  ['无乙丙', choosable.unlessFrozen],
])('the projects %s can be chosen', (names, mayChoose) => {
  // The labels that are not disabled are joined, 无 being the entry for no project.
  const {options} = projectChoices(offered, '', mayChoose)
  expect(options.flatMap(({label, disabled}) => (disabled ? [] : label)).join('')).toBe(names)
})

// An id matches as text or number, so '2' finds 乙. An id that isn't offered, 9, ticks nothing.
test.each([
  ['', '无'],
  [0, '无'],
  [undefined, '无'],
  ['2', '乙'],
  [9, undefined],
])('the current project %j is %s', (id, name) => {
  // Nothing may be chosen here, which shows that the tick doesn't depend on it.
  const {options, saved} = projectChoices(offered, id, () => false)
  expect([saved, options.find(({ticked}) => ticked)?.label]).toEqual([name, name])
})

test('a bound role that is not offered, such as a frozen one, stays bound', () => {
  const offered = [
    {subRoleId: 1, roleName: '采购'},
    {subRoleId: 2, roleName: '订单'},
  ]
  // '2' ticks role 2 despite the differing type. 9 has no name to show, so it is only in
  // `unlisted`.
  const {options, names, unlisted} = roleChoices(offered, [{subRoleId: '2'}, {subRoleId: 9}])
  expect([options.map(({ticked}) => ticked), names, unlisted]).toEqual([[false, true], '订单', [9]])
})
