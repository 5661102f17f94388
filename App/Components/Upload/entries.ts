import type {UploadFileItem} from '@/Service/records/files'

/** A list that the screen owns. `onChange` takes an update, as a state's setter does: uploads report side by side. */
export type UploadList = {
  files: UploadFileItem[]
  onChange: (update: (files: UploadFileItem[]) => UploadFileItem[]) => void
}

/** What came back from the platform may have no `speed`, or the one it was saved with. */
export const isStored = ({objectName, speed}: Partial<UploadFileItem>) => Boolean(objectName) || (speed ?? 100) === 100

/** The last byte sent is not yet an object stored. */
export const percentSent = (sent: number, total: number) => Math.min(Math.round((sent * 100) / (total || 1)), 99)

export const entryKey = (file: UploadFileItem) => file.uuid ?? file.filePath

export const without = (file: UploadFileItem) => (files: UploadFileItem[]) =>
  files.filter(other => entryKey(other) !== entryKey(file))

/** A report of one upload. It leaves alone an entry that is stored already, and brings no deleted one back. */
export const reported = (uuid: string, news: Partial<UploadFileItem>) => (files: UploadFileItem[]) =>
  files.map(file => (file.uuid === uuid && !isStored(file) ? {...file, ...news} : file))

export function moved<Item>(items: Item[], from: number, to: number) {
  const result = [...items]
  result.splice(to, 0, ...result.splice(from, 1))
  return result
}
