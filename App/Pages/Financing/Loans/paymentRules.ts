// A project is paid partly with 鸥券 and partly with the member's own funds.
import type {Checks} from '@/Data/useForm'
import {ApplyStatus, type ProjectPayInfo, ProjectPayStatus} from '@/Service/records/financing'
import type {Can} from '@/State/signedIn'
import type {Check} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {sumMoney, toFen} from '@/Utils/decimal'
import {shown} from '@/Utils/words'

/** The route's `type` that only shows the payment. */
export const readOnlyType = 1

export type Payment = {info: ProjectPayInfo; payA2AvilBalance: string; payUserBalance: string; verifyCode: string}

export const paymentOf = (info: ProjectPayInfo): Payment => ({
  info,
  payA2AvilBalance: shown(info.payA2AvilBalance),
  payUserBalance: Number(info.payUserBalance) ? shown(info.payUserBalance) : '',
  verifyCode: '',
})

export const totalOf = ({payA2AvilBalance, payUserBalance}: Payment) => sumMoney([payA2AvilBalance, payUserBalance])

/** It is first applied for with the platform's code, and later confirmed with the bank's. */
export const isToApply = ({payStatus = ProjectPayStatus.unpaid}: ProjectPayInfo) =>
  is(payStatus, ProjectPayStatus.unpaid, ProjectPayStatus.rejected)

export const isToConfirm = ({payStatus}: ProjectPayInfo) => is(payStatus, ProjectPayStatus.toConfirm)

export const maySubmit = (info: ProjectPayInfo, can: Can) =>
  is(info.applyStatus, ApplyStatus.granted) &&
  ((isToApply(info) && can('base:permissions:financingApplySaveProjectPayInfo')) ||
    (isToConfirm(info) && can('base:permissions:getConfirmProjectPayInfo')))

export function creditCheck({info, payUserBalance}: Payment): Check {
  const [part, inA3] = [toFen(payUserBalance), toFen(info.a3AvilBalance)]
  const tooMuch = 2 * part > toFen(info.assessAmount) || part > toFen(info.businessSum) - inA3
  return [inA3 > 0 && tooMuch, '鸥券支付不可大于项目评估金额的 50%，且不大于(授信额度-A3 的可用余额)']
}

export const paymentChecks: Checks<Payment> = payment => [
  [!payment.verifyCode, '请输入验证码'],
  [!payment.payA2AvilBalance, '请输入劣后入金支付'],
  [!payment.payUserBalance, '请输入鸥券支付'],
  [toFen(payment.payA2AvilBalance) > toFen(payment.info.a2AvilBalance), '劣后入金支付金额不能大于账户余额'],
  [toFen(totalOf(payment)) !== toFen(payment.info.assessAmount), '支付总金额需等于项目估值，请调整劣后入金支付金额'],
  creditCheck(payment),
]
