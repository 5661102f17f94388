import {File} from 'expo-file-system'
import type {LocalFile} from './localFile'

/** Sends a file's bytes as the body of a PUT, straight from the disk, and gives the answer's status. */
export async function putFile(url: string, file: LocalFile, onProgress: (sent: number, total: number) => void) {
  const {status} = await new File(file.uri).upload(url, {
    httpMethod: 'PUT',
    headers: {'Content-Type': file.type},
    onProgress: ({bytesSent, totalBytes}) => onProgress(bytesSent, totalBytes),
  })
  return status
}
