import {type PdfViewProps, useLocalCopy} from './useLocalCopy'

async function copy(url: string) {
  const response = await fetch(url)
  if (!response.ok) throw new Error(`Status ${response.status}`)
  // Whatever the host has sent is read as a PDF, never as a page.
  const uri = URL.createObjectURL(new Blob([await response.blob()], {type: 'application/pdf'}))
  return {uri, discard: () => URL.revokeObjectURL(uri)}
}

export function PdfView(props: PdfViewProps) {
  const uri = useLocalCopy(props, copy)
  if (!uri) return null
  return <iframe title="文件" src={`${uri}#toolbar=0&view=FitH`} style={{flex: 1, minHeight: 0, border: 0}} />
}
