import {counterparts} from '@/Components/Deal/counterparts'
import type {FilterField} from '@/Kit/FilterForm'
import type {Side} from '@/Service/records/common'
import {BizType} from '@/Service/records/common'
import {type OrderFilter, statusesByStage} from '@/Service/records/order'

/** In the order of the platform's counts. */
export const tabs = ['全部', '待买方支付', '待卖方支付', '待卖方确认', '已生成合同', '已取消']

export const statusesOfTab = (tab: number) => statusesByStage[tab - 1] ?? null

export const emptyFilter = (side: Side): OrderFilter => ({
  publishLocation: '',
  trdOrderCode: '',
  goodsName: '',
  [counterparts[side].name]: '',
  gmtCreateStart: '',
  gmtCreateEnd: '',
  paymentDateStart: '',
  paymentDateEnd: '',
  projectName: '',
  ...(side === 'sale' && {username: ''}),
})

const markets = [
  {label: '撮合商城', value: BizType.listing},
  {label: '竞拍中心', value: BizType.auction},
  {label: '采购', value: BizType.purchase},
]

export const filterFields = (side: Side): FilterField<OrderFilter>[] => [
  {label: '发布市场', name: 'publishLocation', options: markets},
  {label: '订单号', name: 'trdOrderCode', placeholder: '请输入订单号'},
  {label: '品名', name: 'goodsName', placeholder: '请输入品名'},
  counterparts[side],
  {label: '成交时间', from: 'gmtCreateStart', to: 'gmtCreateEnd'},
  {label: '项目名称', name: 'projectName'},
  {label: '交易员账号', name: 'username', when: side === 'sale'},
]
