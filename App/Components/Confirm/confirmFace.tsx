import {checkCamera} from '@/Components/Upload/cameraCheck'
import {run} from '@/Data/run'
import {captureByModule, hasFaceModule} from '@/Device/faceModule'
import {onDemand} from '@/Kit/onDemand'
import {sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {sendOnce} from '@/Service/doubts'
import type {Deed} from '@/Service/endpoint'
import {type FaceCheckParams, FacePurpose, type FaceVerdict, isBankPurpose} from '@/Service/records/confirmations'
import {showToast} from '@/State/feedback'
import {topScreen} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {wait} from '@/Utils/wait'
import {type Capture, judge, readCapture} from './faceRules'

const FaceCamera = onDemand(() => import('./FaceCamera'), 'FaceCamera')

type Options = {
  retryAfter?: number | false
  /** What the platform does once the face has passed, where it does something: see `once` in `Service/endpoint.ts`. */
  deed?: Deed
  /** Nobody knows whether the face has passed: leads to where that shows. */
  onLost?: () => unknown
}

/**
 * Has the platform confirm by a face capture who is acting. A face that does not match is captured again after
 * `retryAfter` ms, unless that is false. Gives the answer of a passed check; otherwise nothing, and the user knows why.
 */
export async function confirmFace(
  params: FaceCheckParams,
  {retryAfter = 1000, deed, onLost}: Options = {},
): Promise<FaceVerdict | undefined> {
  const screen = topScreen()
  while (screen.isShown()) {
    const imgCode = await captureFace()
    if (!imgCode) break
    const send = () => compare(params, imgCode)
    const answer = await run(() => (deed ? sendOnce(deed, send) : send()), {loading: '识别中...'})
    const outcome = judge(answer)
    if (outcome === 'passed') return answer
    if (failed(answer) && answer.lost) onLost?.()
    if (outcome === 'failed' || retryAfter === false) break
    await wait(retryAfter)
  }
  return undefined
}

async function captureFace() {
  if (!(await checkCamera('请前往手机设置打开渡鸥网APP相机权限后才可以使用该功能'))) return undefined
  const capture = hasFaceModule()
    ? readCapture(...(await captureByModule()))
    : await sheet<Capture>(close => <FaceCamera close={close} />, {place: 'full'})
  if (capture?.problem) showToast(capture.problem)
  return capture?.image
}

function compare({type, bizCode, verifyCode}: FaceCheckParams, imgCode: string) {
  const body = {bizCode, imgCode, type}
  if (isBankPurpose(type)) return Api.Other.faceIdCardCheck({...body, verifyCode})
  return is(type, FacePurpose.hall) ? Api.Other.faceCheckAnon(body) : Api.Other.faceCheck(body)
}
