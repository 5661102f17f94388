import {useState} from 'react'
import {AutomaticReview} from '@/Components/Member/AutomaticReview'
import {useFilter} from '@/Data/useFilter'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {ListScreen} from '@/Kit/ListScreen'
import {Api} from '@/Service/Api'
import {AuctionOf} from '@/Service/records/auction'
import type {Side} from '@/Service/records/common'
import {AutoReview} from '@/Service/records/ownPosting'
import {useFocus} from '@/State/focus'
import {useParams} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {ContractCard} from './ContractCard'
import {emptyFilter, filterFields, tabs} from './listRules'
import {EndRequestsNotice} from './SellerStrips'

export const BuyContractList = () => <ContractList side="buy" />
export const SaleContractList = () => <ContractList side="sale" />

const sides = {
  buy: {list: 'getConListBuyer', counts: 'getContractStatusCountBuyer'},
  sale: {list: 'getConListSeller', counts: 'getContractStatusCountSeller'},
} as const

function ContractList({side}: {side: Side}) {
  const ofAssets = is(useParams<'BuyContractList'>().assetAucStatus, AuctionOf.asset)
  const assetAucStatus = ofAssets ? AuctionOf.asset : AuctionOf.goods
  const [chosenTab, setTab] = useState(0)
  const tab = ofAssets ? 0 : chosenTab
  const filter = useFilter(emptyFilter(side))

  // The contracts behind "去处理" are listed until anything else is asked for.
  const [toReview, setToReview] = useState<{conIds: number[]; filterKey: number}>()
  const conIdList = toReview?.filterKey === filter.key ? toReview.conIds : undefined
  const listAll = () => setToReview(undefined)
  useFocus(listAll)

  const wanted = {...(conIdList ? {conIdList} : {...filter.values, assetAucStatus}), ...tabs[tab]?.filter}
  const counts = useLoad({load: () => Api.Contract[sides[side].counts]({}), enabled: false, quiet: true})
  const list = usePagedList({
    key: [assetAucStatus, tab, filter.key, conIdList],
    load: at => Api.Contract[sides[side].list](wanted, {...at, sort: 'gmtModified,desc'}),
    badges: ofAssets ? undefined : counts.reload,
  })
  const titles = tabs.map(({title}, index) => ({title, count: index && counts.data?.[index]?.statusCount}))

  function readAnew() {
    listAll()
    return list.refresh()
  }

  return (
    <ListScreen
      title="合同管理"
      filter={filter}
      search={{name: 'goodsName', placeholder: '请输入品名'}}
      fields={ofAssets ? undefined : filterFields(side)}
      tabs={ofAssets ? undefined : titles}
      tab={tab}
      onTab={index => {
        listAll()
        setTab(index)
      }}
      list={list}
      onRefresh={listAll}
      card={contract => (
        <ContractCard side={side} contract={contract} assetAucStatus={assetAucStatus} onChanged={readAnew} />
      )}>
      {side === 'sale' && !ofAssets && (
        <EndRequestsNotice onList={conIds => setToReview({conIds, filterKey: filter.key})} />
      )}
      {side === 'sale' && <AutomaticReview kind={AutoReview.contractEnd} />}
    </ListScreen>
  )
}
