import {Auction} from '@/Service/endpoints/Auction'
import {Contact} from '@/Service/endpoints/Contact'
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {PurBuying} from '@/Service/endpoints/PurBuying'
import {MarginWay, OfferStatus} from '@/Service/records/auction'
import {ListingStatus} from '@/Service/records/listing'
import {clock} from '../../LocalPlatform/core/clock'
import {callsOf, emptyNext, failNext, hangNext, loseNext} from '../../LocalPlatform/core/faults'
import {answerCodesAsTexts} from '../../LocalPlatform/core/wire'
import {lotVideoUrl} from '../../LocalPlatform/files/video'
import {addSign, auctionById} from '../../LocalPlatform/lots/auctions'
import {listingById, listings} from '../../LocalPlatform/lots/listings'
import {purchaseById} from '../../LocalPlatform/lots/purchases'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {pur} from '../../LocalPlatform/lots/seed/spot'
import {directAuc, directInst} from '../../LocalPlatform/market/directPurchase'
import {ent} from '../../LocalPlatform/members/seed'
import {reviewOffer} from '../../LocalPlatform/postings/course'
import {ownAuc, ownInst, ownPur} from '../../LocalPlatform/postings/seed'
import {passDynamicCode, passSms} from '../support/confirmations'
import {rowsOf, scrollThrough, search} from '../support/lists'
import type {Phone} from '../support/Phone'
import {payByPassword} from '../support/paying'
import {expect, test} from '../support/test'
import {cardSays, findPosting, onCard} from './steps'

async function openOffer(app: Phone, aucId: number, username = 'seller') {
  await app.start(username)
  await app.open('OfferByAuctionList')
  await findPosting(app, auctionById(aucId).aucCode)
}

test('the offers are filtered by tab and drawer, and a refused switch goes back', async ({app}) => {
  answerCodesAsTexts()
  await app.start('seller')
  await app.open('OfferByAuctionList')
  await app.tab('草稿2').click()
  await expect(rowsOf(app)).toHaveCount(2)
  await app.tap('筛选')
  await app.tap('明竞')
  await app.tap('明竞')
  await app.type('品名', '铝锭')
  await app.tap('确定')
  await expect(rowsOf(app)).toHaveText([/再生铝锭/])
  expect(callsOf(Auction.getAuctionList).at(-1)?.body).toEqual({
    ...{aucCode: '', aucType: 1, beginTime: '', finishTime: '', goodsName: '铝锭', projectName: ''},
    ...{marketAucStatus: '', entId: '', status: '1'},
  })

  await onCard(app, '复制')
  await expect(rowsOf(app)).toHaveCount(2)
  await expect(app.tab('草稿3')).toBeVisible()
  await onCard(app, '删除', '确定')
  await app.toast('删除成功')
  await expect(rowsOf(app)).toHaveCount(1)

  const automatic = app.page.getByRole('switch', {name: '自动审核'})
  failNext(GoodsInst.setAutoCheck)
  await automatic.click()
  await app.toast('系统繁忙')
  await expect(automatic).not.toBeChecked()
  await automatic.click()
  await app.toast('设置成功')
  expect(callsOf(GoodsInst.setAutoCheck).at(-1)?.body).toEqual({autoCheckType: 2, entId: ent.seller, status: 1})
})

test('what is published to the direct-purchase market is managed in the same lists, and counted', async ({app}) => {
  await openOffer(app, directAuc.notStarted)
  await cardSays(app, '竞价直采')
  await onCard(app, '撤回', '确认')
  await app.toast('撤回成功')

  const onSale = listings.filter(({entId, status}) => entId === ent.seller && status === ListingStatus.onSale).length
  await app.open('ListingList')
  await expect(app.tab(`已上架${onSale}`)).toBeVisible()
  await findPosting(app, listingById(directInst.fixed).instCode)
  await cardSays(app, '定价直采')
  await onCard(app, '下架', '确认')
  await app.toast('撤回成功')
  await expect(app.tab(`已上架${onSale - 1}`)).toBeVisible()
})

test('an auction whose time has come is neither paid for nor passed', async ({app}) => {
  const [unpaid, inReview] = [ownAuc.unpaid, ownAuc.inReview].map(auctionById)
  for (const offer of [unpaid!, inReview!]) offer.beginsAt = clock.now()
  await openOffer(app, ownAuc.unpaid)
  await onCard(app, '支付')
  await app.toast('秒杀时间已过，请重新发布')
  await app.isOn('OfferByAuctionList')

  await app.open('AucAudit', {aucId: ownAuc.inReview})
  await app.tap('通过')
  await app.toast('秒杀时间已过，请重新发布')
  await app.tap('驳回')
  await app.toast('审核驳回')
  expect([unpaid!.status, inReview!.status]).toEqual([OfferStatus.unpaid, OfferStatus.rejected])
})

