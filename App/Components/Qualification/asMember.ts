import type {Answer} from '@/Service/answer'
import {navigator} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'

/** Asks for a record of the signed-in member: `asMember(Api.MemberInfo.applyMarket)`. A guest is shown the login. */
export async function asMember<Data>(ask: (body: {entId: number}) => Promise<Answer<Data>>): Promise<Answer<Data>> {
  const user = getUserInfo()
  if (user) return ask({entId: user.entId})
  navigator.navigate('LoginPage')
  return {resCode: 401}
}
