import {saveFile} from './download.web'

/** A browser that cannot share files saves the document instead. */
export async function fetchToShare(url: string, {name}: {name: string}) {
  const response = await fetch(url)
  if (!response.ok) throw new Error(`Status ${response.status}`)
  const file = new File([await response.blob()], `${name}.pdf`, {type: 'application/pdf'})
  const shared = {files: [file], text: `分享${name}`}
  return async () => (window.navigator.canShare?.(shared) ? window.navigator.share(shared) : saveFile(file, file.name))
}
