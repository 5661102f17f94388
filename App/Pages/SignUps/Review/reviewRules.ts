/*
 * Holds what the list, the card and the detail of a review share: the states with their words, the
 * split into tabs and the margin rule.
 */
import type {Id} from '@/Service/records/common'
import {BondType} from '@/Service/records/lot'
import {type ReviewedSign, ReviewStatus} from '@/Service/records/signUp'
import {is} from '@/Utils/codes'
import {phrase} from '@/Utils/words'

const {awaited, approved, rejected} = ReviewStatus

const states = [
  {status: awaited, text: '待审核', color: 'mainTone'},
  {status: approved, text: '已通过', color: 'green'},
  {status: rejected, text: '已驳回', color: 'red'},
] as const

/**
 * Undefined when the status matches none of the three, so callers must allow for that.
 */
export const stateOf = (sign: ReviewedSign) => states.find(({status}) => is(sign.buyerDepositApplyStatus, status))

/** The review states that each tab asks for. */
export const statesOfTab = [null, [awaited], [approved, rejected]]

/** The counts come by position: all, awaited, approved, rejected. */
export function tabTitles(counts: {statusCount?: Id}[] = []) {
  // A missing or unreadable count becomes NaN and then 0. Counts may come as text, hence the
  // conversion before they are added.
  const count = (position: number) => Number(counts[position]?.statusCount) || 0
  return ['全部', {title: '待审核', count: count(1)}, {title: '已审核', count: count(2) + count(3)}]
}

/** Without the auction's terms, the sum itself. */
export function marginRule({
  bondType,
  buyerDeposit,
  bondPrice,
}: Pick<ReviewedSign, 'bondType' | 'buyerDeposit' | 'bondPrice'>) {
  // One missing term is enough for this. A deposit of 0 is not missing.
  if (bondType == null || buyerDeposit == null) return phrase('买方', bondPrice, '元')
  // Any type but the fixed amount is read as a ratio: type 2 with 5 gives 按比例；买方5%.
  return is(bondType, BondType.amount)
    ? phrase('按额度；买方', buyerDeposit, '元')
    : phrase('按比例；买方', buyerDeposit, '%')
}
