/*
 * Checks invoicing from both sides of a sale. Stored contracts supply the goods or bills to
 * invoice, then the seller's screens are driven, and the buyer's on a second phone where the
 * invoice has to be checked. The screens and the trade helpers work on the same stored contract,
 * so the object a test holds shows what the app's requests did. A fault is set just before the tap
 * it is meant to hit.
 */
import {Contract} from '@/Service/endpoints/Contract'
import {ContractStatus} from '@/Service/records/contract'
import {callsOf, dropNext, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {issueInvoice} from '../../LocalPlatform/trade/invoices'
import {con} from '../../LocalPlatform/trade/seed'
import {agreePlan, deliver, sendTruck} from '../../LocalPlatform/trade/steps'
import {billsOf, invoicesOf} from '../../LocalPlatform/trade/store'
import {invoiceableOf, shippedPriceOf} from '../../LocalPlatform/trade/sums'
import {storedContract} from '../support/stored'
import {expect, test} from '../support/test'

test('the seller invoices by amount and the buyer checks it, each once, which ends the contract', async ({
  app,
  anotherPhone,
}) => {
  const contract = agreePlan(storedContract(con.toStart))
  deliver(sendTruck(contract, 30))
  const most = invoiceableOf(contract)
  await app.start('seller')
  await app.open('SaleContractDetail', {conId: con.toStart})
  await app.tap('发票')
  await app.tap('开票')
  await app.toast('请输入本次开票金额')
  // One cent over the limit. `most` is 105000 here, so 105000.01 is typed; appending the cents as
  // text relies on the limit being whole yuan.
  await app.type('请输入本次开票金额', `${most}.01`)
  await app.tap('开票')
  await app.toast(`最大可开票金额${most}元`)
  await app.sees('开票金额不可大于待开票金额')
  await app.type('请输入本次开票金额', String(most))
  await app.tap('变更')
  await app.tap('发票')
  await app.seesNo('开票金额不可大于待开票金额')

  dropNext(Contract.saveSettInsTicket)
  await app.tap('开票')
  await app.settle()
  await expect(app.field('请输入本次开票金额')).toHaveValue(String(most))
  const before = callsOf(Contract.saveSettInsTicket).length
  // The answer is held back until `answerInvoice` is called, so the second click of the double
  // click falls while the request is under way. It must not send another.
  const answerInvoice = hangNext(Contract.saveSettInsTicket)
  await app.tap('开票')
  await app.button('仍要开票').dblclick()
  answerInvoice()
  await app.sees(`¥${most}元`, '待验票')
  await app.seesNo('开票', '验票通过')
  expect(callsOf(Contract.saveSettInsTicket)).toHaveLength(before + 1)

  const buyer = await anotherPhone('buyer')
  await buyer.open('BuyContractDetail', {conId: con.toStart})
  await buyer.tap('验票')
  await buyer.tap('验票通过')
  // Of the 105,000.00 invoiced, 84,000.00 is already paid, which leaves the 21,000.00 that passing
  // the invoice releases.
  await buyer.sees(/^确认金额为105,000.00元的发票验票通过，并向卖方支付剩余货款21,000.00元？$/)
  dropNext(Contract.editSettInsTicket)
  await buyer.tap('验票通过')
  await buyer.toast(/网络连接失败/)
  await buyer.isFree()
  await buyer.sees('待验票')
  await buyer.tap('验票通过')
  await buyer.sees('确认验票')
  const answerCheck = hangNext(Contract.editSettInsTicket)
  await buyer.button('验票通过', buyer.popup).dblclick()
  answerCheck()
  await buyer.sees('已验票', '已结束')
  expect(callsOf(Contract.editSettInsTicket)).toHaveLength(2)
  expect(contract.status).toBe(ContractStatus.completed)
})

test('an invoice that was issued on another phone is seen before the next', async ({app}) => {
  const contract = agreePlan(storedContract(con.toStart))
  deliver(sendTruck(contract, 30))
  await app.start('seller')
  await app.open('SaleContractDetail', {conId: con.toStart})
  await app.tap('发票')
  await app.type('请输入本次开票金额', '50000')
  // The same goods allow 105,000 in the first test, so after this invoice another 50,000 would
  // still fit. What stops the next tap is the stale screen, not the limit.
  issueInvoice(contract, 50_000)
  await app.tap('开票')
  await app.toast('开票信息已更新，请核对后再开票')
  await app.sees('待验票')
  expect(invoicesOf(contract)).toHaveLength(1)
})

test('at a floating price the seller invoices chosen bills; a failed load locks nothing', async ({app}) => {
  const contract = storedContract(con.floating)
  const [first, second] = billsOf(contract)
  await app.start('seller')
  await app.open('SaleContractDetail', {conId: con.floating})
  await app.tap('发票')
  failNext(Contract.getWaitInsTickets)
  await app.tap('去开票')
  await app.toast('系统繁忙')
  await app.tap('去开票')
  // No bill is chosen yet, so this tap sends nothing; the single request counted at the end
  // depends on that.
  await app.tap('确认开票')
  // Tapping the first bill again takes it out of the choice and leaves the second alone.
  for (const bill of [first, second, first]) await app.tap(bill!.billNo)
  await expect(app.text(`¥${shippedPriceOf(second!).toFixed(2)}`, app.popup)).toHaveCount(2)
  await app.tap('确认开票')
  await app.toast('开票成功')
  await app.tap('开票明细')
  await app.sees('提单编号', second!.billNo)
  expect(callsOf(Contract.saveSettInsTicket)).toHaveLength(1)
  expect(invoicesOf(contract).map(invoice => invoice.bills)).toEqual([[second]])
})
