// In what the three management lists differ.
import type {FilterField} from '@/Kit/FilterForm'
import {AucType} from '@/Service/records/auction'
import type {LotKind} from '@/Service/records/lot'
import {AutoReview, type PostingFilter} from '@/Service/records/ownPosting'

export type Conditions = Omit<PostingFilter, 'status'>

type List = {
  title: string
  /** All that is sent beside the status, as it is without a filter. */
  empty: Conditions
  /** Of the drawer, after the number. */
  fields: FilterField<Conditions>[]
  /** A seller's list has the switch of this automatic review, and its buttons need the enterprise's right to sell. */
  review?: number
  /** Its tabs show a count of 0 too. */
  countsZero?: boolean
}

const days = {from: 'beginTime', to: 'finishTime'} as const
const anyDay = {beginTime: '', finishTime: ''}

const aucTypes = [
  {label: '明竞', value: AucType.open},
  {label: '暗竞', value: AucType.sealed},
]

export const lists: Record<LotKind, List> = {
  listing: {
    title: '挂牌管理',
    empty: {instCode: '', ...anyDay, bidType: '', projectName: '', username: '', marketInstStatus: ''},
    fields: [
      {label: '创建时间', ...days},
      {label: '项目名称', name: 'projectName'},
      {label: '子账号', name: 'username'},
    ],
    review: AutoReview.listing,
    countsZero: true,
  },
  auction: {
    title: '发盘管理',
    empty: {
      aucCode: '',
      aucType: '',
      ...anyDay,
      goodsName: '',
      projectName: '',
      marketAucStatus: '',
      entId: '',
    },
    fields: [
      {label: '竞价方式', name: 'aucType', options: aucTypes, sticky: true},
      {label: '竞买开始时间', ...days},
      {label: '项目名称', name: 'projectName'},
      {label: '品名', name: 'goodsName'},
    ],
    review: AutoReview.auction,
  },
  purchase: {
    title: '采购管理',
    empty: {purCode: '', bidType: '', ...anyDay},
    fields: [{label: '创建时间', ...days}],
  },
}
