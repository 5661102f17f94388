import {useState} from 'react'
import {useFilter} from '@/Data/useFilter'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {DetailScreen} from '@/Kit/DetailScreen'
import type {FilterField} from '@/Kit/FilterForm'
import {ListScreen} from '@/Kit/ListScreen'
import {Pills} from '@/Kit/Pills'
import {Api} from '@/Service/Api'
import {allOf} from '@/Service/answer'
import {numbered, type Side} from '@/Service/records/common'
import {desks} from '@/Service/records/negotiation'
import {halfToOpen, listBody, noFilter, usualStatuses} from './rules'
import {ShopCard} from './ShopCard'

export const BuyNegotiation = () => <NegotiationList side="buy" />
export const SaleNegotiation = () => <NegotiationList side="sale" />

const fieldsOf = (side: Side): FilterField<typeof noFilter>[] => [
  {label: '品名', name: 'goodsName', placeholder: '请输入品名'},
  {label: '洽谈编号', name: 'code', placeholder: '请输入'},
  {label: '洽谈时间', from: 'from', to: 'to'},
  {label: '项目名称', name: 'projectName', placeholder: '请输入'},
  {label: '子账号', name: 'username', placeholder: '请输入', when: side === 'sale'},
]

const countBoth = (side: Side) =>
  allOf([Api.Negotiation[desks[side].listing.count](), Api.Negotiation[desks[side].purchase.count]()])

function NegotiationList({side}: {side: Side}) {
  const [chosenHalf, setHalf] = useState<number>()
  const waiting = useLoad({load: () => countBoth(side), on: 'mount', quiet: true})
  const kindIndex = chosenHalf ?? halfToOpen(side, waiting.data)
  const [tab, setTab] = useState(0)
  const filter = useFilter(noFilter)
  const kind = kindIndex === 0 ? 'listing' : 'purchase'
  const desk = desks[side][kind]
  const counts = useLoad({key: kind, load: () => Api.Negotiation[desk.count](), enabled: false, quiet: true})
  const list = usePagedList({
    key: [kind, tab, filter.key],
    enabled: chosenHalf !== undefined || !waiting.loading,
    badges: counts.reload,
    load: at => Api.Negotiation[desk.list](listBody(side, kind, tab, filter.values), numbered(at)),
  })

  if (chosenHalf === undefined && waiting.loading) return <DetailScreen title="洽谈管理" of={waiting} />

  function chooseKind(index: number) {
    if (index !== kindIndex) return setHalf(index)
    list.restart()
  }

  return (
    <ListScreen
      title="洽谈管理"
      right={<Pills titles={['挂牌', '采购']} chosen={kindIndex} onChoose={chooseKind} />}
      filter={filter}
      search={{name: 'goodsName', placeholder: '请输入品名'}}
      fields={fieldsOf(side)}
      tabs={[
        '全部',
        ...usualStatuses.map(({text}, index) => ({title: text, count: counts.data?.[index + 1]?.statusCount})),
      ]}
      tab={tab}
      onTab={setTab}
      list={list}
      card={negotiation => <ShopCard side={side} kind={kind} negotiation={negotiation} />}
    />
  )
}
