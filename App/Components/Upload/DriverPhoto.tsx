import {Column} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {UploadBiz} from '@/Service/records/files'
import {obsUpload} from './obsUpload'
import {fullPhoto} from './pickPhoto'
import {pickPictures} from './pickPictures'
import {PhotoSlot} from './tiles'

type Props = {
  url?: string | null
  /** Gets the address of a stored photo, or "" when it is removed; never one that is still on its way. */
  onChange: (url: string) => void
}

/** The photo of a truck's driver on a bill of lading. */
export function DriverPhoto({url, onChange}: Props) {
  async function add() {
    const [stored] = await obsUpload(await pickPictures(fullPhoto, 0, 1), {
      kind: 'image',
      bizType: UploadBiz.driverPhoto,
    })
    if (stored) onChange(stored.fileUrl)
  }

  return (
    <Column gap={10} style={{paddingVertical: 12}}>
      <Text size="large" color="word">
        上传司机图片
      </Text>
      <PhotoSlot label="添加图片" name="司机图片" url={url} onAdd={add} onRemove={() => onChange('')} />
    </Column>
  )
}
