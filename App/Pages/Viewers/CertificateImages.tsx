import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {Picture} from '@/Kit/Picture'
import {useParams} from '@/State/navigator'

/** One payment voucher, whole. */
export function CertificateImages() {
  const {imgurl} = useParams<'CertificateImages'>()
  return (
    <Page title="凭证">
      {imgurl ? <Picture url={imgurl} label="凭证" whole radius={0} style={{flex: 1, margin: 15}} /> : <NotContent />}
    </Page>
  )
}
