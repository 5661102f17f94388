import {H5Page} from '@/Components/Web/H5Page'
import {h5Address} from '@/Components/Web/h5Address'
import {useParams} from '@/State/navigator'

export function ResultNews() {
  const {aucCode} = useParams<'ResultNews'>()
  return <H5Page title="结果公告" h5url={aucCode ? h5Address('trdResult/app-index', {aucCode}) : undefined} />
}
