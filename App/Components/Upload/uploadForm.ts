import {appendFile, type LocalFile} from '@/Device/localFile'

export function uploadForm(file: LocalFile, bizType: string) {
  const form = new FormData()
  appendFile(form, 'file', file)
  form.append('bizType', bizType)
  form.append('fileName', file.name)
  return form
}

/** A picker that fails counts as one that was left. */
export function orNoFiles(pick: Promise<LocalFile[]>) {
  return pick.catch((error: unknown): LocalFile[] => {
    console.warn('Picker', error)
    return []
  })
}
