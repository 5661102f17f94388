/*
 * Shows an agreement as a PDF page to be mailed or shared, with file names that depend on the
 * subject type.
 */
import {PdfPage} from '@/Components/Documents/PdfPage'
import {isEnterprise} from '@/Service/records/standing'
import {AuthType} from '@/Service/records/user'
import {useParams} from '@/State/navigator'

const names = {
  company: {mailed: '渡鸥网交易商入市协议书（盖章版）', shared: '渡鸥网交易商企业入市协议书'},
  person: {mailed: '渡鸥网交易商入市协议书（签名版）', shared: '渡鸥网交易商个人入市协议书'},
}

export function ApplyMarketPreview() {
  // Without parameters the names are the company's and mailing is offered; a caller must pass
  // download as false to leave only sharing.
  const {url, authType = AuthType.enterprise, download = true} = useParams<'ApplyMarketPreview'>()
  const {mailed, shared} = names[isEnterprise({authType}) ? 'company' : 'person']
  return (
    <PdfPage
      title="预览协议"
      url={url}
      mail={download ? {title: '下载入市协议', fileName: mailed, returnSends: true} : undefined}
      share={{name: shared, copyName: '入市协议'}}
    />
  )
}

/** The letter of a phone change goes under the agreement's names too. */
export const EditPhonePreview = ApplyMarketPreview
