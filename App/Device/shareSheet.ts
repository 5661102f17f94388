import {File, Paths} from 'expo-file-system'
import {shareAsync} from 'expo-sharing'
import {Platform} from 'react-native'

/** `name` is the document's; `copyName` that of its temporary copy, which Android's share sheet shows. Without ".pdf". */
export type Sharing = {name: string; copyName: string}

/** Downloads a PDF, and gives the function that hands it to the system's share sheet. Both may throw. */
export async function fetchToShare(url: string, {name, copyName}: Sharing) {
  const copy = new File(Paths.cache, `${Platform.OS === 'ios' ? name : copyName}.pdf`)
  const {uri} = await File.downloadFileAsync(url, copy, {idempotent: true})
  return () => shareAsync(uri, {mimeType: 'application/pdf', UTI: 'com.adobe.pdf', dialogTitle: `分享${name}`})
}

/** Hands a picture to the system's share sheet, which does not tell whether anything was sent. May throw. */
export async function shareJpeg(base64: string, name: string) {
  const file = new File(Paths.cache, `${name}.jpg`)
  await file.write(base64, {encoding: 'base64'})
  await shareAsync(file.uri, {mimeType: 'image/jpeg'})
}
