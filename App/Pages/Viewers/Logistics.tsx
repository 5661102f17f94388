import {H5Page} from '@/Components/Web/H5Page'
import {h5Address} from '@/Components/Web/h5Address'
import {useParams} from '@/State/navigator'

/** The track of a bill of lading's truck. */
export function Logistics() {
  const {billNo} = useParams<'Logistics'>()
  return <H5Page title="物流信息" h5url={h5Address('amap/pathSimplifier', {billNo})} />
}
