/*
 * Ends the login on the platform first and clears the device only after that succeeded.
 */
import {unregisterPushBeforeLogout} from '@/Components/Notices/push'
import {run} from '@/Data/run'
import {forgetFiles} from '@/Device/forgetFiles'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {navigator, tabs} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {signOut} from '@/State/signedIn'

/** The member stays signed in unless the platform has ended the login. */
export async function logOut() {
  const outcome = await run(
    async () => {
      // Comes first, while the member is still signed in.
      await unregisterPushBeforeLogout()
      const answer = await Api.Login.logout()
      // Returning here leaves the login, the storage and the files untouched.
      if (failed(answer)) return answer
      await signOut()
      await Storage.clearAll()
      await forgetFiles()
      return answer
    },
    {loading: '退出登录中...', done: '已退出登录'},
  )
  // A reset drops the old screens, so going back cannot reach them.
  if (!failed(outcome)) navigator.reset({name: 'Footer', params: {index: tabs.home}})
}
