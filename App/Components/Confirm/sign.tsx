import {run} from '@/Data/run'
import {onDemand} from '@/Kit/onDemand'
import {sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {topScreen} from '@/State/navigator'
import {wait} from '@/Utils/wait'
import {judge} from './faceRules'

const SignatureCanvas = onDemand(() => import('./SignatureCanvas'), 'SignatureCanvas')

/** Has an application signed by hand, anew `retryAfter` ms after a signature was refused; true once it is filed. */
export async function sign(applyCode: string, {retryAfter = 0} = {}): Promise<boolean> {
  const screen = topScreen()
  const fileImage = await sheet<string>(close => <SignatureCanvas close={close} />, {name: '手写签名', place: 'full'})
  if (!fileImage) return false
  const outcome = judge(await run(() => Api.Other.singleWriteOcr({applyCode, fileImage}), {loading: '协议生成中...'}))
  if (outcome !== 'refused') return outcome === 'passed'
  await wait(retryAfter)
  return screen.isShown() && sign(applyCode, {retryAfter})
}
