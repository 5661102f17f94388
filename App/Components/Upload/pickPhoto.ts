import type {PhotoLimits} from '@/Device/localFile'
import {fromAlbum, fromCamera} from '@/Device/pickers'
import {choose} from '@/Kit/dialogs'
import {checkCamera, checkCameraWithConsent} from './cameraCheck'
import {orNoFiles, uploadForm} from './uploadForm'

export type PhotoSource = 'camera' | 'album'

export const fullPhoto: PhotoLimits = {side: 1600, quality: 1}

export function chooseSource() {
  return choose<PhotoSource>([
    {label: '相机', value: 'camera'},
    {label: '相册', value: 'album'},
  ])
}

/** One photo as the form that the upload endpoints take. Without a `source` the user chooses it. */
export async function pickPhoto(bizType: string, source?: PhotoSource) {
  const from = source ?? (await chooseSource())
  if (!from || (from === 'camera' && !(await checkCamera()))) return undefined
  const [photo] = await orNoFiles(from === 'camera' ? fromCamera(fullPhoto) : fromAlbum(fullPhoto))
  return photo && uploadForm(photo, bizType)
}

/** As `pickPhoto`, but the camera is explained before it is asked for, and album photos have a type of their own. */
export async function pickPhotoWithConsent(bizType: string, albumBizType = '2') {
  const source = await chooseSource()
  if (!source || (source === 'camera' && !(await checkCameraWithConsent()))) return undefined
  return pickPhoto(source === 'album' ? albumBizType : bizType, source)
}
