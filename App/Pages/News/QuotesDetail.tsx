import {H5Page} from '@/Components/Web/H5Page'
import {h5Address} from '@/Components/Web/h5Address'
import {useParams} from '@/State/navigator'

export function QuotesDetail() {
  const {id} = useParams<'QuotesDetail'>()
  return <H5Page title="资讯详情" h5url={h5Address('markerNews', {id})} />
}
