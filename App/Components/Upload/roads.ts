import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import type {Uploaded} from '@/Service/records/files'
import {obsUpload} from './obsUpload'
import {fullPhoto} from './pickPhoto'
import {pickPictures} from './pickPictures'

/** How a picture gets to the platform. */
export type Road<Stored extends Uploaded = Uploaded> = {
  /** Gives the upload of what the user has picked, not yet started; nothing when the picker was left. */
  pick: () => Promise<Upload<Stored> | undefined>
}

/** Gives nothing when it has failed, and has then said why. */
type Upload<Stored> = () => Promise<Stored | undefined>

type PickForm = () => Promise<FormData | undefined>

/** Through an upload endpoint, whose answer may hold what it has recognised in the picture. */
export function toEndpoint<Stored extends Uploaded>(
  pickForm: PickForm,
  send: (form: FormData) => Promise<Answer<Stored>>,
): Road<Stored> {
  async function upload(form: FormData) {
    const answer = await send(form)
    return failed(answer) || !answer.fileUrl ? undefined : answer
  }
  return {pick: () => pickForm().then(form => form && (() => upload(form)))}
}

/** Through the platform's usual upload endpoint: `toPlatform(() => pickPhoto('6'))`. */
export const toPlatform = (pickForm: PickForm) => toEndpoint(pickForm, form => Api.Certificate.licenseUpload(form))

/** Straight into the object storage, under an `UploadBiz`. */
export const toStorage = (bizType: number): Road => ({
  async pick() {
    const pictures = await pickPictures(fullPhoto, 0, 1)
    if (pictures.length === 0) return undefined
    return async () => (await obsUpload(pictures, {kind: 'image', bizType}))[0]
  },
})
