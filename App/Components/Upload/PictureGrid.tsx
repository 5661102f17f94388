/*
 * Shows a list of pictures as a sortable grid, with a slot for one more while there is room. The
 * list belongs to the caller: adding, moving, removing and upload progress all go through
 * `onChange` as updates of the list, so several uploads can report without overwriting each other.
 * Each entry is drawn by its state, from percentage to picture or to a failure that can be tapped.
 */
import RotateCw from 'lucide-react-native/icons/rotate-cw'
import {StyleSheet, View} from 'react-native'
import type {PhotoLimits} from '@/Device/localFile'
import {Column} from '@/Kit/Layout'
import {onDemand} from '@/Kit/onDemand'
import {Picture} from '@/Kit/Picture'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {UploadFileItem} from '@/Service/records/files'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {shown} from '@/Utils/words'
import {entryKey, isStored, moved, type UploadList, without} from './entries'
import {obsUpload} from './obsUpload'
import {pickPictures} from './pickPictures'
import {PhotoSlot, RemoveMark} from './tiles'

const SortableGrid = onDemand(() => import('./SortableGrid'), 'SortableGrid')

type Props = UploadList & {
  bizType: number
  /**
   * Pending and failed entries count towards it as well, since both the slot and the pick go by
   * the length of `files`.
   */
  most: number
  limits: PhotoLimits
  /** The first picture is the goods' main one. */
  hasMain?: boolean
  /** Tells the slot for one more from another grid's. */
  slotName?: string
}

export function PictureGrid({files, onChange, bizType, most, limits, hasMain, slotName}: Props) {
  // With 18 of 20 held, the album is asked for 2 at most. `obsUpload` appends the new entries
  // itself, so nothing is added here.
  const add = async () => obsUpload(await pickPictures(limits, files.length, most), {kind: 'image', bizType, onChange})
  const move = (from: number, to: number) => onChange(now => moved(now, from, to))

  // The key goes by `uuid` where there is one, because `filePath` changes from the file's name to
  // its address once the upload is stored. The sortable grid reuses this key for its own cells.
  const cells = files.map((file, index) => (
    <View key={entryKey(file)} style={Helpers.fill}>
      <Thumbnail file={file} />
      {hasMain && index === 0 && <Badge text="商品主图" fill={Colors.mainTone} />}
      {hasMain && index > 0 && (
        <Tap onPress={() => move(index, 0)} style={styles.makeMain}>
          <Badge text="设为主图" fill={Colors.scrim} />
        </Tap>
      )}
      <RemoveMark label={`删除${shown(file.fileName)}`} onPress={() => onChange(without(file))} />
    </View>
  ))

  return (
    <Column gap={10}>
      <Text size="small" color="gray9">
        {`您最多上传${most}张图片，图片大小不能超过10MB，支持图片格式：PNG、JPG、JPEG;`}
      </Text>

      <SortableGrid
        cells={cells}
        fixed={
          files.length < most && (
            <PhotoSlot label={slotName ?? '添加图片'} prompt="添加图片" width="100%" height="100%" onAdd={add} />
          )
        }
        onMove={move}
      />
    </Column>
  )
}

function Thumbnail({file}: {file: UploadFileItem}) {
  // Until it is stored, an entry of `obsUpload` has only the file's name in `filePath`, which
  // could not be loaded as a picture.
  if (isStored(file)) return <Picture url={file.filePath} label={file.fileName} style={Helpers.fill} />
  if (!file.retry) {
    return (
      <View style={[Helpers.fillCenter, styles.pending]}>
        <Text size="small" color="mainTone">{`${file.speed}%`}</Text>
      </View>
    )
  }
  // The whole cell is the retry button. A retry clears `retry` and sets `speed` to 0, so the cell
  // goes back to showing a percentage.
  return (
    <Tap
      label={`重新上传${shown(file.fileName)}`}
      onPress={file.retry}
      style={[Helpers.fillCenter, styles.pending, {backgroundColor: Colors.paleRed}]}>
      <RotateCw size={18} color={Colors.red} />
      <Text size="small" color="red">
        上传失败
      </Text>
    </Tap>
  )
}

function Badge({text, fill}: {text: string; fill: string}) {
  return (
    <View style={[styles.badge, {backgroundColor: fill}]}>
      <Text size="tiny" color="white">
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  pending: {gap: 4, borderRadius: 8, backgroundColor: Colors.paleBlue},
  makeMain: {position: 'absolute', width: 56, height: Metrics.touch},
  badge: {
    position: 'absolute',
    paddingVertical: 3,
    paddingHorizontal: 6,
    borderTopLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
})
