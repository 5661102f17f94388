import {File, Paths} from 'expo-file-system'
import {shareAsync} from 'expo-sharing'
import {Platform} from 'react-native'

/** Downloads a PDF into the app's documents; false when it was not saved. */
export async function saveDocument(url: string, fileName: string) {
  try {
    const file = await File.downloadFileAsync(url, new File(Paths.document, fileName), {idempotent: true})
    // Android shows an app's folders to nobody, so the user is asked where the file should go from there.
    if (Platform.OS === 'android') shareAsync(file.uri, {mimeType: 'application/pdf'}).catch(console.warn)
    return true
  } catch (error) {
    console.log('下载失败', String(error))
    return false
  }
}
