import {create} from 'zustand'
import type {LoginInfo, MenuRights, UserInfo} from '@/Service/records/user'
import {noData} from '@/Utils/absent'
import {allows, type CodeOf, flattenMenu, Right} from './rights'
import {Storage} from './Storage'

type SignedIn = {login: LoginInfo | null; user: UserInfo | null; rights: MenuRights | null}

const guest: SignedIn = {login: null, user: null, rights: null}
const storedKeys = [
  'loginInfo',
  'userInfo',
  'newMenuList',
  'btnMenuList',
  'treeList',
  'routers',
  'memberEndTime',
  'searchData',
] as const

/** Who is signed in. Written by `signIn`, `setUser`, `setRights` and `signOut` alone. */
export const useSignedIn = create<SignedIn>(() => guest)

export const useUser = () => useSignedIn(state => state.user)
export const getUserInfo = () => useSignedIn.getState().user
export const getToken = () => useSignedIn.getState().login?.token ?? ''

/** For handlers. While drawing use `useCan`, which draws again when the rights change. */
export const checkAuth = <Kind extends keyof CodeOf>(kind: Kind, code: CodeOf[Kind]) =>
  allows(useSignedIn.getState(), kind, code)

/** Tests a permission code; an interface right unless another kind is given. */
export type Can = <Kind extends keyof CodeOf = typeof Right.interface>(
  code: CodeOf[NoInfer<Kind>],
  kind?: Kind,
) => boolean

export function useCan(): Can {
  const state = useSignedIn()
  return (code, kind) => allows(state, kind ?? Right.interface, code)
}

/** Requests carry the token from now on. The login is whole once `setRights` and `setUser` have followed. */
export function signIn(login: LoginInfo) {
  useSignedIn.setState({...guest, login})
  Storage.delete('userInfo')
  return Storage.set('loginInfo', login)
}

/** An answer may arrive after the login has ended, and an empty one must not replace what is known. */
const isWorthKeeping = (answer: object) => Boolean(getToken()) && answer !== noData

export function setUser(user: UserInfo) {
  if (!isWorthKeeping(user)) return
  useSignedIn.setState({user})
  return Storage.set('userInfo', user)
}

export function setRights(rights: MenuRights) {
  if (!isWorthKeeping(rights)) return
  const menus = flattenMenu(rights.treeList)
  useSignedIn.setState({rights})
  // These three belong to the stored login, though the app itself reads only 'newMenuList'.
  Storage.set('btnMenuList', rights.treeList)
  Storage.set('treeList', menus)
  Storage.set(
    'routers',
    menus.map(menu => menu.menuCode),
  )
  return Storage.set('newMenuList', rights)
}

export function signOut() {
  useSignedIn.setState(guest)
  return Promise.all(storedKeys.map(Storage.delete))
}

export async function restoreSignIn() {
  const [login, user, rights] = await Promise.all([
    Storage.get<LoginInfo>('loginInfo'),
    Storage.get<UserInfo>('userInfo'),
    Storage.get<MenuRights>('newMenuList'),
  ])
  if (login && user) useSignedIn.setState({login, user, rights})
  // A token without its user would pass every permission check.
  else if (login || user) await signOut()
}
