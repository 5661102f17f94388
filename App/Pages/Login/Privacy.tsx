/*
 * Shows the privacy policy as a web page at the address `h5Address` builds.
 */
import {H5Page} from '@/Components/Web/H5Page'
import {h5Address} from '@/Components/Web/h5Address'

export const Privacy = () => <H5Page title="隐私协议" h5url={h5Address('policy/privacy', {}, 'productionH5Url')} />
