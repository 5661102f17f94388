// How a breach and its compensations read, and what each side may do about them.

import type {StateLook} from '@/Components/Deal/DealCard'
import type {Renege} from '@/Service/records/breach'
import {BreachStage, BreachStatus, CompensationStatus} from '@/Service/records/breach'
import type {Id, Side} from '@/Service/records/common'
import {SideCode, sideWords} from '@/Service/records/common'
import {PayPageType} from '@/Service/records/pay'
import type {Destination} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import type {Tone} from '@/Theme/Colors'
import {isPresent} from '@/Utils/absent'
import type {Code} from '@/Utils/codes'
import {byCode, is, isYes} from '@/Utils/codes'
import {inYuan} from '@/Utils/format'

type Breach = Partial<Renege>
type Tagged = {text: string; tone: Tone}

const awaitingOther: StateLook = {text: '待对方确认', color: 'amber'}
const toConfirm: StateLook = {text: '待确认', color: 'red'}

const stateOf = ({status}: Breach) =>
  (Object.keys(BreachStatus) as (keyof typeof BreachStatus)[]).find(name => is(status, ...BreachStatus[name]))

export function breachStateOf(side: Side, breach: Breach) {
  const looks: Record<keyof typeof BreachStatus, StateLook> = {
    pending: {text: '待处理', color: 'red'},
    withdrawn: {text: '已撤回', color: 'gray9'},
    decided: toConfirm,
    confirmedByOne: isYes(breach.confirmStatus) ? awaitingOther : toConfirm,
    toInspect: {text: '待验货', color: 'amber'},
    finished: {text: '已完成', color: 'mainTone'},
    compensating: {text: '赔付中', color: 'amber'},
    confirmationFailed: side === 'buy' ? {text: '买方确认失败', color: 'amber'} : awaitingOther,
  }
  return byCode(stateOf(breach), looks)
}

export const breachTags: Record<number, Tagged> = {
  [BreachStage.pending]: {text: '待处理', tone: 'red'},
  [BreachStage.withdrawn]: {text: '已撤回', tone: 'gray'},
  [BreachStage.toConfirm]: {text: '待确认', tone: 'red'},
  [BreachStage.awaitingOther]: {text: '待对方确认', tone: 'orange'},
  [BreachStage.confirmationFailed]: {text: '买方确认失败', tone: 'orange'},
  [BreachStage.toInspect]: {text: '待验货', tone: 'orange'},
  [BreachStage.checkingInvoice]: {text: '结束验票中', tone: 'orange'},
  [BreachStage.finished]: {text: '已完成', tone: 'blue'},
  [BreachStage.compensating]: {text: '赔付中', tone: 'orange'},
}

export const compensationStates: Record<number, Tagged & StateLook> = {
  [CompensationStatus.unpaid]: {text: '未赔付', tone: 'red', color: 'red'},
  [CompensationStatus.paying]: {text: '赔付中', tone: 'orange', color: 'amber'},
  [CompensationStatus.paid]: {text: '已赔付', tone: 'blue', color: 'mainTone'},
}

/** Anything but the buyer's code reads as the seller. */
export const sideByCode = (code?: Code): Side => (is(code, SideCode.buy) ? 'buy' : 'sale')

export const nameInBreach = (breach: Breach) =>
  sideByCode(breach.renegeParty) === 'buy' ? breach.buyerEntGeneralName : breach.sellerEntGeneralName

/** Nobody has been found at fault. */
export const isUndecided = ({status}: Breach) => is(status, ...BreachStatus.pending, ...BreachStatus.withdrawn)

export const awaitsConfirmation = ({status, confirmStatus}: Breach) =>
  is(status, ...BreachStatus.decided) || (is(status, ...BreachStatus.confirmedByOne) && !isYes(confirmStatus))

export const mayConfirmDecision = (side: Side, can: Can) => can(`${side}:violation:sellConfirm`)

export const mayOpenBreach = (side: Side, can: Can) => can(`${side}:violation:sellDetail`)

export const mayTopUp = (side: Side, breach: Breach, can: Can) =>
  isYes(breach.depositComplement) &&
  isYes(breach.compensateResult) &&
  is(breach.renegeParty, SideCode[side]) &&
  (side === 'buy' || Number(breach.frontStatus) > BreachStage.confirmationFailed) &&
  can(`${side}:violation:paymentBreachBond`)

export const topUpPage = (side: Side, {id, dissent}: Renege): Destination => ({
  name: 'OnLinePay',
  params: {disManNo: dissent?.disManNo ?? '', payPageType: PayPageType.breachBond, type: SideCode[side], id},
})

export function caseRows(breach: Breach) {
  const when = isPresent(breach.applicant)
  const applicant = sideByCode(breach.applicant)
  const [name, phone] =
    applicant === 'buy'
      ? [breach.buyerEntName, breach.buyerContractPhoneNum]
      : [breach.sellerEntName, breach.sellerContractPhoneNum]
  return [
    {label: '违约单号', value: breach.renegeNo},
    {label: '违约类型', value: breach.renegeTypeStr},
    {label: '创建时间', value: breach.gmtCreate},
    {when, label: '申请人', value: name},
    {when, label: '联系电话', value: phone},
    {when, label: '申请仲裁方', value: sideWords[applicant]},
    {when, label: '申请原因', value: breach.applyReason},
  ]
}

export const vouchersOf = (side: Side, {status, certificates = []}: Breach) =>
  Number(status) >= BreachStatus.withdrawn[0] ? certificates.filter(one => is(one.certificateType, SideCode[side])) : []

/** The party in breach reads its penalty, anyone else what their enterprise receives. */
export function decisionRows(side: Side, breach: Breach, entId?: Id) {
  const received = (breach.compensates ?? [])
    .filter(({recipientEntId}) => is(recipientEntId, entId))
    .flatMap(({compensateAmount, serviceCharge, accountAmount}) => [
      {label: '收到赔付', value: `${inYuan(compensateAmount)}（含${inYuan(serviceCharge)}服务费）`},
      {label: '实际到账', value: inYuan(accountAmount)},
    ])
  return [
    {label: '违约方', value: sideWords[sideByCode(breach.renegeParty)]},
    ...(is(breach.renegeParty, SideCode[side]) ? [{label: '违约金', value: inYuan(breach.renegePrice)}] : received),
    {label: '处理时间', value: breach.operateDate},
  ]
}

export function decisionNotes(side: Side, {confirmDesc, freezeBillPay, freezeAmount}: Breach) {
  const frozen = `因处理违约结果为确认收货，需冻结您在确认收货时所需货款${inYuan(freezeAmount)}。`
  return [confirmDesc, side === 'buy' && isYes(freezeBillPay) ? frozen : undefined].filter(isPresent)
}
