import Paperclip from 'lucide-react-native/icons/paperclip'
import {Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import type {SignedFile} from '@/Service/records/applications'
import {openDocument} from '../Web/openDocument'
import {DocumentRow} from './DocumentRow'
import {arePdfs} from './signedCopies'

/** The stored copies of a signed paper. `title` is that of the viewer in which a PDF opens. */
export function SignedCopiesView({files = [], title}: {files?: readonly SignedFile[]; title: string}) {
  if (files.length === 0) return null
  if (arePdfs(files)) {
    return files.map(({fileName = title, fileUrl}, index) => (
      <DocumentRow
        key={index}
        Icon={Paperclip}
        name={fileName}
        links={['查看']}
        onOpen={() => openDocument(fileUrl, {title, allUrl: true})}
      />
    ))
  }
  return (
    <Row wrap>
      {files.map(({fileUrl}, index) => (
        <Picture key={index} url={fileUrl} size={96} label={`图片${index + 1}`} />
      ))}
    </Row>
  )
}
