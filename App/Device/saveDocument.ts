import {File, Paths} from 'expo-file-system'
import {shareAsync} from 'expo-sharing'

/** Downloads a PDF into the app's documents; false when it was not saved. */
export async function saveDocument(url: string, fileName: string) {
  try {
    const file = await File.downloadFileAsync(url, new File(Paths.document, fileName), {idempotent: true})
    // An app's folders are hidden from the user, who is therefore asked where the file should go from there.
    shareAsync(file.uri, {mimeType: 'application/pdf'}).catch(console.warn)
    return true
  } catch (error) {
    console.log('下载失败', String(error))
    return false
  }
}
