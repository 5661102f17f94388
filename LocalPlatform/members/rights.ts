/*
 * Turns an account's permission codes into the menu tree, buttons and interfaces the client shows.
 * Each list keeps the codes that `hasRight` grants, so withheld ones drop out of a main account
 * too.
 */
import type {RightCode} from '@/Service/records/rightCodes'
import {buttonCodes, interfaceCodes, menuCodes} from '@/Service/records/rightCodes'
import type {MenuRights} from '@/Service/records/user'
import {hasRight, type Member} from './members'

export function rightsOf(member: Member): MenuRights {
  const granted = (codes: readonly RightCode[]) => codes.filter(code => hasRight(member, code))
  const menuList = granted(menuCodes)
  // The part before the first colon is the directory: 'buy:orderManager' and 'buy:myBid' both fall
  // under 'buy'. A directory with no granted menu does not appear.
  const directories = Object.entries(Object.groupBy(menuList, code => code.split(':')[0]!))
  return {
    directoryList: directories.map(([directory]) => directory),
    menuList,
    specialButtonList: granted(buttonCodes),
    interfaceList: granted(interfaceCodes),
    premiumMemberList: [],
    treeList: directories.map(([directory, codes = []]) => ({
      menuCode: directory,
      menuType: 1,
      children: codes.map(menuCode => ({menuCode, menuType: 2})),
    })),
  }
}
