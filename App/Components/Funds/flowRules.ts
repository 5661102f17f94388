import type {Amount, PayAccountInfo} from '@/Service/records/funds'
import {FlowKind} from '@/Service/records/funds'
import {isAbsent} from '@/Utils/absent'
import {is} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {shown} from '@/Utils/words'

/** The list in which a record stands: of money paid in, of money paid out, or any other. */
export type FlowView = 'in' | 'out' | 'other'

const {frozen, income, unfrozen} = FlowKind

/** How a fund-flow record reads in a view. */
export function flowFace(flow: PayAccountInfo, view: FlowView) {
  const sum = (amount?: Amount, sign = '') => (isAbsent(amount) ? '' : sign + yuan(amount, {unformatted: true}))
  if (view !== 'other') {
    const tone = view === 'in' ? 'green' : 'red'
    return {
      title: view === 'in' ? flow.inAcctIdName : flow.outAcctIdName,
      tag: {text: view === 'in' ? '入金' : '出金', tone},
      serial: flow.thirdLogNo,
      sum: {text: sum(flow.tranAmount), color: tone},
    } as const
  }
  const {payType, amount} = flow
  const isFrozen = is(payType, frozen)
  const adds = is(payType, ...income, unfrozen)
  return {
    title: flow.flowBizTypeName,
    tag: {text: shown(flow.payTypeName), tone: isFrozen ? 'blue' : is(payType, ...income) ? 'red' : 'green'},
    serial: flow.bankFlowNo,
    sum: {text: sum(amount, isFrozen ? '' : adds ? '+' : '-'), color: isFrozen ? 'gray9' : adds ? 'red' : 'green'},
  } as const
}
