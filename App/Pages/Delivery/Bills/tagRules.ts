import {BillCancel, BillObjection, type BillRow} from '@/Service/records/bill'
import type {Tone} from '@/Theme/Colors'
import {applicable} from '@/Utils/checks'
import {is} from '@/Utils/codes'

export type BillMarks = Partial<Pick<BillRow, 'billObjectionType' | 'cancelStatus'>>

export const tagsOf = ({billObjectionType, cancelStatus}: BillMarks) =>
  applicable<{text: string; tone: Tone}>([
    {text: '异议中', tone: 'blue', when: is(billObjectionType, BillObjection.open)},
    {text: '取消提单待处理', tone: 'red', when: is(cancelStatus, BillCancel.asked)},
    {text: '卖方驳回取消提单', tone: 'red', when: is(cancelStatus, BillCancel.rejected)},
  ])
