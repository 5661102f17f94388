import {Platform} from 'react-native'
import {hasCameraPermission, requestCameraPermission} from '@/Device/cameraPermission'
import {confirm} from '@/Kit/dialogs'
import {offerSettings} from '@/Kit/offerSettings'
import {showToast} from '@/State/feedback'

const toScan = '请前往手机设置打开渡鸥网APP相机权限后才可以使用扫码功能'

function countAsRefused(error: unknown) {
  console.warn('Camera permission', error)
  return false
}

async function request(refusal: string) {
  const answer = await requestCameraPermission()
  if (answer === 'never_ask_again') await offerSettings(refusal)
  else if (answer === 'denied') showToast(refusal)
  return answer === 'granted'
}

const ask = async (refusal: string) => (await hasCameraPermission()) || request(refusal)

async function askConsent(goOn: boolean) {
  if (await hasCameraPermission()) return true
  const message = '请允许应用访问您的相机权限，以便进行扫码及识别操作。'
  const agreed = await confirm({title: '提示', message, ok: '同意', cancel: '拒绝'})
  return agreed && (await request(toScan)) && goOn
}

/** Whether the camera may be opened; asks the system if need be, and tells the user of a refusal. */
export function checkCamera(refusal = toScan) {
  return ask(refusal).catch(countAsRefused)
}

/** The same, but Android first explains why it asks, and unless `goOn` is set the user then taps again. */
export function checkCameraWithConsent({goOn = false} = {}) {
  return Platform.OS === 'android' ? askConsent(goOn).catch(countAsRefused) : checkCamera()
}
