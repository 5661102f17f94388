import {File, Paths} from 'expo-file-system'
import PdfRenderer from 'react-native-pdf-renderer'
import {Colors} from '@/Theme/Colors'
import {randomUuid} from '@/Utils/ids'
import {type PdfViewProps, useLocalCopy} from './useLocalCopy'

async function copy(url: string) {
  const file = await File.downloadFileAsync(url, new File(Paths.cache, `${randomUuid()}.pdf`))
  return {uri: file.uri, discard: () => file.exists && file.delete()}
}

/** Drawn by the system's own PDF renderer, which reads local files only; Android's web view has none. */
export function PdfView(props: PdfViewProps) {
  const uri = useLocalCopy(props, copy)
  if (!uri) return null
  return <PdfRenderer source={uri} onError={() => props.onSettled(false)} style={{backgroundColor: Colors.ground}} />
}
