import {saveFile} from './download.web'

/** A browser that cannot share files saves the file instead. */
async function fetchFile(url: string, fileName: string, type: string, text?: string) {
  const response = await fetch(url)
  if (!response.ok) throw new Error(`Status ${response.status}`)
  const file = new File([await response.blob()], fileName, {type})
  const shared = {files: [file], text}
  return async () => (window.navigator.canShare?.(shared) ? window.navigator.share(shared) : saveFile(file, file.name))
}

export const fetchToShare = (url: string, {name}: {name: string}) =>
  fetchFile(url, `${name}.pdf`, 'application/pdf', `分享${name}`)

export async function shareJpeg(base64: string, name: string) {
  const share = await fetchFile(`data:image/jpeg;base64,${base64}`, `${name}.jpg`, 'image/jpeg')
  await share()
}
