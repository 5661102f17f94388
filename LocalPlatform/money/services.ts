/*
 * Registers the handlers behind the payment pages. A page first asks for the payment details of
 * one kind of payable, found by its reference and the caller's enterprise and refused once closed
 * or settled. The payment itself then names the payable by business code and service type, or by
 * major order code when it continues an earlier one, and goes through takePayment. The remaining
 * handlers poll bank orders, send bank codes, and read balances and the account flows of a
 * contract.
 */
import {Contact} from '@/Service/endpoints/Contact'
import {Contract} from '@/Service/endpoints/Contract'
import {CZBank} from '@/Service/endpoints/CZBank'
import {Pay} from '@/Service/endpoints/Pay'
import type {Id} from '@/Service/records/common'
import {Bank, type BankType} from '@/Service/records/funds'
import type {PayInfo, PayKind} from '@/Service/records/pay'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {holderOf} from '../funds/holders'
import {checkPayPassword, type Member} from '../members/members'
import {balanceOf, flowRecord, flows} from './accounts'
import {pollBankOrder, sendBankSms} from './bank'
import {kinds} from './kinds'
import {type Payable, payableOf, payables} from './payables'
import {billPayInfoOf, instalmentsOf, majorOrderCodeOf, payInfoOf} from './payInfo'
import {checkAmount, stillOpen, takePayment} from './paying'

/**
 * Searches from the end of the table, so where several payables of the enterprise match, the one
 * added last wins.
 */
const own = (member: Member, matches: (payable: Payable) => boolean) =>
  payables.findLast(payable => payable.payer === member.entId && matches(payable))

/**
 * The service type may arrive as text, hence the conversion. A missing one becomes NaN, which
 * equals nothing, so the payable counts as not found.
 */
const named = (member: Member, {bizCode, payServiceType}: Partial<PayInfo>) =>
  own(member, row => row.bizCode === bizCode && kinds[row.kind].payServiceType === Number(payServiceType))

const due = (member: Member, kind: PayKind, ref?: Id) => stillOpen(payableOf(kind, ref, member.entId))

const view = (member: Member, kind: PayKind, ref?: Id) => payInfoOf(due(member, kind, ref))

answer([Pay.payTrdOrder, Pay.sellerPayTrdOrder], ({member, id}) => view(member, 'order', id))
answer(Pay.getAuctionPayInfo, ({member, id}) => view(member, 'auctionDeposit', id))
answer(Pay.getInBackPayInfo, ({member, id}) => view(member, 'feeTopUp', id))
answer(Pay.getGoodsInstAucPayInfo, ({member, id}) => view(member, 'listingDeposit', id))
answer(Pay.getPurchasePayInfo, ({member, id}) => view(member, 'purchaseFee', id))
answer(Pay.paymentPoundFee, ({member, body}) => view(member, 'poundFee', body.billId))
answer(Pay.paymentBreachBond, ({member, body}) => view(member, 'breachBond', body.disManNo))
answer(Pay.createAdancePayMent, ({member, body}) => view(member, 'advance', body.conCode))
// After an early end it is asked whether or not anything is left of the advance.
answer(Pay.getRefundPayMent, ({member, body: {conCode = ''}}) =>
  payableOf('refund', conCode, member.entId)
    ? view(member, 'refund', conCode)
    : {bizCode: conCode, payServiceType: kinds.refund.payServiceType, paymentAmount: 0},
)
answer(Pay.getRestAccountPayInfo, ({member, body}) => view(member, 'feeStatement', body.accountId))
answer([Pay.getBuyerContractDelayPayInfo, Pay.getSellerContractDelayPayInfo], ({member, body}) =>
  view(member, 'delayPenalty', body.conId),
)

// A bill's detail reads its sums also after they have been paid.
answer(Pay.checkRestSetBill, ({member, body}) => billPayInfoOf(found(payableOf('bill', body.billId, member.entId))))

// With a bill number the sums can be read even after payment. Without one, the first fee must
// still be open.
answer(Pay.paymentFirstPayFeeQuery, ({member, body: {billNo, contactNo}}) =>
  billPayInfoOf(
    billNo
      ? found(own(member, ({kind, bizCode}) => kind === 'bill' && bizCode === billNo))
      : due(member, 'firstFee', contactNo),
  ),
)

answer(Pay.checkPaymentType, ({member, body}) => instalmentsOf(stillOpen(named(member, body))))

// Returns no data: the answer lies in whether `due` refuses.
answer(Pay.checkPayTrdOrder, ({member, id}) => {
  due(member, 'order', id)
})

answer(Pay.updateAdvancePayToPaying, ({member, body}) =>
  checkAmount(due(member, 'advance', body.conCode), Number(body.amount)),
)

answer(Pay.payment, ({member, body}) => {
  // Later instalments belong to the paymentAgain handler, so a payable with a payment on it is
  // turned away here.
  const payable = stillOpen(named(member, body))
  // Each advance on a contract is a payment of its own.
  if (payable.payments.length > 0 && payable.kind !== 'advance') refuse('该款项已部分支付，请重新打开支付页面')
  return takePayment(member, payable, body, body.password)
})

answer(Pay.paymentAgain, ({member, body}) => {
  // Only a payable with at least one payment can be continued. If none matches, `stillOpen`
  // refuses the undefined result.
  const payable = own(member, row => row.payments.length > 0 && majorOrderCodeOf(row) === body.majorOrderCode)
  return takePayment(member, stillOpen(payable), body, body.payPassword)
})

answer(Pay.findCurrentPAResult, ({member, body}) => pollBankOrder(member, String(body.code)))

answer(Pay.kvrBankTypeQuery, () => [{type: Bank.pingAn}, {type: Bank.chouzhou}])

answer(Pay.sendChouZhouVerifySign, ({body}) => {
  sendBankSms(body.mobile || refuse('手机号不能为空'), body.kvrBizType)
  return {result: true}
})

// The payment password is checked before any balance is read. An absent bank type is passed on as
// it is instead of becoming NaN.
answer([Contact.findAllAccountMoneyAndUserAccount, CZBank.findAllAccountMoneyCombined], ({member, body}) => {
  checkPayPassword(member, body.password)
  return balanceOf(holderOf(member, body.comCode), body.bankType && (Number(body.bankType) as BankType))
})

// Shows a flow to the enterprise on either end of it. The paying end can be absent, hence the
// optional access. The rows come out in the reverse of their stored order.
answer(Contract.findPayAccountInfoQuery, ({member, body}) =>
  flows
    .filter(
      ({contractNo, from, to}) => contractNo === body.contractNo && [from?.entId, to.entId].includes(member.entId),
    )
    .map(flowRecord)
    .toReversed(),
)
