import type {LocalFile} from '@/Device/localFile'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import type {UploadFileItem, UploadTarget} from '@/Service/records/files'
import {holdLoading, showToast} from '@/State/feedback'
import {randomUuid} from '@/Utils/ids'
import {percentSent, reported, type UploadList} from './entries'
import {objectKey, readAddress, type UploadKind} from './objectKeys'

type Upload = {kind: UploadKind; bizType: number; onChange?: UploadList['onChange']}

type Piece = {uuid: string; file: LocalFile}

const storedEntries = new Map<string, UploadFileItem>()

/** The entry of a file uploaded since the app started, for a request that sends it beside the address a field holds. */
export const entryAt = (address?: string | null) => storedEntries.get(address ?? '')

/** Appends the files to their list and sends them to the object storage. Gives those that were stored. */
export async function obsUpload(files: LocalFile[], upload: Upload) {
  if (files.length === 0) return []
  const pieces = files.map(file => ({uuid: randomUuid(), file}))
  const entries = pieces.map(({uuid, file: {name}}) => ({uuid, fileName: name, filePath: name, speed: 0}))
  upload.onChange?.(held => [...held, ...entries])
  return sendAll(pieces, upload)
}

/** Side by side. A video takes minutes, so it alone goes without the loading pop-up. */
async function sendAll(pieces: Piece[], upload: Upload) {
  const release = upload.kind === 'video' ? undefined : holdLoading('上传中...')
  try {
    const target = await Api.Auction.getUploadInfo({bizType: upload.bizType})
    const stored = await Promise.all(pieces.map(piece => store(piece, target, upload)))
    return stored.filter(file => file !== undefined)
  } finally {
    release?.()
  }
}

async function store(piece: Piece, target: Answer<UploadTarget>, upload: Upload) {
  const {uuid, file} = piece
  const report = (news: Partial<UploadFileItem>) => upload.onChange?.(reported(uuid, news))

  function retry() {
    report({speed: 0, retry: undefined})
    return sendAll([piece], upload)
  }

  if (failed(target)) return void report({retry})
  const objectName = objectKey(upload.kind, target.folder, file)
  try {
    const {putObject} = await import('./putObject')
    await putObject(target.buketName, objectName, file, (sent, total) => report({speed: percentSent(sent, total)}))
  } catch (error) {
    console.log('上传失败', String(error).replace(/Signature=\S*/g, 'Signature=***'))
    report({retry})
    showToast('上传失败')
    return undefined
  }
  const filePath = readAddress(target.serverName, objectName)
  report({objectName, filePath, speed: 100})
  storedEntries.set(filePath, {uuid, fileName: file.name, filePath, objectName, speed: 100})
  return {fileUrl: filePath, filePath: objectName, fileName: file.name}
}
