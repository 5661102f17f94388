import type {StateLook} from '@/Components/Deal/DealCard'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {ContractStatus} from '@/Service/records/contract'
import type {ConFunc} from '@/Service/records/contractChanges'
import {RenewalStatus} from '@/Service/records/contractChanges'
import type {Code} from '@/Utils/codes'
import {byCode, Flag, is, isYes} from '@/Utils/codes'

export const renewalSteps = ['买方申请续签', '卖方接受续签', '生成新订单']

/** The route's `type` that opens the buyer's form. */
const asForm = 1

/** Each side reads `funcStatus` its own way; any other status is the step's number. */
const steps = {buy: {[RenewalStatus.asked]: 0, [RenewalStatus.accepted]: 1}, sale: {[RenewalStatus.accepted]: 0}}

export function renewalOf(side: Side, contract: Pick<Contract, 'extensionStatus'>, request: ConFunc = {}, type?: Code) {
  const isSent = Boolean(request.funcId)
  const step = isSent ? (byCode<number>(request.funcStatus, steps[side]) ?? Number(request.funcStatus ?? 0)) : 0
  return {
    step,
    isForm: side === 'buy' && !isSent && (is(contract.extensionStatus, Flag.no) || is(type, asForm)),
    isAwaited: side === 'buy' && isSent && step === 0,
    /** Whether the seller still has to answer it. */
    isOpen: isSent && Number(request.funcStatus ?? 0) <= RenewalStatus.asked,
  }
}

type Priced = Partial<Pick<Contract, 'price' | 'marketChangeStatus' | 'currentMarketChangePrice'>>

/** The new order is made at the price in force, which may have floated since the deal. */
export const renewalPrice = ({price, marketChangeStatus, currentMarketChangePrice}: Priced) =>
  isYes(marketChangeStatus) ? currentMarketChangePrice : price

export function contractStateOf({status}: Pick<Contract, 'status'>): StateLook {
  if (is(status, ContractStatus.toStart, ContractStatus.delivering)) return {text: '进行中', color: 'mainTone'}
  if (is(status, ContractStatus.completed, ContractStatus.ended)) return {text: '已结束', color: 'gray9'}
  return {text: '已逾期', color: 'red'}
}
