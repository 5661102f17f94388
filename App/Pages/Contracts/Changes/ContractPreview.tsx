import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {HtmlView} from '@/Kit/HtmlView'
import {Api} from '@/Service/Api'
import {useParams} from '@/State/navigator'

function ContractPreview() {
  const {conCode} = useParams<'BuyContractPreview'>()
  const loaded = useLoad({
    load: () => Api.Contract.getRestContGen({conCode}),
    on: 'mount',
    quiet: true,
    enabled: Boolean(conCode),
  })
  return (
    <DetailScreen title="合同预览" white of={loaded}>
      {({description}) => <HtmlView html={description} />}
    </DetailScreen>
  )
}

export {ContractPreview as BuyContractPreview, ContractPreview as SaleContractPreview}
