import {Contact} from '@/Service/endpoints/Contact'
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {formatNum} from '@/Utils/format'
import {callsOf, dropNext, failNext} from '../../LocalPlatform/core/faults'
import {requestRemoval} from '../../LocalPlatform/joining/removals'
import {askForRenewal} from '../../LocalPlatform/joining/renewals'
import {endLogins, memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {balanceOf} from '../../LocalPlatform/money/accounts'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

async function openCentre(app: Phone, username?: string) {
  await app.start(username)
  await app.open('Footer', {index: 4})
  await app.sees('常用功能')
}

const words = (text: string) => text.split(' ')

test('a guest is asked to log in by every entry but the one for merchants', async ({app}) => {
  await openCentre(app)
  await app.sees('登录/注册', '暂无金额,未进行银行认证', '发布现货', '子账户管理')
  await app.seesNo('商机管理系统', '资产合同管理', '交易设置管理')
  await app.tap('订单管理')
  await app.toast('还未登录')
  await app.tap('商家入驻')
  await app.sees('入驻流程')
  await app.tap('返回')
  await app.tap('登录/注册')
  await app.isOn('LoginPage')
  expect(callsOf(Contact.getUserDetail)).toEqual([])
})

test('a main account sees every entry, a sub-account only what its rights allow', async ({app, anotherPhone}) => {
  await openCentre(app, 'buyer')
  const forAll = words('订单管理 我的秒杀 商机管理系统 Tessora')
  const forMain = words(
    '高级会员 资金账户 卖家中心 采购管理 合同管理 资产合同管理 异议管理 违约管理 资产秒杀 会员信息 会员认证 会员权限 企业授权 银行卡管理 稠州银行账户管理 服务费对账结算 证书管理 常用地址与联系人管理 我的定向会员 交易设置管理 子账户管理 订阅短信通知',
  )
  await app.sees(...forAll, ...forMain)
  await expect(app.button('发布采购')).toBeVisible()
  await app.tap('卖家中心')
  await app.sees(
    ...words('发布现货 现货管理 发布秒杀 秒杀发盘 订单管理 合同管理 资产合同管理 异议管理 违约管理 报名审核'),
  )
  await app.tap('常用地址与联系人管理')
  await app.isOn('AddressWithPerson')

  const trader = await anotherPhone('trader')
  await trader.open('Footer', {index: 4})
  await trader.sees('买家中心', ...forAll)
  await trader.seesNo(...forMain)

  memberNamed('rival').spabAcc = 0
  const atOneBank = await anotherPhone('rival')
  await atOneBank.open('Footer', {index: 4})
  await atOneBank.sees('稠州银行账户管理', '平安银行认证')
  await atOneBank.seesNo(/未开通银行结算账户/)
})

// biome-ignore format: a table
const roads: Record<string, {entry: string; name: string; params?: object; countedUnder?: string}[]> = {
  buyer: [
    {entry: '订单管理', name: 'OrderManagement', countedUnder: '待买方支付'},
    {entry: '合同管理', name: 'BuyContractList', params: {assetAucStatus: 2}, countedUnder: '进行中'},
    {entry: '资产合同管理', name: 'BuyContractList', params: {assetAucStatus: 1}},
    {entry: '我的秒杀', name: 'MyBid', params: {assetAucStatus: 2}},
    {entry: '资产秒杀', name: 'MyBid', params: {assetAucStatus: 1}},
  ],
  seller: [
    {entry: '订单管理', name: 'SaleOrderManagement', countedUnder: '待卖方支付'},
    {entry: '合同管理', name: 'SaleContractList', params: {assetAucStatus: 2}, countedUnder: '进行中'},
    {entry: '资产合同管理', name: 'SaleContractList', params: {assetAucStatus: 1}},
    {entry: '报名审核', name: 'SignConfirmList'},
  ],
}

for (const [username, entries] of Object.entries(roads)) {
  test(`the ${username}'s entries open their lists, which count as the badges do`, async ({app}) => {
    await openCentre(app, username)
    if (username === 'seller') await app.tap('卖家中心')
    await expect(app.button(/^订单管理/)).toHaveText(/\d$/)
    for (const {entry, countedUnder, ...route} of entries) {
      const badge = (await app.button(new RegExp(`^${entry}`)).textContent())?.replace(entry, '')
      await app.tap(entry)
      await expect.poll(() => app.topRoute()).toEqual(route)
      if (countedUnder)
        await expect(app.page.getByRole('tab').filter({hasText: countedUnder})).toHaveText(countedUnder + badge)
      await app.tap('返回')
    }
  })
}

test('the balances show only after the right payment password', async ({app}) => {
  await openCentre(app, 'buyer')
  await expect(app.text('*****')).toHaveCount(3)
  await app.tap('查看金额')
  const password = app.popup.locator('input')
  await password.fill('000000')
  await app.toast('支付密码错误')
  await expect(app.text('*****')).toHaveCount(3)
  await password.fill('135790')
  await app.sees('会员资金总额(元)', ...Object.values(balanceOf(ent.buyer)).map(formatNum))
  await app.tap('隐藏金额')
  await expect(app.text('*****')).toHaveCount(3)
})

test('a lost connection keeps the member, an ended login does not', async ({app}) => {
  await openCentre(app, 'trader')
  await app.settle()
  await app.open('AboutUs')
  dropNext(Contact.getUserDetail)
  await app.tap('返回')
  await app.toast(/网络连接失败/)
  expect(await app.stored('userInfo')).toMatchObject({username: 'trader'})
  await app.seesNo('登录/注册', '会员认证')

  await app.open('AboutUs')
  await app.settle()
  endLogins('trader')
  await app.tap('返回')
  await app.isOn('LoginPage')
  expect(await app.stored('userInfo')).toBeNull()
})

test('a newcomer is guided once, and told what is still missing', async ({app}) => {
  await openCentre(app, 'newcomer')
  await expect(app.text('完成会员认证')).toBeInViewport()
  await app.tap('不再提醒')
  await app.tap('知道了')
  await expect.poll(() => memberNamed('newcomer').authenticateRepeatFlag).toBe(2)
  expect(await app.stored('mineShowGuide')).toBe(1)

  await app.open('Footer', {index: 1})
  await app.open('Footer', {index: 4})
  await expect(app.text('您还没有进行平台认证？点击此处前往认证')).toBeInViewport()
  await app.tap('未开通银行结算账户，立刻银行认证')
  await app.toast('请先完成会员认证')
  await app.tap('查看金额')
  await app.toast('尚未进行银行认证，请先进行银行认证')
  await app.tap('电子签章')
  await app.toast('请先在渡鸥网完成实名认证再开通')
  await app.tap('我的订阅')
  await app.sees('开通高级会员即可享受个性化订阅拍卖信息和专属短信通知')
})

test('a due update is marked, and a limited member cannot manage sub-accounts', async ({app}) => {
  askForRenewal('buyer')
  requestRemoval('buyer')
  await openCentre(app, 'buyer')
  await expect(app.button(/^会员认证/).getByLabel('待更新')).toBeVisible()
  await app.tap('子账户管理')
  await app.toast('您已提交解除会员认证申请，不可进行交易')
  await app.tap('卖家中心')
  await app.tap('发布现货')
  await app.toast('请联系客服开通权限')
})

test('a seller without a fund account is shown the bank, and may publish all the same', async ({app}) => {
  await openCentre(app, 'entered')
  await app.tap('卖家中心')
  await app.tap('发布现货')
  await app.sees('开通资金账户后才能线上缴纳保证金、收取货款')
  await app.page.keyboard.press('Escape')
  await app.settle()
  await app.isOn('Footer')
  await app.seesNo('选择发布市场')

  await app.tap('发布现货')
  await app.tap('继续发布')
  await app.sees('选择发布市场')
  await app.tap('取消')
  await app.tap('发布秒杀')
  await app.tap('去签约')
  await app.isOn('BankCertification')
})

test('a seller chooses the market, and direct purchase is checked first', async ({app}) => {
  await openCentre(app, 'seller')
  await app.tap('卖家中心')
  await app.tap('发布秒杀')
  await app.sees('竞价中心')
  await app.tap('竞价直采')
  failNext(GoodsInst.checkSuperMarketPrdCategory, '未开通直采品类')
  await app.tap('确定')
  await app.toast('未开通直采品类')
  await app.isOn('Footer')

  await app.tap('发布现货')
  await app.sees('撮合商城', '定价直采')
  await app.tap('确定')
  await app.settle()
  expect(callsOf(GoodsInst.checkSuperMarketPrdCategory)).toHaveLength(1)
})
