import axios from 'axios'
import type {LocalFile} from './localFile'

export async function putFile(url: string, file: LocalFile, onProgress: (sent: number, total: number) => void) {
  const {status} = await axios.put(url, file.blob, {
    headers: {'Content-Type': file.type},
    onUploadProgress: ({loaded, total}) => onProgress(loaded, total ?? file.size),
    validateStatus: null,
  })
  return status
}
