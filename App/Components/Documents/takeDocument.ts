// The one way in which a licence or an ID card is photographed, and read by the platform.
import {run} from '@/Data/run'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {DocumentKind, type UploadResult} from '@/Service/records/files'
import {showToast} from '@/State/feedback'
import {navigationRef, navigator, topScreen} from '@/State/navigator'
import {type PhotoSource, pickPhoto} from '../Upload/pickPhoto'
import type {Road} from '../Upload/roads'

/** By document: its upload kind, the part of the answer that holds what was read, and the title of its photo guide. */
export const documents = {
  licence: {bizType: DocumentKind.licence, reading: 'businessLicenseDTO', title: '上传营业执照'},
  emblemSide: {bizType: DocumentKind.emblemSide, reading: 'idCardBackDTO', title: '上传身份证国徽面'},
  portraitSide: {bizType: DocumentKind.portraitSide, reading: 'idCardFrontDTO', title: '上传身份证人像面'},
} as const

export type Document = keyof typeof documents

export type Reading<Kind extends Document> = NonNullable<UploadResult[(typeof documents)[Kind]['reading']]>

/** The guide's `type`: who opened it. */
export const GuideOpener = {form: 1, update: 2} as const

let guideAnswer: PhotoSource | undefined

/** For the photo guide: closes it with the member's choice. */
export function answerGuide(source: PhotoSource) {
  guideAnswer = source
  navigator.goBack()
}

/** Shows the photo guide, and gives the source chosen there once the caller's screen is back on top. */
function askGuide(document: Document, type: number) {
  const opener = topScreen()
  const {bizType, title} = documents[document]
  guideAnswer = undefined
  return new Promise<PhotoSource | undefined>(resolve => {
    const stop = navigationRef.addListener('state', () => {
      if (opener.isOpen() && !opener.isShown()) return
      stop()
      resolve(opener.isShown() ? guideAnswer : undefined)
    })
    navigator.navigate('SubmitQualificationGuide', {titleText: title, bizType: Number(bizType), type})
  })
}

const mostAnswers = 5
/** How long an answer counts. */
const answerAge = 10 * 60_000

type Taking = {
  /** A `GuideOpener`: the photo guide asks for the source, in the place of the usual sheet. */
  guide?: number
  /** When the platform has answered: five answers are allowed within ten minutes. */
  answers?: number[]
  onStart?: () => unknown
}

/** The road of a document's photo. A refusal's message has been shown by the request layer. */
export function documentRoad(document: Document, {guide, answers, onStart}: Taking): Road<UploadResult> {
  async function upload(form: FormData) {
    const answer = await run(() => Api.Certificate.licenseUpload(form), {loading: '上传中...'})
    if (!failed(answer) || !answer.lost) answers?.push(Date.now())
    return failed(answer) || !answer.fileUrl ? undefined : answer
  }

  return {
    async pick() {
      const recent = answers?.filter(time => Date.now() - time < answerAge) ?? []
      if (recent.length >= mostAnswers) return void showToast('操作过于频繁，请稍后再试')
      onStart?.()
      const source = guide ? await askGuide(document, guide) : undefined
      const form = guide && !source ? undefined : await pickPhoto(documents[document].bizType, source)
      return form && (() => upload(form))
    },
  }
}
