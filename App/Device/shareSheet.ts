import {File, Paths} from 'expo-file-system'
import {shareAsync} from 'expo-sharing'

async function offer(fileName: string, mimeType: string, fill: (file: File) => Promise<unknown>) {
  try {
    const file = new File(Paths.cache, fileName)
    await fill(file)
    // Ends when the sheet closes, without telling whether anything was sent.
    await shareAsync(file.uri, {mimeType})
    return true
  } catch (error) {
    console.warn('The share sheet did not open:', String(error))
    return false
  }
}

/** Hands a picture to the system's share sheet; false when that failed. */
export const offerJpeg = (base64: string, fileName: string) =>
  offer(fileName, 'image/jpeg', file => file.write(base64, {encoding: 'base64'}))

/** Downloads a document and hands it to the system's share sheet; false when that failed. */
export const offerPdf = (url: string, fileName: string) =>
  offer(fileName, 'application/pdf', file => File.downloadFileAsync(url, file, {idempotent: true}))
