import {expect, test} from 'vitest'
import type {UserInfo} from '@/Service/records/user'
import {centresOf, firstCentre, functionEntries, gridEntries, seesFinancing, type Viewer} from './entries'
import {marketFor, wizards} from './markets'
import {balanceQuery, guideFor, openBanks} from './standing'

const member = (given: object = {}) => ({username: 'li', usrRoleType: 1, spabAcc: 0, czcbAcc: 0, ...given}) as UserInfo

const viewer = (codes: string[], given: Partial<Viewer> = {}): Viewer => ({
  user: member(),
  menus: codes.map(menuCode => ({menuCode, menuType: 2})),
  premiumOffered: true,
  mayTrade: true,
  can: () => false,
  special: false,
  ...given,
})

test('the centres need their whole code, and a sub-account starts as buyer only if it cannot sell', () => {
  expect(centresOf(viewer(['buy:myBid']))).toEqual([])
  expect(firstCentre(viewer(['buy', 'sale']))).toBe('buy')
  expect(firstCentre(viewer(['sale']))).toBe('sale')
  expect(firstCentre(viewer(['buy', 'sale'], {user: member({usrRoleType: 2})}))).toBe('sale')
  expect(firstCentre(viewer(['buy'], {user: member({usrRoleType: 2})}))).toBe('buy')
})

test('a badge adds texts as numbers, and is nothing when a part is missing', () => {
  const counts = {sett: '2', waitToContractChange: 0, waitToSett: '10', contractFreeze: 1, contractProgressing: 0}
  const seller = viewer(['sale', 'sale:contractManager'])
  expect(gridEntries(seller, 'sale', {...counts, waitToDeal: 4})[0]).toMatchObject({label: '合同管理', count: 17})
  expect(gridEntries(seller, 'sale', counts)[0]?.count).toBe(0)
})

test('whoever may open a negotiation of either kind finds them all in its centre', () => {
  const centre = (right: string) =>
    gridEntries(viewer(['buy'], {can: code => code === right}), 'buy').map(({label}) => label)
  expect(centre('buy:negoManager:getTrdPurchaseComm')).toEqual(['洽谈管理'])
  expect(centre('sale:negoManager:getTrdPurchaseComm')).toEqual([])
})

test.each<[string, Viewer, string[]]>([
  ['codes without "member"', viewer(['member:infoAll', 'smsManage']), []],
  ['no bank', viewer(['member']), ['平安银行认证']],
  ['no bank, limited', viewer(['member'], {mayTrade: false}), []],
  ['平安 open', viewer(['member'], {user: member({spabAcc: 1})}), ['银行卡管理']],
  ['稠州 open', viewer(['member'], {user: member({czcbAcc: 1})}), ['银行卡管理', '平安银行认证', '稠州银行账户管理']],
  ['稠州 open, without "member"', viewer([], {user: member({czcbAcc: 1})}), ['稠州银行账户管理']],
  ['sub-accounts', viewer(['member', 'childAccount']), ['平安银行认证', '子账户管理']],
  ['sub-accounts, special account', viewer(['member', 'childAccount'], {special: true}), ['平安银行认证']],
  ['sub-accounts, premium switched off', viewer(['member', 'childAccount'], {premiumOffered: false}), ['平安银行认证']],
  [
    'sub-accounts not granted',
    viewer([], {
      menus: [
        {menuCode: 'member', menuType: 1},
        {menuCode: 'childAccount', menuType: 1, url: '/bisness/noRight'},
      ],
    }),
    ['平安银行认证'],
  ],
])('common functions: %s', (_, who, rows) => {
  expect(functionEntries(who).map(({label}) => label)).toEqual([...rows, 'Tessora'])
})

test('financing is not offered to a special account', () => {
  expect([false, true].map(special => seesFinancing(viewer([], {special})))).toEqual([true, false])
})

const [entry, direct, centre] = ['2 sale:commList', '3 sales:tradeSuperMarket', '3 sales:tradeCenterPublish']

test.each([
  [[entry, direct, centre], 'choose'],
  [[entry, direct, centre, '2 childAccount:traderMag'], 'refused'],
  [[entry, centre, '2 childAccount:traderMag'], 2],
  [[entry, direct], 1],
  [[entry], undefined],
  [[direct, centre], undefined],
])('with %j a listing goes to %s', (held, market) => {
  expect(marketFor(wizards.listing, (kind, code) => held.includes(`${kind} ${code}`))).toBe(market)
})

test.each([
  [{spabAcc: 1, czcbAcc: 1}, {type: 1}],
  [
    {spabAcc: '1', czcbAcc: '0'},
    {type: 1, bankType: '1'},
  ],
  [
    {czcbAcc: 1, usrRoleType: 2, tradeChildAccountFlag: 1},
    {type: 1, bankType: '2'},
  ],
  [
    {czcbAcc: 1, usrRoleType: 2},
    {type: 2, username: 'li', bankType: '2'},
  ],
])('%j asks for the balances with %j', (user, query) => {
  expect(balanceQuery(member(user), '135790')).toEqual({password: '135790', ...query})
})

test('a missing bank flag means no usable account', () => {
  expect(openBanks(member({spabAcc: 1, czcbAcc: undefined}))).toBeUndefined()
})

const entered = {authenticateFlag: 5, bankSignRepeatFlag: 1, authorityRepeatFlag: 1}

test.each([
  [{authenticateFlag: 1, authenticateRepeatFlag: 1}, ['会员认证'], ['会员认证', 4]],
  [{authenticateFlag: 1, authenticateRepeatFlag: 2}, ['会员认证'], undefined],
  [entered, ['平安银行认证', '稠州银行账户管理'], ['稠州银行账户管理', 5]],
  [entered, ['会员权限'], undefined],
  [{...entered, bankSignFlag: 1}, ['会员权限'], ['会员权限', 6]],
  [{...entered, bankSignFlag: 1, authorityFlag: 1}, ['会员权限'], undefined],
])('the guide for %j among %j', (user, rows, expected) => {
  const guide = guideFor(member(user), rows)
  expect(guide && [guide.row, guide.reminder]).toEqual(expected)
})
