import {counterparts} from '@/Components/Deal/counterparts'
import type {FilterField} from '@/Kit/FilterForm'
import type {Side} from '@/Service/records/common'
import type {ContractFilter} from '@/Service/records/contract'

/** In the order of the platform's counts. */
export const tabs: {title: string; filter: ContractFilter}[] = [
  {title: '全部', filter: {status: ''}},
  {title: '进行中', filter: {status: '1,2'}},
  {title: '已结束', filter: {status: '3,4'}},
  {title: '冻结', filter: {freezeStatus: 1}},
]

export const emptyFilter = (side: Side): ContractFilter => ({
  conCode: '',
  goodsName: '',
  [counterparts[side].name]: '',
  gmtCreateStart: '',
  gmtCreateEnd: '',
  projectName: '',
  deliveryType: '',
  paymentType: '',
  contractChangeType: '',
})

const options = (labels: Record<number, string>) =>
  Object.entries(labels).map(([value, label]) => ({label, value: Number(value)}))

export const filterFields = (side: Side): FilterField<ContractFilter>[] => [
  {label: '合同号', name: 'conCode', placeholder: '请输入合同号'},
  {label: '品名', name: 'goodsName', placeholder: '请输入品名'},
  counterparts[side],
  {label: '创建时间', from: 'gmtCreateStart', to: 'gmtCreateEnd'},
  {label: '项目名称', name: 'projectName'},
  {label: '交收方式', name: 'deliveryType', options: options({1: '线上交收', 2: '线下交收'})},
  {
    label: '付款方式',
    name: 'paymentType',
    options: options({1: '先款后货(废除)', 2: '先款后货', 3: '预付款', 4: '预付款', 5: '预付款'}),
  },
  {
    label: '合同变更',
    name: 'contractChangeType',
    options: options({1: '可进行全部', 2: '延期申请', 3: '已延期', 6: '结束申请', 7: '解除合同'}),
  },
]
