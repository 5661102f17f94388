import {H5Page} from '@/Components/Web/H5Page'
import {Config} from '@/State/Config'
import {useParams} from '@/State/navigator'
import {isSafeBankPage} from './bankAddresses'

/** A page of 平安银行. Each opening starts its steps afresh. */
export function BankCertification() {
  const {Bankurl} = useParams<'BankCertification'>()
  return <H5Page title="银行认证" h5url={isSafeBankPage(Bankurl, Config.localHost) ? Bankurl : undefined} />
}
