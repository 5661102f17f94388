// The object storage's signed PUT. Reach it by `import()` only: the hash code must stay out of the first load.
import {CryptoDigestAlgorithm, digest} from 'expo-crypto'
import type {LocalFile} from '@/Device/localFile'
import {putFile} from '@/Device/putFile'
import {queryText} from '@/Service/endpoint'
import {Config} from '@/State/Config'
import {objectAddress} from './objectKeys'

const validSeconds = 3600

const bytesOf = (text: string) => new TextEncoder().encode(text)
const sha1 = async (bytes: number[]) => new Uint8Array(await digest(CryptoDigestAlgorithm.SHA1, new Uint8Array(bytes)))

/** HMAC-SHA1 in Base64, for a secret of at most one block; the storage's have 40 characters. */
async function sign(secret: string, text: string) {
  const key = bytesOf(secret)
  const padded = (mask: number) => Array.from({length: 64}, (_, index) => (key[index] ?? 0) ^ mask)
  const inner = await sha1([...padded(0x36), ...bytesOf(text)])
  return btoa(String.fromCharCode(...(await sha1([...padded(0x5c), ...inner]))))
}

/** Stores one object, or throws. */
export async function putObject(
  bucket: string,
  key: string,
  file: LocalFile,
  onProgress: (sent: number, total: number) => void,
) {
  const {url, resource} = objectAddress(Config.obsServerUrl, bucket, key)
  const Expires = Math.floor(Date.now() / 1000) + validSeconds
  const secret = process.env.EXPO_PUBLIC_OBS_SECRET_ACCESS_KEY ?? ''
  const Signature = await sign(secret, ['PUT', '', file.type, Expires, resource].join('\n'))
  const query = queryText({AccessKeyId: process.env.EXPO_PUBLIC_OBS_ACCESS_KEY_ID, Expires, Signature})
  const status = await putFile(url + query, file, onProgress)
  if (status !== 200) throw new Error(`The object storage answered ${status}`)
}
