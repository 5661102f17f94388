import ChevronRight from 'lucide-react-native/icons/chevron-right'
import FileText from 'lucide-react-native/icons/file-text'
import {StyleSheet} from 'react-native'
import {openAttachment} from '@/Components/Web/openDocument'
import {Rows, Section} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Lot, LotFile, LotMedia} from '@/Service/records/lot'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {AlbumPicture} from './Album'
import {TermRows} from './TermRows'
import {goodsTerms} from './terms'

type Props = {
  title: string
  lot: Lot
  files?: readonly LotFile[]
  /** An asset has neither variety nor goods name. */
  named?: boolean
  /** In the place of the description's own pictures and note. */
  pictures?: readonly LotMedia[]
}

/** What the goods are: attachments, attributes, description and its pictures. */
export function GoodsSection({title, lot, files, named, pictures}: Props) {
  const urls = (pictures ?? lot.descriptionImgDTOList ?? []).map(({filePath}) => filePath)
  return (
    <Section title={title}>
      <FileRows files={files} />
      <TermRows blank terms={goodsTerms(lot, {named})} />
      {urls.map((_, index) => (
        <AlbumPicture key={index} urls={urls} index={index} label={`描述图片${index + 1}`} style={styles.picture} />
      ))}
      {lot.goodsDesc && !pictures ? <Rows rows={[{label: '商品说明:', value: lot.goodsDesc}]} /> : null}
    </Section>
  )
}

export function FileRows({files}: Pick<Props, 'files'>) {
  return files?.map(({fileName, filePath}, index) => (
    <Tap key={index} onPress={() => openAttachment(filePath)} style={styles.file}>
      <FileText size={18} color={Colors.mainTone} />
      <Text color="word" fill lines={1}>
        {fileName}
      </Text>
      <ChevronRight size={16} color={Colors.gray9} />
    </Tap>
  ))
}

const styles = StyleSheet.create({
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: Metrics.touch,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: Colors.ground,
  },
  picture: {width: '100%', aspectRatio: 4 / 3},
})
