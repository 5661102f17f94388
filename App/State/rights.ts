import type {Side} from '@/Service/records/common'
import type {ButtonCode, InterfaceCode, MenuCode} from '@/Service/records/rightCodes'
import type {MenuNode, MenuRights} from '@/Service/records/user'
import {is} from '@/Utils/codes'

/** The kinds of permission code, as `checkAuth` takes them. */
export const Right = {directory: 1, menu: 2, button: 3, interface: 4, premium: 5} as const

/** The codes of each kind that screens ask for. */
export type CodeOf = {[Right.menu]: MenuCode; [Right.button]: ButtonCode; [Right.interface]: InterfaceCode}

const lists = ['directoryList', 'menuList', 'specialButtonList', 'interfaceList', 'premiumMemberList'] as const

/** A guest passes every check: the platform decides. */
export function allows({user, rights}: {user: object | null; rights: MenuRights | null}, kind: number, code: string) {
  const list = lists[kind - 1]
  return !user || Boolean(list && rights?.[list]?.includes(code))
}

/** Whether the code names a node at the top of the menu tree. Kept beside `allows`, though no screen asks it now. */
export const checkBtnPermission = (rights: MenuRights | null, code: string) =>
  Boolean(rights?.treeList?.some(node => node.menuCode === code))

/** Directories and menus, depth first; any other node is dropped with all below it. */
export function flattenMenu(nodes?: MenuNode[] | null): MenuNode[] {
  return (nodes ?? [])
    .filter(node => is(node.menuType, Right.directory, Right.menu))
    .flatMap(node => [node, ...flattenMenu(node.children)])
}

/** Where a sub-account starts, by its `flattenMenu`: as a seller, unless it may only buy. */
export function sideOfSubAccount(menus: MenuNode[]): Side {
  const holds = (side: Side) => menus.some(({menuCode}) => menuCode === side)
  return holds('buy') && !holds('sale') ? 'buy' : 'sale'
}
