// What the buyer's buttons do. `reload` reads the bill anew.

import {askReason} from '@/Components/Confirm/askReason'
import {confirmBySms} from '@/Components/Confirm/confirmBySms'
import {loadContractNumbered} from '@/Components/Contract/loadContract'
import {run} from '@/Data/run'
import type {Loaded} from '@/Data/useLoad'
import {confirm} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {goodsUnpaid, type SettleBill} from '@/Service/records/bill'
import {AdvanceStatus, type Contract} from '@/Service/records/contract'
import {isAcrossBanks} from '@/Service/records/funds'
import {allowsInstalments, PayPageType} from '@/Service/records/pay'
import {showToast} from '@/State/feedback'
import {navigator, topScreen} from '@/State/navigator'
import {Right} from '@/State/rights'
import {type Can, checkAuth} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {mayInspect, type Road, roadByBanks, roadByTerms, roadChecks} from './detailRules'

type Reload = () => Promise<unknown>

/** Gives whether it was refused because the goods are still to be paid. */
async function inspect({billId}: SettleBill, done: string, reload: Reload) {
  const answer = await run(() => Api.Bill.confirmCargo({billId}), {ok: ({flag}) => flag, done})
  if (!failed(answer)) await reload()
  const isUnpaid = failed(answer) && is(answer.errorCode, goodsUnpaid)
  if (isUnpaid) showToast('请支付货款')
  return isUnpaid
}

const openPayPage = ({billId, conNo}: SettleBill) =>
  navigator.navigate('OnLineBillPay', {billId, conNo, payPageType: PayPageType.bill})

async function payIfOwed(bill: SettleBill, reload: Reload) {
  const owed = await run(() => Api.Pay.paymentFirstPayFeeQuery({billNo: bill.billNo}))
  if (failed(owed)) return
  if (Number(owed.paymentTotalAmount) === 0) await inspect(bill, '验货成功，货款释放中', reload)
  else openPayPage(bill)
}

const handInReceipt = (billInfo: SettleBill) => navigator.navigate('PriceDown', {billInfo})

/** The contract under whose advance the bill's goods are paid, for who may read it. */
async function contractOfAdvance({conNo, paymentType}: SettleBill) {
  if (!allowsInstalments(paymentType) || !checkAuth(Right.interface, 'buy:contractManager:getBuyV2ConDetail')) return
  const contract = await run(() => loadContractNumbered(conNo))
  return failed(contract) ? undefined : contract
}

const isInArrears = ({advancePayStatus}: Contract) => is(advancePayStatus, AdvanceStatus.due)

/** Across the banks the platform may insist on the receipt of a transfer, though all of the advance has been paid. */
async function inspectPaid(bill: SettleBill, reload: Reload) {
  if (!(await inspect(bill, '验货成功', reload)) || !isAcrossBanks(bill)) return
  const contract = await contractOfAdvance(bill)
  if (contract && !isInArrears(contract)) handInReceipt(bill)
}

const roads: Record<Road, (bill: SettleBill, reload: Reload) => unknown> = {
  transfer: handInReceipt,
  partnerBank: billInfo => navigator.navigate('CzPriceDown', {billInfo}),
  payPage: openPayPage,
  payIfOwed,
  inspect: inspectPaid,
}

export async function payNow(bill: SettleBill, reload: Reload) {
  const road = roadByTerms(bill)
  if (passes(roadChecks(bill)) && road) await roads[road](bill, reload)
}

/** While some of an advance is due the buyer chooses: what has been paid may cover this load, or not. */
async function goesOnUnderAdvance(bill: SettleBill) {
  const contract = await contractOfAdvance(bill)
  if (!contract || !isInArrears(contract)) return true
  const message = '该合同的预付款尚未付清。已付款项不足以支付本提单时，无法通过验货。'
  const goesToPay = await confirm({title: '请支付货款', message, ok: '去支付', cancel: '继续验货'})
  if (goesToPay) navigator.navigate('BuyContractDetail', {conId: contract.conId})
  return !goesToPay
}

/** What bars it is told before the SMS code is asked for, and that it has been passed on another phone. */
export async function passInspection(
  can: Can,
  reload: Loaded<SettleBill>['reload'],
  isObjected: Loaded<boolean>['reload'],
) {
  const screen = topScreen()
  const [bill, objected] = await Promise.all([reload(), isObjected({quiet: false})])
  if (!bill || !screen.isShown()) return
  if (!mayInspect(bill, can)) return showToast('提单状态已更新')
  const road = roadByBanks(bill)
  if (!road || !passes([...roadChecks(bill), [objected, '提单异议处理中，处理完成后才能验货']])) return
  if (!(await goesOnUnderAdvance(bill))) return
  if (await confirmBySms('inspectBill', bill.billNo, {isPrompt: road === 'transfer'})) await roads[road](bill, reload)
}

export async function askToCancel({billId, billType, cancelStatus}: SettleBill, reload: Loaded<SettleBill>['reload']) {
  const reason = await askReason({
    returnSends: true,
    title: '取消原因',
    whenEmpty: '请输入取消提单原因',
    send: cancelDesc =>
      run(() => Api.Bill.buyerCancelSetBill({billId, cancelDesc}), {loading: '提交中...', done: '操作成功'}),
    about: {reload, asks: now => now.billType === billType && now.cancelStatus === cancelStatus},
  })
  if (reason) await reload()
}
