import type {UploadFileItem} from '@/Service/records/files'

/** A list that the screen owns. `onChange` takes an update, as a state's setter does: uploads report side by side. */
export type UploadList = {
  files: UploadFileItem[]
  onChange: (update: (files: UploadFileItem[]) => UploadFileItem[]) => void
}

/** What came back from the platform has no `speed`. */
export const isStored = ({speed = 100}: UploadFileItem) => speed === 100

/** The last byte sent is not yet an object stored. */
export const percentSent = (sent: number, total: number) => Math.min(Math.round((sent * 100) / (total || 1)), 99)

export const entryKey = (file: UploadFileItem) => file.uuid ?? file.filePath

export const without = (file: UploadFileItem) => (files: UploadFileItem[]) =>
  files.filter(other => entryKey(other) !== entryKey(file))

export function moved<Item>(items: Item[], from: number, to: number) {
  const result = [...items]
  result.splice(to, 0, ...result.splice(from, 1))
  return result
}
