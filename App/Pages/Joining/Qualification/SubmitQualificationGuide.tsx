import {PdfPage} from '@/Components/Documents/PdfPage'
import {answerGuide} from '@/Components/Documents/takeDocument'
import {DocumentKind} from '@/Service/records/files'
import {Config} from '@/State/Config'
import {useParams} from '@/State/navigator'
import {byCode} from '@/Utils/codes'

const guides = {
  [DocumentKind.licence]: 'businessLicenseNotification',
  [DocumentKind.emblemSide]: 'idCardEmblemNotification',
  [DocumentKind.portraitSide]: 'idCardFaceNotification',
}

/** How a document is to be photographed. It takes no picture itself: its opener does, from the source chosen here. */
export function SubmitQualificationGuide() {
  const {titleText, bizType} = useParams<'SubmitQualificationGuide'>()
  const guide = byCode(bizType, guides)
  return (
    <PdfPage
      title={titleText || '上传引导'}
      url={guide && `${Config.documentHost}/agreement/${guide}.pdf`}
      actions={[
        {text: '相册', look: 'plain', run: () => answerGuide('album')},
        {text: '相机', run: () => answerGuide('camera')},
      ]}
    />
  )
}
