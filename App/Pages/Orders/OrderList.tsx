import {useState} from 'react'
import {useFilter} from '@/Data/useFilter'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {ListScreen} from '@/Kit/ListScreen'
import {Api} from '@/Service/Api'
import {newestFirst, type Side} from '@/Service/records/common'
import {emptyFilter, filterFields, statusesOfTab, tabs} from './listRules'
import {OrderItem} from './OrderItem'

export const OrderManagement = () => <OrderList side="buy" />
export const SaleOrderManagement = () => <OrderList side="sale" />

const sides = {
  buy: {list: 'getTrdOrderList', counts: 'getOrderStatusCount'},
  sale: {list: 'getGoodsInstOrderList', counts: 'getSellerOrderStatusCount'},
} as const

function OrderList({side}: {side: Side}) {
  const [tab, setTab] = useState(0)
  const filter = useFilter(emptyFilter(side))
  const counts = useLoad({load: () => Api.Order[sides[side].counts](), enabled: false, quiet: true})
  const list = usePagedList({
    key: [tab, filter.key],
    badges: counts.reload,
    load: at => Api.Order[sides[side].list]({...filter.values, statusList: statusesOfTab(tab)}, newestFirst(at)),
  })

  return (
    <ListScreen
      title="订单管理"
      filter={filter}
      search={{name: 'goodsName', placeholder: '请输入品名'}}
      fields={filterFields(side)}
      tabs={tabs.map((title, index) => ({title, count: counts.data?.[index]?.statusCount}))}
      tab={tab}
      onTab={setTab}
      list={list}
      card={order => <OrderItem side={side} order={order} onChanged={list.reload} />}
    />
  )
}
