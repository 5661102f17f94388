export type UploadKind = 'image' | 'video' | 'attachment' | 'notice'

const alphabet = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz'
const s10 = () => Array.from({length: 10}, () => alphabet[Math.floor(Math.random() * alphabet.length)]).join('')

/** A new key in the form that the platform's stored objects have. */
export function objectKey(kind: UploadKind, folder: string, {name, type}: {name: string; type: string}) {
  const stem = `${s10()}_${Date.now()}`
  if (kind === 'notice') return stem + name.replaceAll(' ', '')
  if (kind === 'attachment') return `${folder}${stem}.${name.split('.').at(-1)}`
  return folder + stem + type.replaceAll('/', '.')
}

/** Where a stored object is read. A key may hold a file's name, and with it signs that would break an address. */
export const readAddress = (server: string, key: string) => `${server}/${key.replace(/[#?%]/g, encodeURIComponent)}`

const encode = (piece: string) =>
  encodeURIComponent(piece).replace(/[!'()*]/g, sign => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`)

/** Where an object is put, and its name in the signature. The bucket leads the host, if that can have a subdomain. */
export function objectAddress(server: string, bucket: string, key: string) {
  const path = key.split('/').map(encode).join('/')
  const resource = `/${bucket}/${path}`
  const isBareHost = /^https?:\/\/([\w-]+|[\d.]+|[\w-]+\.local)(:\d+)?$/.test(server)
  return {resource, url: isBareHost ? server + resource : `${server.replace('://', `://${bucket}.`)}/${path}`}
}
