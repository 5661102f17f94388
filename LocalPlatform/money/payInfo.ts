// A payable as the pay-information endpoints show it.
import {Bank} from '@/Service/records/funds'
import type {BillPayInfo, Instalments, PayDetail, PayInfo} from '@/Service/records/pay'
import {enterprise} from '../members/members'
import {purseOf} from './accounts'
import {kinds, type Line, lineTypes} from './kinds'
import {isSettled, type Payable, paidOf, totalOf, unpaidOf} from './payables'

function detailOf({lines}: Payable, line: Line, more?: Partial<PayDetail>): PayDetail | undefined {
  const detailAmount = lines[line]
  return detailAmount ? {detailAmount, payClassType: lineTypes[line].payClassType, ...more} : undefined
}

/** A sign-up answers with this itself; every other kind has an endpoint here. */
export function payInfoOf(payable: Payable): PayInfo {
  const {id, kind, bizCode, contractNo, bondRate, paymentType = 2} = payable
  const {sellerPayBankType: asked = Bank.pingAn, payer} = payable
  const [firstLine = 'charge'] = Object.keys(payable.lines) as Line[]
  return {
    id,
    bizCode,
    contractNo,
    paymentType,
    sellerPayBankType: kinds[kind].anyBank ? asked : purseOf(payer, asked).bankType,
    payServiceType: kinds[kind].payServiceType,
    payClassType: lineTypes[firstLine].payClassType,
    paymentAmount: totalOf(payable),
    amount: totalOf(payable),
    bondDetail: detailOf(payable, 'bond', {chargeType: bondRate ? 2 : 1, chargeNum: bondRate}),
    advancePayDetail: detailOf(payable, 'advance'),
    serviceFeeDetail: detailOf(payable, 'fee', {serviceFeeDetailStr: '平台交易服务费'}),
    username: enterprise(payable.payer).username,
    ...(kind === 'advance' && {unpaid: unpaidOf(payable)}),
    ...payable.shown,
  }
}

export const majorOrderCodeOf = ({id}: Payable) => `ZD${id}`

export const instalmentsOf = (payable: Payable): Instalments => ({
  paymentAgainFlag: payable.payments.length > 0,
  alreadyPaid: paidOf(payable),
  unpaid: unpaidOf(payable),
  majorOrderCode: majorOrderCodeOf(payable),
  trdOrderCode: payable.bizCode,
})

export function billPayInfoOf(payable: Payable): PayInfo & BillPayInfo {
  const info = payInfoOf(payable)
  const {paymentAgainFlag, ...series} = instalmentsOf(payable)
  const {username, projectName, contractNo, payServiceType} = info
  return {
    ...info,
    paymentAgainFlag,
    paymentTotalAmount: isSettled(payable) ? 0 : totalOf(payable),
    settlePaymentFirstDTO: {
      paymentAmount: payable.lines.goods ?? 0,
      payClassType: lineTypes.goods.payClassType,
      billNo: payable.bizCode,
      contractNo,
      payServiceType,
      username,
      projectName,
    },
    settlePaymentAgainDTO: paymentAgainFlag ? {...series, total: totalOf(payable), username, projectName} : undefined,
  }
}
