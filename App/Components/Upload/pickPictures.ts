import type {PhotoLimits} from '@/Device/localFile'
import {fromAlbum, fromCamera} from '@/Device/pickers'
import {passes} from '@/Kit/Form'
import {checkCamera} from './cameraCheck'
import {albumChecks} from './limits'
import {chooseSource} from './pickPhoto'
import {orNoFiles} from './uploadForm'

/** Pictures for a list that holds `held` of at most `most`; none when the pick is left or refused. */
export async function pickPictures(limits: PhotoLimits, held: number, most: number) {
  const source = await chooseSource()
  if (source === 'camera') return (await checkCamera()) ? orNoFiles(fromCamera(limits)) : []
  if (!source) return []
  const pictures = await orNoFiles(fromAlbum(limits, most - held))
  return passes(albumChecks(pictures, held, most)) ? pictures : []
}
