import type {Look} from '@/Kit/Button'
import type {FilterField} from '@/Kit/FilterForm'
import {type BillFilter, BillObjection, type BillRow, BillStatus} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import {Direction} from '@/Service/records/common'
import {DistributionType} from '@/Service/records/lot'
import type {Destination} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import {applicable} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {day2timestamp, timestampToDate} from '@/Utils/dates'
import {mayPayWeighingFee, weighingFeePage} from '../weighingFee'

/** A tab's `billType` is also the position of its count in the platform's answer. */
export const tabsOf = (side: Side) =>
  applicable<{title: string; billType?: number}>([
    {title: '全部'},
    {title: '待支付 ', billType: BillStatus.toPay, when: side === 'buy'},
    {title: '待发货', billType: BillStatus.toShip},
    {title: '待验货', billType: BillStatus.toInspect},
    {title: '已收货', billType: BillStatus.completed},
    {title: '已取消', billType: BillStatus.cancelled},
  ])

type Entries = Omit<BillFilter, 'directionType' | 'billType' | 'billObjectionType'> & {
  objected: true | ''
  onlyToday: boolean
}

const counterparts = {
  buy: {label: '卖方会员名', name: 'entSellerName'},
  sale: {label: '买方会员名', name: 'entBuyName'},
} as const

/** The switch above the list and the drawer's days exclude each other. */
export const anyDay = {startDate: '', endDate: '', onlyToday: false}

export const isOnlyToday = ({onlyToday, startDate, endDate}: typeof anyDay) => onlyToday && !startDate && !endDate

const todayOf = (now: number) => ({
  startDate: `${timestampToDate(now)} 00:00:00`,
  endDate: `${timestampToDate(now + day2timestamp(1))} 00:00:00`,
})

export const emptyFilter = (side: Side): Entries => ({
  billNo: '',
  goodsName: '',
  [counterparts[side].name]: '',
  ...anyDay,
  projectName: '',
  distributionMode: '',
  objected: '',
})

export const filterFields = (side: Side): FilterField<Entries>[] => [
  {label: '提单号', name: 'billNo'},
  {label: '品名', name: 'goodsName'},
  counterparts[side],
  {label: '提单日期', from: 'startDate', to: 'endDate', min: '2000-01-01'},
  {label: '项目名称', name: 'projectName'},
  {
    label: '配送方式',
    name: 'distributionMode',
    options: [
      {label: '买家自提', value: DistributionType.buyerCollects},
      {label: '卖家发货', value: DistributionType.sellerDelivers},
    ],
  },
  {
    label: '是否异议',
    name: 'objected',
    // The platform has no value for bills without one.
    options: [{label: '有异议', value: true}],
  },
]

export const requestOf = (
  side: Side,
  billType: number | undefined,
  {objected, onlyToday, ...entries}: Entries,
): BillFilter => ({
  ...entries,
  ...(isOnlyToday({...entries, onlyToday}) && todayOf(Date.now())),
  directionType: Direction[side],
  billType: String(billType ?? ''),
  billObjectionType: objected ? BillObjection.open : '',
})

export function detailOf(side: Side, {billId: id}: BillRow, can: Can): Destination | undefined {
  if (!can(`${side}:contractManager:getRestSetBill`)) return undefined
  return {name: side === 'buy' ? 'BuyBillDetail' : 'SaleBillDetail', params: {id}}
}

type CardButton = {text: string; look: Look; opens?: Destination}

function mainButtonOf(side: Side, bill: BillRow, can: Can): CardButton {
  const status = bill.billType
  if (side === 'buy' && is(status, BillStatus.toPay) && can('buy:contractManager:getBuyV2ConDetail')) {
    return {text: '支付', look: 'hollow', opens: {name: 'BuyContractDetail', params: {conId: bill.conId}}}
  }
  const opens = detailOf(side, bill, can)
  const isDue = is(status, side === 'buy' ? BillStatus.toInspect : BillStatus.toShip)
  return isDue ? {text: '处理', look: 'hollow', opens} : {text: '查看', look: 'plain', opens}
}

export function buttonsOf(side: Side, bill: BillRow, can: Can) {
  const mayPayFee = side === 'buy' && mayPayWeighingFee(bill, can)
  return applicable<CardButton>([
    {text: '支付磅费', look: 'hollow', opens: weighingFeePage(bill), when: mayPayFee},
    mainButtonOf(side, bill, can),
  ])
}
