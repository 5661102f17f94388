import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {EsignStatus} from '@/Service/records/user'
import {callsOf} from '../../LocalPlatform/core/faults'
import {endPremiumIn} from '../../LocalPlatform/login/premiumReminder'
import {inst} from '../../LocalPlatform/lots/seed/spot'
import {isPremium, memberNamed} from '../../LocalPlatform/members/members'
import {premiumTickets} from '../../LocalPlatform/premium/invoices'
import {delayNextPayNotice} from '../../LocalPlatform/premium/payApp'
import {logIn} from '../support/login'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

const onPage = (app: Phone, name: string) => app.page.frameLocator('iframe').getByRole('button', {name}).click()

async function payInApp(app: Phone) {
  await app.tap('立即支付')
  await onPage(app, '确认付款')
  await onPage(app, '返回商家')
}

test('a hidden price leads to the membership; a cancelled payment changes nothing; then the invoice', async ({app}) => {
  await app.start('ordinary')
  await app.open('TradingDetails', {id: inst.heavy})
  await app.text(/\?/).first().click()
  await app.sees('成为高级会员可查看价格')
  await app.popup.getByRole('button').last().click()
  await app.isOn('Advertisement')
  await app.tap('立即开通')
  await app.sees('实付金额', '限时5.5折 每天约5.4元', '原价¥3,600.00')

  await app.tap('微信支付')
  await app.tap('立即支付')
  await onPage(app, '取消')
  await app.sees('支付失败', '取消支付')
  await app.tap('确定')
  expect(callsOf(PremiumUser.wxAppPay)[0]?.body).toMatchObject({memberPayPrice: 198_000, payBizType: 1})
  expect(isPremium(memberNamed('ordinary'))).toBe(false)

  await app.tap('支付宝')
  await app.type('邀请码', '2026')
  await payInApp(app)
  await app.sees('您已成功开通渡鸥网高级会员', '支付宝支付')
  await app.tap('确定')
  await app.sees('会员中心', '年付 1年', /^有效期至：\d{4}-\d\d-\d\d$/)
  await app.seesNo('立即续费')
  expect(await app.routeNames()).toEqual(['Footer', 'UserCenterRecord'])

  await app.tap('订单记录')
  await app.tap('申请开票')
  await app.type('发票抬头', '永顺（沧州） 物资')
  await app.type('纳税人识别号', '91130900MA07K3X21B')
  await app.type('联系电话', '13800000003')
  await app.tap('提交')
  await app.toast('收票地址不得为空')
  await app.button(/收票地址/).click()
  await app.tap('自定义地址')
  for (const name of ['河北省', '沧州市', '黄骅市']) await app.tap(name)
  await app.type('详细地址', '纬三路5号')
  await app.tap('提交')
  await app.tap('开票详情')
  await app.sees('1,980.00元', '线下开票', '开票中')
  expect([...premiumTickets.values()].at(-1)).toMatchObject({
    companyName: '永顺（沧州）物资',
    mailedAddr: '河北省 沧州市 黄骅市纬三路5号',
  })

  await app.open('TradingDetails', {id: inst.heavy})
  await app.sees('¥3,500.00/吨')
})

test('a payment whose notice is late is no failure, and is not paid again once it has come', async ({app, advance}) => {
  const asked = () => callsOf(PremiumUser.checkPremiumOrderPayStatus).length
  endPremiumIn('buyer', 5)
  await app.start('buyer')
  await app.open('PremiumUserPay', {type: 3})
  delayNextPayNotice(3_600_000)
  await payInApp(app)
  await expect.poll(() => advance(2000).then(asked), {intervals: [400], timeout: 40_000}).toBeGreaterThanOrEqual(4)
  await app.toast('支付结果尚未确认，请稍后查看会员状态，勿重复支付')
  await app.tap('立即支付')
  await app.sees('上次支付可能已成功')
  await app.tap('先去核实')
  await app.isOn('DetailsRecord')
  await app.tap('返回')

  await advance(3_600_000)
  await app.tap('立即支付')
  await app.sees('支付成功')
  expect(callsOf(PremiumUser.aliAppPay).map(({body}) => body)).toMatchObject([{memberPayPrice: 1980, payBizType: 2}])

  await app.open('Footer', {index: 0})
  await app.open('PremiumUserPay', {type: 3})
  await app.isOn('Footer')
})