test('a restricted account has no buttons, but its cards open; an offer of the union does neither', async ({app}) => {
  Object.assign(auctionById(ownAuc.rejected), {aucUnionBelong: 1, aucUnionStatus: 1})
  await openOffer(app, ownAuc.rejected)
  await expect(rowsOf(app).getByRole('button').or(rowsOf(app).getByRole('link'))).toHaveCount(0)

  emptyNext(Contact.findCurrentUserIsAccount)
  await app.open('ListingList')
  await findPosting(app, listingById(ownInst.targeted).instCode)
  await expect(rowsOf(app).getByRole('button')).toHaveCount(0)
  await app.tap('优质重废')
  await app.tap('共2个定向会员')
  await app.sees('查看定向会员', '江苏华鑫金属材料有限公司', '山东瑞丰再生资源有限公司')
  expect(app.log.filter(line => line.includes('getEntListByIds')).join()).not.toMatch(/陈华|13800000007/)
})

test('an offer is withdrawn only after the warning of a breach, and a rejected one tells why', async ({app}) => {
  const offer = auctionById(ownAuc.inPlatformReview)
  reviewOffer(offer)
  addSign(offer.aucId, ent.buyer)
  await openOffer(app, offer.aucId)
  await onCard(app, '撤回', '确认')
  await app.sees('即将违约提醒')
  await app.tap('取消')
  expect(callsOf(Auction.cancelOnShelfAuc)).toEqual([])
  await onCard(app, '撤回', '确认', '确认撤回')
  await app.toast('撤回成功')
  await cardSays(app, '已撤销上架')

  await findPosting(app, auctionById(ownAuc.rejected).aucCode)
  await onCard(app, '驳回原因')
  await app.sees('商品图片与品名不符，请重新上传。')
  await app.tap('确定')
  await onCard(app, '修改')
  await app.isOn('OfferProcess')
})

test('a trader takes back what awaits a review, from the card and from the detail', async ({app}) => {
  await openOffer(app, ownAuc.inReview, 'publisher')
  await app.seesNo('自动审核')
  await onCard(app, '撤销审核', '确定')
  await cardSays(app, '已撤销审核')

  await findPosting(app, auctionById(ownAuc.inPlatformReview).aucCode)
  await onCard(app, '撤单')
  await app.sees('竞拍撤单')
  await app.button('返回', app.popup).click()
  await app.tap('钢板料')
  await app.tap('查看')
  await app.sees('出价规则（买方可见）')
  await app.tap('撤销审核')
  await app.tap('确定')
  await app.toast('撤单成功')
  await app.sees('已撤销审核', '返回')

  await app.open('Audit', {instId: ownInst.inReview})
  await app.sees('待主帐号审核')
  await app.seesNo('通过', '驳回')
})

test('the main account decides where a message has led it, and may try again after a failure', async ({app}) => {
  await app.start('seller')
  await app.open('Audit', {instId: String(ownInst.inReview)})
  await app.sees('采购量≥50吨 3850元', '共2个定向会员')
  failNext(GoodsInst.reviewReject)
  await app.tap('驳回')
  await app.toast('系统繁忙')
  await app.tap('驳回')
  await app.toast('审核驳回')
  await app.isOn('Footer')
  expect(listingById(ownInst.inReview).status).toBe(ListingStatus.rejected)

  await app.open('AucAudit', {aucId: ownAuc.inReview})
  await app.sees('秒杀发盘审核', '3200 元', '共2个定向会员')
  await app.tap('通过')
  await app.toast('审核通过')
  expect(auctionById(ownAuc.inReview).status).toBe(OfferStatus.inPlatformReview)
})

test("a detail plays its video, explains an offline margin, and keeps the blank in an attachment's name", async ({
  app,
}) => {
  const offer = auctionById(ownAuc.assetToChoose)
  Object.assign(offer, {
    videos: [{fileName: '现场.mp4', filePath: lotVideoUrl}],
    files: [{fileName: '清单 1.pdf', filePath: lotVideoUrl.replace(/[^/]*$/, '清单 1.pdf')}],
    buyerDepositType: MarginWay.offline,
    buyerDepositDesc: '请汇至卖方账户',
  })
  await app.start('seller')
  await app.open('OfferByAuctionDetails', {id: offer.aucId})
  await app.tap('查看说明')
  await app.sees('线下保证金说明', '请汇至卖方账户')
  await app.tap('确定')
  await app.text('查看').first().click()
  await expect(app.page.locator('video')).toBeVisible()
  await app.page.keyboard.press('Escape')
  await app.text('查看').nth(1).click()
  await app.sees('文件预览')
  expect((await app.topRoute())?.params).toEqual({url: expect.stringMatching(/%E6%B8%85%E5%8D%95%201\.pdf$/)})
})

