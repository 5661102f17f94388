import type {Checks} from '@/Data/useForm'
import {PayBackLimit, type UserPayDetailInfo} from '@/Service/records/financing'
import {isPresent} from '@/Utils/absent'
import {is} from '@/Utils/codes'
import {toFen} from '@/Utils/decimal'
import {shown} from '@/Utils/words'

/** `quoted` is the principal for which the `quote` was given. */
export type Repaying = {
  quote: UserPayDetailInfo
  quoted: string
  principal: string
  password: string
  verifyCode: string
}

export const goesInSteps = (quote: UserPayDetailInfo) => is(quote.payBackLimitStatus, PayBackLimit.inSteps)

/** Without a step, or with less than one left, all that is left is repaid. */
export const hasStepper = ({payBackLimitAmount: step, payPrincipal: left}: UserPayDetailInfo) =>
  toFen(step) > 0 && !(isPresent(left) && toFen(left) < toFen(step))

export const firstPrincipal = (quote: UserPayDetailInfo) =>
  goesInSteps(quote) ? shown(hasStepper(quote) ? quote.payBackLimitAmount : quote.payPrincipal) : ''

export const stepped = ({quote, principal}: Pick<Repaying, 'quote' | 'principal'>, steps: 1 | -1) =>
  (Math.max(toFen(principal) + steps * toFen(quote.payBackLimitAmount), 0) / 100).toFixed(2)

export const repaymentChecks: Checks<Repaying> = ({quote, principal, verifyCode}) => [
  [is(quote.payBackLimitStatus, PayBackLimit.free) && !toFen(principal), '请输入本次还款本金'],
  [!verifyCode, '请输入验证码'],
  [verifyCode.length !== 6, '验证码应为六位数'],
]
