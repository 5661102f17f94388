import {Other} from '@/Service/endpoints/Other'
import {
  type FaceCheckBody,
  type FaceCheckParams,
  FacePurpose,
  type FaceVerdict,
  isBankPurpose,
  type Signature,
} from '@/Service/records/confirmations'
import {offer} from '../core/dev'
import {answer, answerOpen} from '../core/handlers'
import {refuse} from '../core/refuse'
import {onReset, table} from '../core/store'
import type {Member} from '../members/members'

type FaceCheck = FaceCheckParams & {member?: Member}

/** The checks that have passed. Any picture passes, except after `refuseNextFace`. */
export const faceChecks = table<FaceCheck>()

export const signatures = table<Signature & {member: Member}>()

const sequels = new Map<number, (check: FaceCheck) => FaceVerdict | undefined>()

/** What the area that owns a purpose does when a face has matched. It may refuse, or give the answer. */
export function onFaceMatched(purpose: number, sequel: (check: FaceCheck) => FaceVerdict | undefined) {
  sequels.set(purpose, sequel)
}

const signatureSequels: ((applyCode: string, member: Member) => void)[] = []

/** What an area does when one of its applications has been signed by hand. It hears of every signature. */
export const onSigned = (sequel: (typeof signatureSequels)[number]) => signatureSequels.push(sequel)

let nextMatches = true
onReset(() => {
  nextMatches = true
})

export function refuseNextFace() {
  nextMatches = false
}

offer('Login', 'Let the next face check find another person', {buttons: {Refuse: refuseNextFace}})

function checkFace({imgCode, ...params}: FaceCheckBody, member: Member | undefined, servedHere: boolean) {
  if (!servedHere || !params.bizCode) refuse('不支持的人脸识别业务')
  const matches = nextMatches && Boolean(imgCode)
  nextMatches = true
  if (!matches) refuse('人脸比对不通过，请重试', {errorCode: 170001})
  const check = {...params, member}
  const verdict = sequels.get(check.type)?.(check)
  faceChecks.push(check)
  return verdict ?? {}
}

answer(Other.faceCheck, ({body, member}) =>
  checkFace(body, member, !isBankPurpose(body.type) && body.type !== FacePurpose.hall),
)

answer(Other.faceIdCardCheck, ({body, member}) => {
  if (!body.verifyCode) refuse('请输入短信验证码')
  return checkFace(body, member, isBankPurpose(body.type))
})

answerOpen(Other.faceCheckAnon, ({body}) => checkFace(body, undefined, body.type === FacePurpose.hall))

answer(Other.singleWriteOcr, ({body: {applyCode, fileImage}, member}) => {
  if (!faceChecks.some(check => check.member === member && check.bizCode === applyCode)) refuse('请先完成人脸识别')
  if (!fileImage?.startsWith('data:image/png;base64,iVBOR')) refuse('签名无法识别，请重新签名', {errorCode: 170002})
  signatures.push({applyCode, fileImage, member})
  for (const sequel of signatureSequels) sequel(applyCode, member)
  return {}
})
