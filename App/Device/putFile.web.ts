import {http} from './http'
import type {LocalFile} from './localFile'

export async function putFile(url: string, file: LocalFile, onProgress: (sent: number, total: number) => void) {
  const {status} = await http({method: 'PUT', url, headers: {'Content-Type': file.type}, body: file.blob, onProgress})
  return status
}
