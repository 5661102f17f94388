import {registerPushAfterLogin} from '@/Components/Push/push'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import type {LoginInfo} from '@/Service/records/user'
import {showToast} from '@/Utils/feedback'
import {navigator} from '@/Utils/navigator'
import {run} from '@/Utils/run'
import {Storage} from '@/Utils/Storage'
import {getToken, setRights, setUser, signIn, signOut} from '@/Utils/signedIn'

/**
 * Every kind of login. When `ask` answers with a token, the member is signed in and the app starts anew on its
 * home tab. Gives that answer, or the failure that ended the attempt.
 */
export async function logIn<Data extends object>(ask: () => Promise<Answer<Data>>) {
  const outcome = await run<Data>(
    async () => {
      const answer = await ask()
      return isLogin(answer) ? ((await setUp(answer)) ?? answer) : answer
    },
    {loading: '登录中...'},
  )
  if (isLogin(outcome)) {
    showToast('登录成功')
    // The home page reads the reminder as soon as it is shown.
    await Promise.all([storePremiumReminder(), registerPushAfterLogin()])
    navigator.reset()
  }
  return outcome
}

const isLogin = (answer: object): answer is LoginInfo => !failed(answer) && 'token' in answer && Boolean(answer.token)

/** Gives a failure, or nothing when the login is whole. */
async function setUp(login: LoginInfo) {
  await signIn(login)
  const user = await Api.Contact.getUserDetail()
  if (failed(user)) return undo(user)
  const rights = await Api.Login.getMenuList()
  if (failed(rights)) return undo(rights)
  await setRights(rights)
  await setUser(user)
  return undefined
}

/** A token without its user would pass every permission check. */
async function undo<Reason>(reason: Reason) {
  await signOut()
  return reason
}

async function storePremiumReminder() {
  const token = getToken()
  const reminder = await Api.Login.getSeniorMemberRemind()
  if (!failed(reminder) && token === getToken()) Storage.set('memberEndTime', reminder)
}
