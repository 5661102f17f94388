import {counterparts} from '@/Components/Deal/counterparts'
import type {FilterField} from '@/Kit/FilterForm'
import type {Side} from '@/Service/records/common'
import type {ContractFilter} from '@/Service/records/contract'
import {ChangeFilter, ContractStatus} from '@/Service/records/contract'
import {DeliveryType, PaymentType} from '@/Service/records/lot'
import {Flag} from '@/Utils/codes'

/** In the order of the platform's counts. */
export const tabs: {title: string; filter: ContractFilter}[] = [
  {title: '全部', filter: {status: ''}},
  {title: '进行中', filter: {status: `${ContractStatus.toStart},${ContractStatus.delivering}`}},
  {title: '已结束', filter: {status: `${ContractStatus.completed},${ContractStatus.ended}`}},
  {title: '冻结', filter: {freezeStatus: Flag.yes}},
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
  {
    label: '交收方式',
    name: 'deliveryType',
    options: options({[DeliveryType.online]: '线上交收', [DeliveryType.offline]: '线下交收'}),
  },
  {
    label: '付款方式',
    name: 'paymentType',
    options: options({
      [PaymentType.atBill]: '先款后货(废除)',
      [PaymentType.atInspection]: '先款后货',
      [PaymentType.fullAdvance]: '预付款',
      [PaymentType.amountAdvance]: '预付款',
      [PaymentType.ratioAdvance]: '预付款',
    }),
  },
  {
    label: '合同变更',
    name: 'contractChangeType',
    options: options({
      [ChangeFilter.any]: '可进行全部',
      [ChangeFilter.delayAsked]: '延期申请',
      [ChangeFilter.delayed]: '已延期',
      [ChangeFilter.endAsked]: '结束申请',
      [ChangeFilter.dissolved]: '解除合同',
    }),
  },
]
