/*
 * Drives the auction page as a buyer, an ordinary member and a guest, and checks what goods and
 * asset auctions show, who may subscribe to the goods, and that an ended auction can't be entered.
 * The tests share a process with the local platform and read or change its records through
 * `auctionById`, so such a change is made before the page opens.
 */
import {AuctionStatus} from '@/Service/records/auction'
import {auctionById} from '../../LocalPlatform/lots/auctions'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {expect, test} from '../support/test'

test('goods and assets each have their own tabs and terms', async ({app}) => {
  // A locator is looked up anew at each use, so this one serves both auctions.
  const tabs = app.page.getByRole('tablist').last().getByRole('tab')
  await app.start('buyer')
  await app.open('AuctionCenterDetails', {id: auc.offlineMargin})
  await app.sees('已开通电子签章', '张海涛', '可线下支付')
  await expect(tabs).toHaveText(['商品详情', '卖家信息', '交易信息', '交收信息', '合同约定'])
  await app.tap('查看说明')
  await app.sees(auctionById(auc.offlineMargin).buyerDepositDesc)
  await app.tap('确认')

  await app.open('AuctionCenterDetails', {id: auc.asset})
  await expect(tabs).toHaveText(['标的物介绍', '交易信息', '交收信息'])
  await app.seesNo('张海涛', '仅高级会员可见', '秒杀量')
  // The first push brings the leading bid, which moves what lies below it.
  await app.sees('1次出价')
  await app.tap('拍卖师信息')
  await app.tap('拍卖师证书')
  await expect(app.button('大图1')).toBeVisible()
})

test('only a premium member subscribes to the goods', async ({app, anotherPhone}) => {
  const ordinary = await anotherPhone('ordinary')
  await ordinary.open('AuctionCenterDetails', {id: auc.bidding})
  await ordinary.sees('仅高级会员可见', '竞买人02')
  await ordinary.tap('秒杀信息订阅')
  await ordinary.sees('开通高级会员即可享受个性化订阅秒杀信息和专属短信通知', '再想想')

  await app.start('buyer')
  await app.open('AuctionCenterDetails', {id: auc.bidding})
  await app.sees('竞买人02')
  await app.tap('秒杀信息订阅')
  await app.sees(/^订阅成功，/)
  await app.tap('我知道了')
  await app.sees('已订阅')
  await app.seesNo('秒杀信息订阅')
})

test('the hall of an ended auction stays shut', async ({app}) => {
  auctionById(auc.asset).status = AuctionStatus.dealt
  await app.start()
  await app.open('AuctionCenterDetails', {id: auc.asset})
  await app.tap('进入大厅')
  await app.toast('当前竞价已结束无法查看!')
  // Nobody is logged in here, so the refusal has to come before any request to log in.
  await app.seesNo('欢迎登录')
})
