/*
 * Takes members through signing up for an auction, from the sheet with quantity and sums to the
 * confirmation, payment and first bid. Results are checked on three sides: the screen, the
 * recorded aucSign and countPrice calls, and the balances kept by the platform. Balances are read
 * before the flow starts, so that the difference shows the exact amount taken. Asset auctions get
 * cases of their own, because they offer an online and an offline way to pay the margin.
 */
import {Auction} from '@/Service/endpoints/Auction'
import {Pay} from '@/Service/endpoints/Pay'
import {SignStatus} from '@/Service/records/auction'
import {Bank} from '@/Service/records/funds'
import {DistributionType} from '@/Service/records/lot'
import {formatNum} from '@/Utils/format'
import {callsOf, dropNext, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {auctionById, signOf} from '../../LocalPlatform/lots/auctions'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {balanceOf} from '../../LocalPlatform/money/accounts'
import {typePayPassword} from '../support/confirmations'
import {payByPassword} from '../support/paying'
import {expect, test} from '../support/test'
import {bidOneStep, leaveSheet, openAuction} from './steps'

test('a member adds an address, pays the margin once, and bids', async ({app, advance}) => {
  const before = balanceOf(ent.ordinary).availableAmount
  await openAuction(app, 'ordinary', auc.delivered)
  await app.tap('立即报名')
  await leaveSheet(app)
  await app.tap('确认并支付')
  await app.toast('请选择收货地址')

  for (const step of ['请选择地址', '使用新地址', '请选择', '安徽省', '安庆市', '大观区']) await app.tap(step)
  await app.type('详细地址', '集贤路8号')
  await app.tap('保存')
  await app.isOn('ChooseAddress')
  await app.tap('集贤路8号')
  await app.isOn('SignUp')
  await app.settle()
  // Both clicks happen within one script in the page, with no wait between them, so the second
  // comes before the first request can be answered.
  await app.button('确认并支付').evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await app.isOn('AllPay')
  // Two clicks, one sign-up: a second entry here would mean that the form was sent twice.
  expect(callsOf(Auction.aucSign).map(({body}) => body)).toEqual([
    {aucId: auc.delivered, count: '5', deliverAddr: '安徽省 安庆市 大观区集贤路8号', assetAucOfflineStatus: 2},
  ])

  // The wrong password must cost nothing. The balance checked after the right one has fallen by
  // 5000 once.
  await payByPassword(app, advance, {password: '13579'})
  await app.toast('请输入正确的密码')
  await payByPassword(app, advance)
  await app.sees('已支付，秒杀报名成功', /^请于 .+ 前参与秒杀$/)
  expect(balanceOf(ent.ordinary).availableAmount).toBe(before - 5000)
  await app.tap('我知道了')
  await bidOneStep(app)

  await app.tap('竞买公告')
  await app.isOn('WordWebView')
  await app.settle()
  await app.tap('返回')
  await app.settle()
  // The success message belongs to the return from paying and must not come up again on the return
  // from the notice.
  await app.seesNo('已支付，秒杀报名成功')

  for (const step of ['返回', '我的', '查看金额']) await app.tap(step)
  await typePayPassword(app)
  await app.sees(formatNum(before - 5000))
})

test('the sheet shows the amounts of the quantity in its field, which is then paid at 稠州银行', async ({
  app,
  advance,
}) => {
  const before = balanceOf(ent.buyer, Bank.chouzhou).availableAmount
  await openAuction(app, 'buyer', auc.toSignUp)
  await app.tap('立即报名')
  await app.sees('秒杀量200吨 | 起订量20吨', '¥3,100.00')
  await app.settle()

  // Holds the sums for 30 tonnes, so that they arrive after those for 300.
  const answerLate = hangNext(Auction.countPrice)
  await app.type('采购量', '30')
  await expect.poll(() => callsOf(Auction.countPrice).length).toBe(2)
  await app.type('采购量', '300')
  // The margin is 155 a tonne: 20 tonnes give 3,100, 30 give 4,650 and 300 give 46,500.
  await app.sees('¥46,500.00')
  // The late answer for 30 tonnes must not replace the sums of the 300 now in the field.
  answerLate()
  await app.settle()
  await app.seesNo('¥4,650.00')

  // Leaving the field cuts 300 down to the 200 tonnes on offer, and the margin follows: 200 × 155
  // = 31,000.
  await app.field('采购量').blur()
  await app.toast('采购量 不可大于最大量')
  await app.sees('¥31,000.00')
  // A number with a bare decimal point at its end is taken as 40, which gives 40 × 155 = 6,200.
  await app.type('采购量', '40.')
  await leaveSheet(app)
  await app.sees('40吨', '¥6,200.00', '配送方式：买方自提')

  // The refusal holds for one call, so the second tap goes through from the same screen.
  failNext(Auction.aucSign, '报名人数已满')
  await app.tap('确认并支付')
  await app.toast('报名人数已满')
  await app.tap('确认并支付')
  await app.tap('稠州银行')
  await payByPassword(app, advance)
  await app.sees('已支付，秒杀报名成功')
  // Reads the account at the bank chosen for the payment, which is the one that has to fall by
  // 6,200.
  expect(balanceOf(ent.buyer, Bank.chouzhou).availableAmount).toBe(before - 6200)
})

test('a sign-up whose connection is lost while paying returns to its auction unpaid', async ({app, advance}) => {
  await openAuction(app, 'buyer', auc.toSignUp)
  await app.tap('立即报名')
  await leaveSheet(app)
  await app.tap('确认并支付')
  // Armed after the sign-up is made, so it is the payment that loses its connection.
  dropNext(Pay.payment)
  await payByPassword(app, advance)
  await app.toast(/网络连接失败/)
  await app.isOn('AuctionCenterDetails')
  await app.settle()
  await app.isFree()
  // Neither the success message nor the bid button may show, as the margin has not been paid.
  await app.seesNo('已支付，秒杀报名成功', '立即出价')
})

test('an asset auction with offline margin takes only its fee, and ends awaiting review', async ({app, advance}) => {
  const before = balanceOf(ent.buyer).availableAmount
  await openAuction(app, 'buyer', auc.assetOfflineMargin)
  await app.tap('立即报名')
  await app.tap('线下报名支付')
  await app.sees('线下保证金说明', '¥8,400.00')
  await leaveSheet(app)
  // The margin of 20,000 is shown as paid offline, so just the fee of 8,400 is taken from the
  // balance below.
  await app.sees('线下支付保证金', '线下支付', '¥20,000.00')
  await app.tap('下载协议')
  await app.toast('请前往PC端下载《竞买协议》')
  await app.tap('确认报名申请')
  await app.tap('确定')
  await payByPassword(app, advance)
  await app.sees('报名申请已提交，待审核', '注：请确保已经线下支付保证金', '报名待审核')
  expect(signOf(auc.assetOfflineMargin, ent.buyer)?.status).toBe(SignStatus.inReview)
  expect(balanceOf(ent.buyer).availableAmount).toBe(before - 8400)
})

test('the online way of an asset auction passes the seal prompt and goes on to the confirmation', async ({app}) => {
  // Set before the auction is opened, since this value brings up the seal prompt that is put off
  // below.
  memberNamed('buyer').esignStatus = 1
  await openAuction(app, 'buyer', auc.assetOfflineMargin)
  await app.tap('立即报名')
  await app.tap('线上报名支付')
  await app.tap('稍后开通')
  await leaveSheet(app)
  await app.sees('线上支付保证金')
  await app.tap('确认报名申请')
  await app.tap('确定')
  // Online, margin and fee are paid together: 20,000 + 8,400 = 28,400.
  await app.sees('确认并支付', '¥28,400.00')
  // Reaching the confirmation has sent no sign-up yet.
  expect(callsOf(Auction.aucSign)).toEqual([])
})

test('an asset is collected unless it says otherwise, and else its address is chosen here', async ({app}) => {
  const asset = auctionById(auc.assetOfflineMargin)
  await app.start('buyer')
  // Logistics comes first and needs an address. The 0 stands for an asset without a way of
  // delivery and, being falsy, takes the else branch below.
  for (const distributionType of [DistributionType.logistics, 0]) {
    asset.distributionType = distributionType
    await app.open('AuctionCenterDetails', {id: asset.aucId})
    await app.tap('立即报名')
    await app.tap('线下报名支付')
    await leaveSheet(app)
    if (distributionType) {
      // The same label is tapped twice: on the address card, which opens the list, and then in the
      // list, which returns to the form.
      for (const _ of ['the card', 'the list']) await app.tap('默认')
      await app.isOn('AssetSignUp')
      await app.settle()
    } else await app.seesNo('默认')
    await app.tap('确认报名申请')
    await app.tap('确定')
    await app.isOn('AllPay')
  }
  // Each of the two rounds signs up once, so the round without an address is accepted as well.
  expect(callsOf(Auction.aucSign)).toHaveLength(2)
})

test('a member who may not trade gets no sheet', async ({app}) => {
  await openAuction(app, 'newcomer', auc.toSignUp)
  await app.tap('立即报名')
  await app.sees('请先完成会员认证')
  // The prompt for certification comes instead of the sheet, so no sums are shown.
  await app.seesNo('应付金额')
  await app.tap('去办理')
  await app.isOn('MCertificationHome')
})

test('nothing can be signed up for while its sums are unknown', async ({app}) => {
  await app.start('buyer')
  // Armed after the start and before the screen opens, so that the failure hits the screen's first
  // request for sums.
  failNext(Auction.countPrice)
  await app.open('SignUp', {aucId: auc.toSignUp, count: '50'})
  await app.toast('系统繁忙')
  // All three sums show a placeholder, and the button stays disabled until a reload brings real
  // ones.
  await expect(app.text('--')).toHaveCount(3)
  await expect(app.button('确认并支付')).toBeDisabled()
  await app.tap('重新加载')
  await app.seesNo('--')
  await expect(app.button('确认并支付')).toBeEnabled()
})
