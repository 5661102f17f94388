import {create} from 'zustand'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {getToken, useSignedIn} from '@/State/signedIn'

const useCounted = create(() => ({token: '', countNum: 0}))
let asked = 0

/** The badge of the messages tab. A count belongs to the login that it was asked for. */
export function useUnreadCount() {
  const {token, countNum} = useCounted()
  return useSignedIn(state => state.login?.token) === token ? countNum : 0
}

export async function refreshUnreadCount() {
  const token = getToken()
  if (!token) return
  const turn = ++asked
  const answer = await Api.Letter.getMessageCountNum()
  if (!failed(answer) && turn === asked) useCounted.setState({token, countNum: answer.countNum})
}
