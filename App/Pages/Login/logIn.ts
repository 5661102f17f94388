import {registerPushAfterLogin} from '@/Components/Notices/push'
import {fetchPremiumReminder} from '@/Components/Premium/premiumReminder'
import {run} from '@/Data/run'
import {Api} from '@/Service/Api'
import {type Answer, type Failure, failed} from '@/Service/answer'
import type {LoginInfo} from '@/Service/records/user'
import {showToast} from '@/State/feedback'
import {navigator, topScreen} from '@/State/navigator'
import {getUserInfo, setRights, setUser, signIn, signOut} from '@/State/signedIn'
import {noData} from '@/Utils/absent'

/**
 * Every kind of login. When `ask` answers with a token, the member is signed in and comes back to the screen that waits
 * under the login; where there is none, or it is another member's, the app starts anew on its home tab. Gives that
 * answer, or the failure that ended the attempt.
 */
export async function logIn<Data extends object>(ask: () => Promise<Answer<Data>>, openedBy?: string) {
  const screen = topScreen()
  const outcome = await run<Data>(
    async () => {
      const answer = await ask()
      return isLogin(answer) ? ((await setUp(answer)) ?? answer) : answer
    },
    {loading: '登录中...'},
  )
  if (isLogin(outcome)) {
    showToast('登录成功')
    registerPushAfterLogin()
    fetchPremiumReminder()
    if (!openedBy || openedBy === getUserInfo()?.username) screen.leave()
    else navigator.reset()
    if (navigator.routes().length === 1) navigator.reset()
  }
  return outcome
}

const isLogin = (answer: object): answer is LoginInfo => !failed(answer) && 'token' in answer && Boolean(answer.token)

/** Gives a failure, or nothing when the login is whole. */
async function setUp(login: LoginInfo) {
  await signIn(login)
  const user = await Api.Contact.getUserDetail()
  if (failed(user)) return undo(user)
  if (user === noData) {
    showToast('接口错误')
    return undo({resCode: 500})
  }
  const rights = await Api.Login.getMenuList()
  if (failed(rights)) return undo(rights)
  await setRights(rights)
  await setUser(user)
  return undefined
}

/** A token without its user would pass every permission check. */
async function undo(reason: Failure) {
  await signOut()
  return reason
}