test('winners are sent in the order of their marking, and not before the bids are there', async ({app}) => {
  await openOffer(app, ownAuc.toChoose)
  const answer = hangNext(Auction.bidResultSelect)
  await onCard(app, '选择成交')
  await expect(app.button('提交选择')).toBeDisabled()
  answer()
  await app.tap('提交选择')
  await passSms(app)
  await app.sees('您未选中任何中标人是否提交选择')
  await app.tap('取消')

  await app.button('选择').first().click()
  await app.tap('选择')
  await app.button('取消选择').first().click()
  await app.tap('选择')
  await app.page.clock.fastForward(60_000)
  await app.tap('提交选择')
  await passSms(app)
  await app.toast('选择成功')
  await cardSays(app, '已成交')
  expect(callsOf(Auction.selectBidConfirm).map(({body}) => body.bidSelectList.map(bid => bid.price))).toEqual([
    [3280, 3290],
  ])
  await onCard(app, '成交结果')
  await app.sees('结果公告')
})

test("an asset's bidders are put out behind the dynamic code", async ({app}) => {
  await openOffer(app, ownAuc.assetToChoose)
  await onCard(app, '更多')
  await expect(app.button('报名记录')).toHaveCount(1)
  await onCard(app, '选择出局', '取消')
  await expect(app.page.getByRole('dialog')).toHaveCount(0)
  await onCard(app, '选择出局')
  await passDynamicCode(app, 'seller')
  await app.button('选择').first().click()
  await app.tap('提交选择')
  await passSms(app)
  await app.toast('选择成功')

  await app.isFree()
  await onCard(app, '选择出局')
  await app.sees('已出局')
  await expect(app.button('选择')).toHaveCount(1)
})

test('a dealt offer reminds of its top-up until told not to, and the top-up is paid', async ({app, advance}) => {
  await openOffer(app, auc.dealt)
  await app.tap('不再提醒')
  failNext(Auction.closeInBackPayRemind)
  await app.tap('我知道了')
  await app.toast('系统繁忙')
  await app.tap('我知道了')
  await app.settle()
  await app.seesNo('请按合同总额补缴服务费', '出价结果')

  await onCard(app, '支付')
  await app.sees('服务费比例', '0.1%')
  await app.tap('去结算')
  await app.isOn('OnLinePay')
  await payByPassword(app, advance)
  await app.tap('返回列表')
  await findPosting(app, auctionById(auc.dealt).aucCode)
  await onCard(app, '出价结果')
  await app.sees('生效')
})

test("a limited-time listing's deposit is paid, and all pages of its bids load", async ({app, advance}) => {
  await app.start('seller')
  await app.open('ListingList')
  await findPosting(app, listingById(ownInst.unpaid).instCode)
  await onCard(app, '支付')
  await app.isOn('OnLinePay')
  await payByPassword(app, advance)
  await app.tap('返回列表')
  await findPosting(app, listingById(ownInst.unpaid).instCode)
  await cardSays(app, '已上架')

  await findPosting(app, listingById(ownInst.ended).instCode)
  await onCard(app, '出价结果')
  await app.sees('¥3,510.00', '生效', '失效')
  await scrollThrough(app)
  await app.sees('¥3,400.00')
})

test('a request is copied once after a lost answer, taken off, and its supplies are searched and cancelled', async ({
  app,
}) => {
  await app.start('buyer')
  await app.open('BuyingList')
  await findPosting(app, purchaseById(ownPur.unpaid).purCode)
  loseNext(PurBuying.copyPurchase)
  await onCard(app, '复制')
  await app.settle()
  await onCard(app, '复制')
  await app.sees('仍要提交')
  await app.page.keyboard.press('Escape')
  expect(callsOf(PurBuying.copyPurchase)).toHaveLength(1)

  await findPosting(app, purchaseById(pur.priceRange).purCode)
  await onCard(app, '确认供货')
  await expect(rowsOf(app)).toHaveCount(3)
  await search(app, '请输入企业名称', '华鑫')
  await expect(rowsOf(app)).toHaveCount(1)
  await onCard(app, '取消', '确定')
  await app.toast('取消成功')
  await cardSays(app, '已取消')
  await app.tap('返回')

  await app.tap('筛选')
  await expect(app.field('采购编号')).toHaveValue(purchaseById(pur.priceRange).purCode)
  await app.tap('关闭')
  await onCard(app, '下架', '确定')
  await app.toast('下架成功')
  await cardSays(app, '已下架')
})
