import {useState} from 'react'
import {checkCameraWithConsent} from './cameraCheck'
import {chooseSource, pickPhoto} from './pickPhoto'
import {PhotoSlot, type SlotProps} from './tiles'

type Props = SlotProps & {
  /** Of camera photos; the platform files album photos under "2" unless `albumBizType` is given. */
  bizType: string
  albumBizType?: string
  /** Uploads the form. The slot shows that it is busy until the promise settles. */
  onPick: (form: FormData) => unknown
}

/** The slot of one photo in a form. */
export function PhotoField({bizType, albumBizType = '2', onPick, ...slot}: Props) {
  const [busy, setBusy] = useState(false)

  async function pick() {
    const source = await chooseSource()
    if (!source || (source === 'camera' && !(await checkCameraWithConsent()))) return
    const form = await pickPhoto(source === 'album' ? albumBizType : bizType, source)
    if (!form) return
    setBusy(true)
    await Promise.resolve(onPick(form)).finally(() => setBusy(false))
  }

  return <PhotoSlot {...slot} busy={busy} onAdd={pick} />
}
