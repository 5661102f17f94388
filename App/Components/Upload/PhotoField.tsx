import {type ReactNode, useState} from 'react'
import {type DimensionValue, View} from 'react-native'
import {Picture} from '@/Kit/Picture'
import {Tap} from '@/Kit/Tap'
import {Helpers} from '@/Theme/Helpers'
import {checkCameraWithConsent} from './cameraCheck'
import {chooseSource, pickPhoto} from './pickPhoto'
import {EmptyTile, RemoveMark} from './tiles'

type Props = {
  /** The name of the slot, and the text of the empty one. */
  label?: string
  /** The uploaded picture; without it the slot is empty. */
  url?: string | null
  /** Of camera photos; the platform files album photos under "2". */
  bizType: string
  /** Uploads the form. The slot shows that it is busy until the promise settles. */
  onPick: (form: FormData) => unknown
  /** Gives the picture a cross, named "删除" and the label. */
  onRemove?: () => unknown
  width?: DimensionValue
  height?: number
  /** Drawn in the place of the dashed frame. */
  children?: ReactNode
}

/** The slot of one photo in a form. */
export function PhotoField({
  label = '上传图片',
  url,
  bizType,
  onPick,
  onRemove,
  width = 96,
  height = 96,
  children,
}: Props) {
  const [busy, setBusy] = useState(false)

  async function pick() {
    const source = await chooseSource()
    if (!source || (source === 'camera' && !(await checkCameraWithConsent()))) return
    const form = await pickPhoto(source === 'album' ? '2' : bizType, source)
    if (!form) return
    setBusy(true)
    await Promise.resolve(onPick(form)).finally(() => setBusy(false))
  }

  if (url) {
    return (
      <View style={{width, height}}>
        <Picture url={url} label={label} style={Helpers.fill} />
        {onRemove && <RemoveMark label={`删除${label}`} onPress={onRemove} />}
      </View>
    )
  }
  return (
    <Tap label={label} onPress={pick} style={{width, height}}>
      {children && !busy ? children : <EmptyTile text={busy ? '上传中...' : label} busy={busy} />}
    </Tap>
  )
}
