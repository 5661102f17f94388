import type {Answer} from '@/Service/answer'
import {isCertified} from '@/Service/records/standing'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'

/** Asks for a record of the signed-in member: `asMember(Api.MemberInfo.applyMarket)`. A guest is shown the login. */
export async function asMember<Data>(ask: (body: {entId: number}) => Promise<Answer<Data>>): Promise<Answer<Data>> {
  const user = getUserInfo()
  if (user) return ask({entId: user.entId})
  navigator.navigate('LoginPage')
  return {resCode: 401}
}

/** Leads on for a certified member. Any other hears what comes first. */
export const onceCertified = (leadOn: () => unknown) =>
  isCertified(getUserInfo()) ? leadOn() : showToast('请先完成会员认证')
