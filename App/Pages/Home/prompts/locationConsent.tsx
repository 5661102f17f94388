import {deviceReport} from '@/Components/Confirm/deviceReport'
import {askToLocate, mayLocate} from '@/Device/location'
import {Dialog} from '@/Kit/dialogs'
import {offerSettings} from '@/Kit/offerSettings'
import {Api} from '@/Service/Api'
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
  if (agreed === undefined) return
  const answer = agreed ? await askToLocate() : 'denied'
  // A refusal in the system's dialog holds as long as one in ours.
  if (answer !== 'granted') Storage.set('rejectTime', Date.now())
  if (answer === 'blocked') await offerSettings('请前往手机设置打开渡鸥网APP定位权限后才可以使用该功能')
  else if (agreed) report()
}

async function report() {
  const token = getToken()
  const device = await deviceReport()
  // Finding the place takes a while, in which the member may have left.
  if (token === getToken()) Api.Other.loginSafeAssure(device)
}