test("an unfinished purchase says nothing about the next member's orders", async ({app}) => {
  await app.start('ordinary')
  await app.open('Advertisement')
  await app.tap('立即开通')
  await app.tap('立即支付')
  await onPage(app, '取消')
  await app.tap('确定')
  await app.open('Set')
  await app.tap('退出登录')
  await app.toast('已退出登录')
  await app.open('LoginPage')
  await logIn(app, 'buyer')
  await app.isOn('Footer')

  endPremiumIn('buyer', 5)
  await app.open('PremiumUserPay', {type: 3})
  await payInApp(app)
  await app.sees('支付成功')
  expect(callsOf(PremiumUser.aliAppPay)).toHaveLength(2)
})

test('who has paid and leaves by the back key has the membership, and is back where it was offered', async ({app}) => {
  await app.start('ordinary')
  await app.open('MCertificationHome')
  await app.open('Advertisement')
  await app.tap('立即开通')
  await app.tap('立即支付')
  await onPage(app, '确认付款')
  await expect(app.page.frameLocator('iframe').getByText('付款成功')).toBeVisible()
  await app.tap('返回')
  await app.sees('支付成功')
  await app.page.keyboard.press('Escape')
  await app.isOn('MCertificationHome')
  expect((await app.stored('userInfo')).memberType).toBe(1)
})

test('a failed invoice is asked for again, to a usual address', async ({app}) => {
  await app.start('buyer')
  await app.open('DetailsRecord')
  await app.button('开票详情').first().click()
  await app.tap('重新开票')
  await expect(app.field('发票抬头')).not.toHaveValue('')
  await app.type('发票抬头', '恒泰钢铁')
  await app.type('纳税人识别号', '91130200MA07K3X21B')
  await app.type('联系电话', '13800000001')
  await app.button(/收票地址/).click()
  await app.tap('默认')
  await expect(app.field('详细地址')).not.toBeEditable()
  await app.sees('默认')
  await app.tap('提交')
  await app.isOn('DetailsRecord')
  expect(callsOf(PremiumUser.resetTicketForkPremiumOrder)).toHaveLength(1)
})

test('the e-seal is opened from the personal centre; a sub-account is turned away from the promotion', async ({
  app,
  anotherPhone,
}) => {
  memberNamed('seller').esignStatus = EsignStatus.notOpened
  await app.start('seller')
  await app.toTab('我的')
  await app.tap('电子签章')
  await onPage(app, '立即开通')
  await app.isOn('Footer')
  await expect.poll(async () => (await app.stored('userInfo')).esignStatus).toBe(EsignStatus.opened)

  const trader = await anotherPhone('trader')
  await trader.open('Advertisement')
  await trader.toast('请用主账号操作')
  await trader.isOn('Footer')
})

test("another site that the e-seal's page leads to gets no token, and cannot close the screen", async ({app}) => {
  const elsewhere = 'http://localhost:1234/'
  const body = `<p>elsewhere</p><script>
    onmessage = () => document.body.append('handed over')
    parent.postMessage('done', '*')
  </script>`
  await app.page.route(elsewhere, route => route.fulfill({contentType: 'text/html', body}))
  await app.start('seller')
  await app.open('Seal')
  const frame = app.page.frameLocator('iframe')
  await frame.getByRole('button', {name: '立即开通'}).evaluate((_, address) => location.assign(address), elsewhere)
  await expect(frame.getByText('elsewhere')).toBeVisible()
  await app.settle()
  await expect(frame.locator('body')).toHaveText('elsewhere', {useInnerText: true})
  await app.isOn('Seal')
})
