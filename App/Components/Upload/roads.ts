import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import type {Uploaded} from '@/Service/records/files'
import {obsUpload} from './obsUpload'
import {fullPhoto} from './pickPhoto'
import {pickPictures} from './pickPictures'

/**
 * How a picture gets to the platform. It lets the user pick one, and gives the upload of it, to be started; the
 * upload gives the stored picture. Either gives nothing when it was left or has failed, and has then said why.
 */
export type Road<Stored extends Uploaded = Uploaded> = () => Promise<(() => Promise<Stored | undefined>) | undefined>

type PickForm = () => Promise<FormData | undefined>

/** Through an upload endpoint, whose answer may hold what it has recognised in the picture. */
export const toEndpoint =
  <Stored extends Uploaded>(pick: PickForm, send: (form: FormData) => Promise<Answer<Stored>>): Road<Stored> =>
  async () => {
    const form = await pick()
    if (!form) return undefined
    return async () => {
      const answer = await send(form)
      return failed(answer) || !answer.fileUrl ? undefined : answer
    }
  }

/** Through the platform's usual upload endpoint: `toPlatform(() => pickPhoto('6'))`. */
export const toPlatform = (pick: PickForm) => toEndpoint(pick, form => Api.Certificate.licenseUpload(form))

/** Straight into the object storage, under an `UploadBiz`. */
export const toStorage =
  (bizType: number): Road =>
  async () => {
    const pictures = await pickPictures(fullPhoto, 0, 1)
    if (pictures.length === 0) return undefined
    return async () => (await obsUpload(pictures, {kind: 'image', bizType}))[0]
  }
