import type {LocalFile} from '@/Device/localFile'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {UploadFileItem, UploadTarget} from '@/Service/records/files'
import {holdLoading, showToast} from '@/State/feedback'
import {randomUuid} from '@/Utils/ids'
import {percentSent, reported, type UploadList} from './entries'
import {objectKey, readAddress, type UploadKind} from './objectKeys'

type Upload = {kind: UploadKind; bizType: number; onChange?: UploadList['onChange']}

const storedEntries = new Map<string, UploadFileItem>()

/** The entry of a file uploaded since the app started, for a request that sends it beside the address a field holds. */
export const entryAt = (address?: string | null) => storedEntries.get(address ?? '')

/**
 * Appends the files to their list and sends them to the object storage side by side. Gives those that were
 * stored. A video takes minutes, so it alone goes without the loading pop-up.
 */
export async function obsUpload(files: LocalFile[], upload: Upload) {
  if (files.length === 0) return []
  const release = upload.kind === 'video' ? undefined : holdLoading('上传中...')
  try {
    const target = await Api.Auction.getUploadInfo({bizType: upload.bizType})
    if (failed(target)) return []
    const stored = await Promise.all(files.map(file => store(file, target, upload)))
    return stored.filter(file => file !== undefined)
  } finally {
    release?.()
  }
}

async function store(file: LocalFile, target: UploadTarget, {kind, onChange}: Upload) {
  const uuid = randomUuid()
  const report = (news: Partial<UploadFileItem>) => onChange?.(reported(uuid, news))
  onChange?.(entries => [...entries, {uuid, fileName: file.name, filePath: file.name, speed: 0}])

  const objectName = objectKey(kind, target.folder, file)
  try {
    const {putObject} = await import('./putObject')
    await putObject(target.buketName, objectName, file, (sent, total) => report({speed: percentSent(sent, total)}))
  } catch (error) {
    console.log('上传失败', String(error).replace(/Signature=\S*/g, 'Signature=***'))
    report({failed: true})
    showToast('上传失败')
    return undefined
  }
  const filePath = readAddress(target.serverName, objectName)
  report({objectName, filePath, speed: 100})
  storedEntries.set(filePath, {uuid, fileName: file.name, filePath, objectName, speed: 100})
  return {fileUrl: filePath, filePath: objectName, fileName: file.name}
}
