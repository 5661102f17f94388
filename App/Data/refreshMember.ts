import {Api} from '@/Service/Api'
import {type Failure, failed} from '@/Service/answer'
import {getToken, setRights, setUser} from '@/State/signedIn'

const overtaken: Failure = {resCode: 401}

/** Reads the signed-in user anew, for all who draw it. An answer to an earlier login counts as none. */
export async function refreshUser() {
  const token = getToken()
  const user = await Api.Contact.getUserDetail()
  if (failed(user)) return user
  if (token !== getToken()) return overtaken
  setUser(user)
  return user
}

/** The rights too, which the enterprise or the platform may have changed since the login. */
export async function refreshMember() {
  const token = getToken()
  const user = await refreshUser()
  if (failed(user)) return user
  const rights = await Api.Login.getMenuList()
  if (failed(rights)) return rights
  if (token !== getToken()) return overtaken
  setRights(rights)
  return user
}
