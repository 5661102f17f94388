/*
 * Shows the H5 address passed in the route, titled 隐私政策 if no title came along.
 */
import {H5Page} from '@/Components/Web/H5Page'
import {useParams} from '@/State/navigator'

/** One of the platform's documents. */
export function PrivacyPolicy() {
  const {title, PrivacyUrl} = useParams<'PrivacyPolicy'>()
  return <H5Page title={title || '隐私政策'} h5url={PrivacyUrl} />
}
