/*
 * Carries a scan from the camera check to the closing message. The scanned text is parsed and its
 * codeFlag picks the path: a login code is reported as scanned and then answered on its own page,
 * while a face ticket must pass the account check, the server's check, the member's consent and
 * the face check, in that order. Any step that does not succeed ends the run.
 */
import {confirmFace} from '@/Components/Confirm/confirmFace'
import {sign} from '@/Components/Confirm/sign'
import {checkCameraWithConsent} from '@/Components/Upload/cameraCheck'
import {hasData, run} from '@/Data/run'
import {confirm} from '@/Kit/dialogs'
import {sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {FacePurpose, type FaceTicket} from '@/Service/records/confirmations'
import {showToast} from '@/State/feedback'
import {getUserInfo} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {ScanLoginResult} from './ScanLoginResult'
import {Scanner} from './Scanner'
import {faceDeed, parseWebCode} from './webCode'

export async function scanAndAnswer() {
  if (!(await checkCameraWithConsent({goOn: true}))) return
  const text = await sheet<string>(close => <Scanner close={close} />, {name: '扫一扫', place: 'full'})
  // Only undefined means that the scanner was left; any text, even an empty one, goes on to the
  // parser.
  if (text === undefined) return
  const code = parseWebCode(text)
  if (!code) return showToast('无效的二维码')
  return code.codeFlag === 'KVR_QR_LOGIN' ? answerLogin(code.checkToken) : answerFace(code.qrTicket)
}

async function answerLogin(checkToken: string) {
  const scanned = await run(() => Api.Login.scannedLoginQRCode({loginSource: 3, checkToken}), {ok: hasData})
  if (failed(scanned)) return
  await sheet(close => <ScanLoginResult checkToken={checkToken} scanned={scanned} close={close} />, {place: 'full'})
}

/**
 * These purposes need a signature after the face check; for the others the face check is the last
 * step.
 */
const signedByHand: number[] = [FacePurpose.marketEntry, FacePurpose.phoneChange]

async function answerFace(ticket: FaceTicket) {
  const {userId, type, bizCode} = ticket
  const user = getUserInfo()
  if (!user) return showToast('请登陆后重新扫码')
  // Compared as strings, so that 1 and '1' count as the same member.
  if (String(user.userId) !== String(userId)) return showToast('请用相同账号登陆后再进行扫码')

  const checked = await run(() => Api.Other.checkQRCode({type, bizCode}), {ok: hasData})
  if (failed(checked)) return
  // Whoever sent the code may have another deed in mind than the member.
  const agreed = await confirm({
    title: '人脸识别确认',
    message: `电脑端申请人脸识别，用于${faceDeed(type)}。若非本人操作，请取消。`,
    ok: '开始识别',
  })
  if (!agreed || !(await confirmFace(ticket))) return
  if (!is(type, ...signedByHand)) showToast('人脸识别成功，请前往PC端继续操作')
  else if (await sign(bizCode)) showToast('协议生成成功，请前往PC端继续操作')
}
