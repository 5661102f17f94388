/*
 * Drives the contract lists of buyer and seller: paging, filters, scroll position, and the actions
 * offered on a card. Expected counts and numbers are worked out from the stored contracts rather
 * than written down, so they follow the seed data. What the list asked for is read from the
 * recorded requests, since rows alone don't show which page or filter was sent. Several steps wait
 * for a request or for the screen to settle first, because the next reading would otherwise catch
 * the old list.
 */
import {Contract} from '@/Service/endpoints/Contract'
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {CloseStatus} from '@/Service/records/contract'
import {callsOf, failNext} from '../../LocalPlatform/core/faults'
import {reviewsAutomatically} from '../../LocalPlatform/members/autoReview'
import {ent} from '../../LocalPlatform/members/seed'
import {reviewMarginRefund} from '../../LocalPlatform/trade/contracts'
import {con} from '../../LocalPlatform/trade/seed'
import {contracts, type StoredContract} from '../../LocalPlatform/trade/store'
import {listOf, pullDown, rowsOf, scrollThrough, search} from '../support/lists'
import type {Phone} from '../support/Phone'
import {storedContract} from '../support/stored'
import {expect, test} from '../support/test'

const numberOf = ({conCode}: StoredContract) => `合同编号:${conCode}`
/**
 * Filters anew on each call, so contracts that a test has changed in the meantime are counted as
 * they now stand.
 */
const ordinary = () => contracts.filter(({order}) => order.buyer === ent.buyer && order.terms.assetAucStatus === 2)

async function filterByNumber(app: Phone, conId: number) {
  await app.tap('筛选')
  await app.type('合同号', storedContract(conId).conCode)
  await app.tap('确定')
  // Waits for the filtered list. Callers go on to tap buttons by their text alone, which is
  // unambiguous once a single card is left.
  await expect(rowsOf(app)).toHaveCount(1)
}

test('the buyer pages through its contracts, comes back to its place, and filters them', async ({app}) => {
  await app.start('buyer')
  await app.open('BuyContractList', {assetAucStatus: 2})
  await app.sees(`进行中${ordinary().filter(({status}) => status <= 2).length}`, '卖方会员:天津海河再生资源有限公司')
  await scrollThrough(app)
  // The list loads ten at a time, so 23 contracts would take three requests. One more would mean
  // that it asks on past its end.
  expect(callsOf(Contract.getConListBuyer)).toHaveLength(Math.ceil(ordinary().length / 10))

  await app.settle()
  const offset = () => listOf(app).evaluate(list => list.scrollTop)
  const before = await offset()
  await app.open('CertificateImages', {imgurl: ''})
  await app.isOn('CertificateImages')
  await app.tap('返回')
  // Coming back fetches the counts a second time. The position is measured after that refresh, as
  // the refresh is what could move the list.
  await expect.poll(() => callsOf(Contract.getContractStatusCountBuyer)).toHaveLength(2)
  await app.settle()
  // A precision of -2 allows a difference of less than 50 pixels.
  expect(await offset()).toBeCloseTo(before, -2)

  await filterByNumber(app, con.floating)
  await app.sees(numberOf(storedContract(con.floating)), '×40吨', '¥154,400.00')
  await app.tap('随行就市')
  await app.sees('商品价格可能根据市场行情浮动')
  await app.tap('我知道了')
  await app.tap('筛选')
  await expect(app.field('合同号')).toHaveValue(storedContract(con.floating).conCode)
  await app.tap('重置')
  await expect.poll(() => rowsOf(app).count()).toBeGreaterThan(1)

  await app.tab(/^冻结/).click()
  await app.tap('查看原因')
  await app.sees('冻结原因', '平台风控审核中')
  await app.isOn('BuyContractList')
})

test('asset contracts have a search box alone and no quantity; a stranger has none of them', async ({
  app,
  anotherPhone,
}) => {
  await app.start('seller')
  await app.open('SaleContractList', {assetAucStatus: 1})
  await app.sees(numberOf(storedContract(con.asset)), '自动审核')
  await app.seesNo('筛选', '全部', '去处理', /^×/)
  await search(app, '请输入品名', '重废')
  await app.sees('暂无数据')

  const rival = await anotherPhone('rival')
  await rival.open('BuyContractList', {assetAucStatus: 1})
  await rival.settle()
  await rival.sees('暂无数据')
})

test('the contracts behind 去处理 page among themselves until the list is pulled down', async ({app}) => {
  // Eleven is one more than a page holds, so the list behind 去处理 must load a second page.
  for (const contract of ordinary().slice(0, 11)) {
    contract.close = {funcId: contract.conId, by: 'buy', role: 1, status: CloseStatus.asked, steps: []}
  }
  const asked = ordinary().filter(({close}) => close?.status === CloseStatus.asked)
  await app.start('seller')
  await app.open('SaleContractList', {assetAucStatus: 2})
  await app.sees(`您有${asked.length}条待审核的合同结束申请`)
  await app.tap('去处理')
  const lastAsked = () => callsOf(Contract.getConListSeller).at(-1)
  await expect.poll(() => lastAsked()?.body.conIdList).toHaveLength(asked.length)
  await scrollThrough(app)
  // Page 2 has to carry the same contract ids as page 1; without them it would continue with the
  // ordinary contracts.
  expect([lastAsked()?.query.get('page'), lastAsked()?.body.conIdList?.length]).toEqual(['2', asked.length])

  await pullDown(app)
  await expect.poll(() => lastAsked()?.body).toMatchObject({assetAucStatus: 2, status: '', buyerEntName: ''})
})

test('a refused 自动审核 switch goes back', async ({app}) => {
  await app.start('seller')
  await app.open('SaleContractList', {assetAucStatus: 2})
  await app.settle()
  const automatic = app.page.getByRole('switch', {name: '自动审核'})
  failNext(GoodsInst.setAutoCheck, '系统繁忙')
  await automatic.click()
  await app.toast('系统繁忙')
  // The switch was off before the refused request, so off is where it must return.
  await expect(automatic).not.toBeChecked()
  await automatic.click()
  await app.toast('设置成功')
  await expect(automatic).toBeChecked()
  expect(reviewsAutomatically(ent.seller, 8)).toBe(true)
})

test('the seller applies once to return a margin, and may again after a rejection', async ({app}) => {
  await app.start('seller')
  await app.open('SaleContractList', {assetAucStatus: 2})
  await filterByNumber(app, con.marginRefundable)
  await app.tap('退保证金')
  failNext(Contract.sellerRefundDepositApplay, '系统繁忙')
  await app.tap('确认')
  await app.toast('系统繁忙')
  await app.sees('你确认要退回买方会员的保证金5,000.00元吗？')
  // The dialog outlives the failure, so it can be confirmed again at once. The two requests
  // counted below are the failed one and a single one from this double click.
  await app.button('确认').dblclick()
  await app.toast('申请成功')
  await app.sees('审核中')
  await app.seesNo('退保证金')
  expect(callsOf(Contract.sellerRefundDepositApplay)).toHaveLength(2)

  // The platform's refusal happens behind the open list, which shows it after being pulled down.
  reviewMarginRefund(con.marginRefundable, false)
  await pullDown(app)
  await app.sees('退保证金', '已驳回')
})
