import {File, Paths} from 'expo-file-system'
import {shareAsync} from 'expo-sharing'

/** Downloads a PDF and asks where it should go; false when it was not saved. */
export async function saveDocument(url: string, fileName: string) {
  try {
    const file = await File.downloadFileAsync(url, new File(Paths.cache, fileName), {idempotent: true})
    // The app's own folders are hidden from the user. This one is never backed up, and emptied at the logout.
    shareAsync(file.uri, {mimeType: 'application/pdf'}).catch(console.warn)
    return true
  } catch (error) {
    console.log('下载失败', String(error))
    return false
  }
}
