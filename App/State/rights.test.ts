import {globSync, readFileSync} from 'node:fs'
import {expect, test} from 'vitest'
import {allows, checkBtnPermission, flattenMenu, Right} from './rights'

test('a guest passes every check; a member needs the code in the list of its kind', () => {
  const member = {user: {}, rights: {menuList: ['sale:commList']}}
  expect(allows({user: null, rights: null}, 9, 'anything')).toBe(true)
  expect(allows(member, Right.menu, 'sale:commList')).toBe(true)
  expect(allows(member, Right.interface, 'sale:commList')).toBe(false)
  expect(allows(member, 9, 'sale:commList')).toBe(false)
  expect(allows({user: {}, rights: null}, Right.menu, 'sale:commList')).toBe(false)
})

test('what is neither directory nor menu is dropped with all below it', () => {
  const menu = (menuCode: string) => ({menuCode, menuType: 2})
  const button = {menuCode: 'D', menuType: 4, children: [menu('E')]}
  const tree = [{menuCode: 'A', menuType: 1, children: [{...menu('B'), children: [menu('C')]}, button]}, menu('F')]
  expect(flattenMenu(tree).map(node => node.menuCode)).toEqual(['A', 'B', 'C', 'F'])
})

test('no layout tests a right itself: it hands `can` to a rule, whose table has the case without the right', () => {
  const testsRight = /\b(can|checkAuth|useCan\(\))\(/
  expect(globSync('App/**/*.tsx').filter(file => testsRight.test(readFileSync(file, 'utf8')))).toEqual([])
})

test('a button permission is a node at the top of the menu tree', () => {
  const treeList = [{menuCode: 'A', menuType: 1, children: [{menuCode: 'B', menuType: 2}]}]
  expect(['A', 'B'].map(code => checkBtnPermission({treeList}, code))).toEqual([true, false])
  expect(checkBtnPermission(null, 'A')).toBe(false)
})
