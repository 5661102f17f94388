// Where a statement stands.
import {type RestAccount, StatementConfirmed, StatementPaid, StatementStatus} from '@/Service/records/memberServices'
import type {Destination} from '@/State/navigator'
import {byCode, is} from '@/Utils/codes'

/**
 * The tests pair these with the codes 1 to 4, in the order of the process.
 */
const {toConfirm, toSettle, toPay, done} = StatementStatus

/** `due`: it is the member's turn. */
type Stage = {listed?: string; progress: string; due?: true}

/**
 * A code outside the four, such as 7, gets the fallback: progress reads "已完成", but there is no
 * `listed` text and no `due`.
 */
export const stageOf = ({accountRestStatus}: RestAccount): Stage =>
  byCode<Stage>(accountRestStatus, {
    [toConfirm]: {listed: '待确认对账', progress: '待确认对账', due: true},
    [toSettle]: {listed: '待平台发起结算', progress: '待平台发起结算'},
    [toPay]: {listed: '待付款', progress: '支付', due: true},
    [done]: {listed: '已完成', progress: '已完成'},
  }) ?? {progress: '已完成'}

/**
 * Compares by size, so the codes must keep rising along the process: 2 gives false, 3 and 4 give
 * true. A missing status becomes NaN and gives false.
 */
export const isSettled = ({accountRestStatus}: RestAccount) => Number(accountRestStatus) > toSettle

export const screenOf = ({accountId: id, accountRestStatus}: RestAccount): Destination =>
  is(accountRestStatus, toConfirm)
    ? {name: 'ServiceFeeSettlementPreview', params: {id}}
    : {name: 'ServiceFeeSettlementDetails', params: {id}}

export const documentTitles = {voucherFile: '客户服务费客户对账单', windFile: '客户服务费客户结算单'}

/** The five steps of "结算进度". Only `inDetail` says how a step was done, and takes the payment for the end. */
export function progressSteps({logDTOList: log = [], confirmType, payType}: RestAccount, inDetail: boolean) {
  // Entry n is there once the log is longer than n, so a type that is already set adds no note
  // before its step is logged.
  const note = (entry: number, holds: boolean, text: string) => (inDetail && log.length > entry && holds ? text : '')
  // In detail "完成" reads entry 3, the payment's own, and so shows its time; elsewhere it waits for
  // a fifth entry.
  const steps = [
    ['平台发起对账', 0],
    [`确认对账${note(1, is(confirmType, StatementConfirmed.automatically), '（自动确认）')}`, 1],
    ['平台发起结算', 2],
    [`支付${note(3, is(payType, StatementPaid.offline), '（线下支付）')}`, 3],
    ['完成', inDetail ? 3 : 4],
  ] as const
  // The log's length is the place of the current step: with three entries, places 0 to 3 are
  // reached and 3 is current. With five, no step is current.
  return steps.map(([label, entry], place) => ({
    label,
    time: log[entry]?.gmtCreate,
    current: place === log.length,
    reached: place <= log.length,
  }))
}
