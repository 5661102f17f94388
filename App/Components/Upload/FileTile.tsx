/*
 * Draws one row for a file that is shown by name: an icon, a status, a progress bar, and buttons
 * to retry and remove. `statusOf` reduces the entry to one text and one colour, and the text and
 * the bar share that colour. The row keeps no state: progress arrives as a new `file`, and the
 * retry button is there only while the entry carries a `retry`.
 */
import CirclePlay from 'lucide-react-native/icons/circle-play'
import FileText from 'lucide-react-native/icons/file-text'
import RotateCw from 'lucide-react-native/icons/rotate-cw'
import Trash from 'lucide-react-native/icons/trash'
import {StyleSheet} from 'react-native'
import {IconButton} from '@/Kit/Button'
import {Column, Row} from '@/Kit/Layout'
import {ProgressBar} from '@/Kit/ProgressBar'
import {Text} from '@/Kit/Text'
import type {UploadFileItem} from '@/Service/records/files'
import {Colors} from '@/Theme/Colors'
import {shown} from '@/Utils/words'
import {isStored} from './entries'

type Props = {
  /**
   * The address is left out because the tile does not read it, so a caller can show a file that
   * has none.
   */
  file: Omit<UploadFileItem, 'filePath'>
  isVideo?: boolean
  /** What a stored file reads, where that is not the usual text. */
  done?: string
  /**
   * Without it the bin keeps its place but is disabled.
   */
  onRemove?: () => void
}

function statusOf({file, isVideo, done}: Props) {
  // Failure has to be tested first. A failed upload keeps the last `speed` it reported, say 40,
  // and would otherwise read as still running at 40%.
  if (file.retry) return {text: '上传失败', color: 'red'} as const
  if (!isStored(file)) return {text: `上传 ${file.speed}%`, color: 'mainTone'} as const
  return {text: done ?? (isVideo ? '上传完成' : '上传完成 100%'), color: 'green'} as const
}

/** A video or a document, with how far its upload has come. */
export function FileTile({file, isVideo, done, onRemove}: Props) {
  const Icon = isVideo ? CirclePlay : FileText
  const {text, color} = statusOf({file, isVideo, done})
  return (
    <Row gap={0} style={styles.tile}>
      <Icon size={26} strokeWidth={1.5} color={Colors.mainTone} />
      <Column fill gap={6} style={styles.middle}>
        <Row>
          <Text fill size="note" color="word" lines={1}>
            {file.fileName}
          </Text>
          <Text size="small" color={color}>
            {text}
          </Text>
        </Row>
        <ProgressBar percent={isStored(file) ? 1 : Number(file.speed) / 100} color={color} />
      </Column>
      {file.retry && (
        <IconButton
          icon={RotateCw}
          size={17}
          color="red"
          label={`重新上传${shown(file.fileName)}`}
          onPress={file.retry}
        />
      )}
      <IconButton
        icon={Trash}
        size={17}
        color="gray9"
        label={`删除${shown(file.fileName)}`}
        disabled={!onRemove}
        onPress={() => onRemove?.()}
      />
    </Row>
  )
}

const styles = StyleSheet.create({
  tile: {paddingVertical: 8, paddingLeft: 10, borderRadius: 8, backgroundColor: Colors.ground},
  middle: {marginLeft: 10},
})
