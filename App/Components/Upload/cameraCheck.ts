import {Platform} from 'react-native'
import {hasCameraPermission, requestCameraPermission} from '@/Device/cameraPermission'
import {confirm} from '@/Kit/dialogs'
import {showToast} from '@/State/feedback'

function countAsRefused(error: unknown) {
  console.warn('Camera permission', error)
  return false
}

async function ask(refusal: string) {
  if ((await hasCameraPermission()) || (await requestCameraPermission()) === 'granted') return true
  showToast(refusal)
  return false
}

async function askConsent(goOn: boolean) {
  if (await hasCameraPermission()) return true
  const message = '请允许应用访问您的相机权限，以便进行扫码及识别操作。'
  const agreed = await confirm({title: '提示', message, ok: '同意', cancel: '拒绝'})
  const answer = agreed && (await requestCameraPermission())
  if (answer === 'never_ask_again') {
    showToast(
      '您将应用相机的权限设为拒绝且不再询问，功能无法使用!想要重新打开权限，请到手机-设置-权限管理中允许app对该权限的获取',
    )
  }
  return goOn && answer === 'granted'
}

/** Whether the camera may be opened; asks the system if need be, and tells the user of a refusal. */
export function checkCamera(refusal = '请前往手机设置打开渡鸥网APP相机权限后才可以使用扫码功能') {
  return ask(refusal).catch(countAsRefused)
}

/** The same, but Android first explains why it asks, and unless `goOn` is set the user then taps again. */
export function checkCameraWithConsent({goOn = false} = {}) {
  return Platform.OS === 'android' ? askConsent(goOn).catch(countAsRefused) : checkCamera()
}
