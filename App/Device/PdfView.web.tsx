import {Colors} from '@/Theme/Colors'
import {type PdfViewProps, useLocalCopy} from './useLocalCopy'

async function copy(url: string) {
  const response = await fetch(url)
  if (!response.ok) throw new Error(`Status ${response.status}`)
  // Whatever the host has sent is read as a PDF, never as a page.
  const uri = URL.createObjectURL(new Blob([await response.blob()], {type: 'application/pdf'}))
  return {uri, discard: () => URL.revokeObjectURL(uri)}
}

const link = {margin: 'auto', padding: 16, font: '15px system-ui, sans-serif', color: Colors.mainTone}

export function PdfView(props: PdfViewProps) {
  const uri = useLocalCopy(props, copy)
  if (!uri) return null
  // Many phones' browsers draw no PDF in a frame, and nobody should sign a blank page.
  if (navigator.pdfViewerEnabled === false) {
    return (
      <a href={uri} download="文件.pdf" style={link}>
        此浏览器无法预览，点此下载查看
      </a>
    )
  }
  return <iframe title="文件" src={`${uri}#toolbar=0&view=FitH`} style={{flex: 1, minHeight: 0, border: 0}} />
}
