import {deviceReport} from '@/Components/Confirm/deviceReport'
import {askToLocate, mayLocate} from '@/Device/location'
import {Dialog} from '@/Kit/dialogs'
import {Api} from '@/Service/Api'
import {showToast} from '@/State/feedback'
import {Storage} from '@/State/Storage'
import {getToken} from '@/State/signedIn'
import {prompt} from './prompt'
import {isConsentDue} from './rules'

/** Reports the device, after asking where the app may not locate it yet. It waits for neither answer. */
export async function checkLocation(visit: AbortSignal) {
  if (await mayLocate()) report()
  else if (isConsentDue(await Storage.get('rejectTime'), Date.now())) askForConsent(visit)
}

async function askForConsent(visit: AbortSignal) {
  const agreed = await prompt<boolean>(
    visit,
    close => (
      <Dialog
        title="提示"
        actions={[
          {text: '拒绝', look: 'plain', run: () => close(false)},
          {text: '同意', run: () => close(true)},
        ]}>
        为了给您推荐距离您较近的商品，需要您授权定位权限
      </Dialog>
    ),
    {modal: true},
  )
  if (agreed === false) Storage.set('rejectTime', Date.now())
  if (!agreed) return
  if ((await askToLocate()) !== 'blocked') return report()
  showToast(
    '您将应用获取手机定位的权限设为拒绝且不再询问，功能无法使用!想要重新打开权限，请到手机-设置-权限管理中允许app对该权限的获取',
  )
}

async function report() {
  const token = getToken()
  const device = await deviceReport()
  // Finding the place takes a while, in which the member may have left.
  if (token === getToken()) Api.Other.loginSafeAssure(device)
}
