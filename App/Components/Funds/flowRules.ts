/*
 * Turns a fund-flow record into the words and colours of its row. `flowFace` looks at the view
 * first: in the lists of money paid in or out, the view settles the title and the colour of the
 * sum, and elsewhere the record's `payType` settles the sign and the colours. `withdrawalStatus`
 * gives the tag in the 'out' list; where it has nothing for a status, a plain tag stands in.
 */
import type {Amount, PayAccountInfo} from '@/Service/records/funds'
import {FlowKind} from '@/Service/records/funds'
import {WithdrawalStatus as Status} from '@/Service/records/withdrawal'
import {isAbsent} from '@/Utils/absent'
import {byCode, is} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {shown} from '@/Utils/words'

/** The list in which a record stands: of money paid in, of money paid out, or any other. */
export type FlowView = 'in' | 'out' | 'other'

const {frozen, income, unfrozen} = FlowKind

export const withdrawalStatus = ({currentStatus}: PayAccountInfo) =>
  byCode<{text: string; color: 'green' | 'red' | 'amber'}>(currentStatus, {
    [Status.paidOut]: {text: '已提款', color: 'green'},
    [Status.approved]: {text: '已通过', color: 'green'},
    [Status.rejected]: {text: '平台驳回', color: 'red'},
    [Status.awaitsPlatform]: {text: '待平台审核', color: 'amber'},
    [Status.awaitsMainAccount]: {text: '待主账号审核', color: 'amber'},
    [Status.refused]: {text: '主账号驳回', color: 'red'},
  })

/**
 * The tag's tones differ from the status colours in one name only: amber is called orange there.
 */
const toneOf = {green: 'green', red: 'red', amber: 'orange'} as const

/** How a fund-flow record reads in a view. */
export function flowFace(flow: PayAccountInfo, view: FlowView) {
  // An absent amount gives an empty text and drops the sign too, so that no lone "+" or "-" is
  // shown.
  const sum = (amount?: Amount, sign = '') => (isAbsent(amount) ? '' : sign + yuan(amount, {unformatted: true}))
  if (view !== 'other') {
    // In these two lists green is money in and red is money out; in the 'other' view below, red
    // marks what is added.
    const tone = view === 'in' ? 'green' : 'red'
    const status = (view === 'out' && withdrawalStatus(flow)) || {text: view === 'in' ? '入金' : '出金', color: tone}
    return {
      title: view === 'in' ? flow.inAcctIdName : flow.outAcctIdName,
      tag: {text: status.text, tone: toneOf[status.color]},
      serial: flow.thirdLogNo,
      sum: {text: sum(flow.tranAmount), color: tone},
    } as const
  }
  const {payType, amount} = flow
  const isFrozen = is(payType, frozen)
  // Unfrozen money counts as added without being income: its sum is red with a "+", but its tag is
  // green, where income has a red one. Frozen money has neither sign nor strong colour.
  const adds = is(payType, ...income, unfrozen)
  return {
    title: flow.flowBizTypeName,
    tag: {text: shown(flow.payTypeName), tone: isFrozen ? 'blue' : is(payType, ...income) ? 'red' : 'green'},
    serial: flow.bankFlowNo,
    sum: {text: sum(amount, isFrozen ? '' : adds ? '+' : '-'), color: isFrozen ? 'gray9' : adds ? 'red' : 'green'},
  } as const
}
