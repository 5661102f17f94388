import type {Figure} from '@/Kit/Figures'
import {
  BillCancel,
  BillStatus,
  owesWeighingFee,
  ReceiptReview,
  type SettleBill,
  TruckTrouble,
} from '@/Service/records/bill'
import {ObjectionKind} from '@/Service/records/contract'
import {Bank} from '@/Service/records/funds'
import {PaymentType} from '@/Service/records/lot'
import {allowsInstalments, type BillPayInfo, isPaidByTransfer} from '@/Service/records/pay'
import type {ActionOf} from '@/Service/records/rightCodes'
import type {Can} from '@/State/signedIn'
import {isPresent} from '@/Utils/absent'
import {applicable, type Check} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {sumMoney} from '@/Utils/decimal'
import {formatNum, yuan} from '@/Utils/format'
import {withUnit} from '@/Utils/words'
import {mayPayWeighingFee} from '../weighingFee'

/** By `carAbnormal`. */
export const truckTroubles = {[TruckTrouble.notArrived]: '车未到', [TruckTrouble.notLoaded]: '未装车'}

export const isAt = ({billType}: SettleBill, status: number) => is(billType, status)

export const isCancelAsked = ({cancelStatus}: SettleBill) => is(cancelStatus, BillCancel.asked)

/** While the seller fills in the shipment, its `amountToShip` stands for the actual figures. */
export function figuresOf({pedDTO, receivGdsDTO}: SettleBill, amountToShip?: string) {
  const {billPlanCount, billPlanPrice, billPrice, unitName = ''} = pedDTO ?? {}
  const shipped = receivGdsDTO?.logisticsDTO?.billCount
  const amount = amountToShip ?? billPrice
  return applicable<Figure>([
    {label: '计划提单量', value: withUnit(billPlanCount ?? 0, unitName)},
    {label: '计划提单金额', value: yuan(billPlanPrice)},
    {label: '实际发货量', value: shipped ? withUnit(shipped, unitName) : '--', when: amountToShip === undefined},
    {label: '实际提单金额', value: amount ? yuan(amount) : '--', stressed: Boolean(amount)},
  ])
}

const isToInspect = (bill: SettleBill) => isAt(bill, BillStatus.toInspect) && !isCancelAsked(bill)

export const mayInspect = (bill: SettleBill, can: Can) => isToInspect(bill) && can('buy:contractManager:confirmCargo')

type BuyerEntry = '提出异议' | '取消提单'
export type BuyerButton = '更多' | '支付磅费' | '立即支付' | '等待卖家发货' | '验货通过'

/** The buyer's buttons, and the menu behind "更多". */
export function buyerBarOf(bill: SettleBill, can: Can) {
  const may = (deed: ActionOf<'buy:contractManager'>) => can(`buy:contractManager:${deed}`)
  const toPay = isAt(bill, BillStatus.toPay)
  const toShip = isAt(bill, BillStatus.toShip)
  const toInspect = isToInspect(bill)
  const menu = applicable<{text: BuyerEntry}>([
    {text: '提出异议', when: (toShip || toInspect) && can('buy:dissentManager:addRestDisManage')},
    {text: '取消提单', when: (toPay || toShip || toInspect) && may('buyerCancelSetBill')},
  ])
  const buttons = applicable<{text: BuyerButton}>([
    {text: '更多', when: menu.length > 0},
    {text: '支付磅费', when: mayPayWeighingFee(bill, can)},
    {text: '立即支付', when: toPay && (may('checkRestSetBill') || may('confirmCargo'))},
    {text: '等待卖家发货', when: toShip},
    {text: '验货通过', when: mayInspect(bill, can)},
  ])
  return {menu: menu.map(({text}) => text), buttons: buttons.map(({text}) => text)}
}

/** The parameters of either side's objection form. */
export const objectionTo = (bill: SettleBill) => ({
  dissentType: isAt(bill, BillStatus.toShip) ? ObjectionKind.shipment : ObjectionKind.inspection,
  dissentRelId: bill.billId,
  conNo: bill.conNo,
  settPlanNo: bill.settPlanNo,
})

export type Road = 'transfer' | 'partnerBank' | 'payPage' | 'payIfOwed' | 'inspect'

/** Where "立即支付" leads. */
export function roadByTerms({paymentType}: SettleBill): Road | undefined {
  if (is(paymentType, PaymentType.atBill)) return 'payIfOwed'
  if (is(paymentType, PaymentType.atInspection)) return 'payPage'
  return allowsInstalments(paymentType) ? 'inspect' : undefined
}

/** Where a confirmed inspection leads. */
export function roadByBanks(bill: SettleBill): Road | undefined {
  if (isPaidByTransfer(bill)) return 'transfer'
  return is(bill.buyerPayBankType, Bank.chouzhou) ? 'partnerBank' : roadByTerms(bill)
}

export const roadChecks = (bill: SettleBill): Check[] => [
  [owesWeighingFee(bill), '请先支付磅费后再进行验货'],
  [is(bill.czOfflineStatus, ReceiptReview.pending), '支付待审核...'],
]

/**
 * What the buyer reads of a shipped bill's payment: how the review of its receipt stands, or the sums of a payment. Those
 * would have a transfer that was made, but not accepted, made again.
 */
export function paymentNoteOf(bill: SettleBill): 'review' | 'refused' | 'sums' | undefined {
  if (!isAt(bill, BillStatus.toInspect)) return undefined
  if (is(bill.czOfflineStatus, ReceiptReview.pending)) return 'review'
  if (is(bill.czOfflineStatus, ReceiptReview.refused)) return 'refused'
  return is(bill.paymentType, PaymentType.atInspection) ? 'sums' : undefined
}

export function paidNoteOf(info: BillPayInfo) {
  const {alreadyPaid, unpaid, total} = info.settlePaymentAgainDTO ?? {}
  const [paid, due] = info.paymentAgainFlag ? [alreadyPaid, unpaid] : [0, info.settlePaymentFirstDTO?.paymentAmount]
  const note = `已支付货款${formatNum(paid)}元，还需支付${formatNum(due)}元`
  const surplus = isPresent(total) ? sumMoney([paid, -total]) : 0
  return surplus > 0 ? `${note}，验货后退回${formatNum(surplus)}元` : note
}
