import {run} from '@/Data/run'
import {onDemand} from '@/Kit/onDemand'
import {sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {judge} from './faceRules'

const SignatureCanvas = onDemand(() => import('./SignatureCanvas'), 'SignatureCanvas')

/** Has an application signed by hand, anew while the platform refuses the signature; true once it is filed. */
export async function sign(applyCode: string): Promise<boolean> {
  const fileImage = await sheet<string>(close => <SignatureCanvas close={close} />, {place: 'full'})
  if (!fileImage) return false
  const outcome = judge(await run(() => Api.Other.singleWriteOcr({applyCode, fileImage}), {loading: '协议生成中...'}))
  return outcome === 'refused' ? sign(applyCode) : outcome === 'passed'
}
