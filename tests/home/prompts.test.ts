/*
 * Checks the pop-ups that greet a member on the home page: the renewal reminder, the market
 * agreement, the first guide and the notice of a document to update. They come one after another,
 * each waiting for the one before to be dealt with, and several return at a new visit until they
 * are answered. The tests prepare the platform and the phone's storage, revisit the home tab, and
 * check both what is shown and what was sent.
 */
import {Home} from '@/Service/endpoints/Home'
import {Login} from '@/Service/endpoints/Login'
import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {callsOf, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {askForUpdate, updateMarketAgreement} from '../../LocalPlatform/home/notices'
import {ent} from '../../LocalPlatform/members/seed'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

/**
 * Starts the phone with the guide still to be shown. The stored value is 1 once the newcomer has
 * closed it.
 */
const firstStart = {stored: {homeShowGuide: 0}}

/**
 * Leaves the home tab and returns. It waits for the page to be gone first, so the second check
 * cannot match the old view, and then settles so that a late prompt has time to appear.
 */
async function visitAgain(app: Phone) {
  await app.open('Footer', {index: 1})
  await app.seesNo('撮合商城')
  await app.tap('首页')
  await app.sees('撮合商城')
  await app.settle()
}

test('the renewal reminder returns at each visit, until "不再提醒"', async ({app}) => {
  const remindMsg = '您的高级会员将于5天后到期，请及时续费'
  await app.start('buyer', {
    stored: {memberEndTime: {isRemind: true, isRepeatRemind: true, isSevenDays: true, remindMsg}},
  })
  await app.sees(remindMsg)
  await visitAgain(app)
  // The reminder was left open during the visit, and a second one must not be stacked upon it.
  await expect(app.text(remindMsg)).toHaveCount(1)
  await app.tap('再想想')
  await visitAgain(app)
  // Closing the reminder by itself sends nothing. The choice is sent when 不再提醒 was tapped before
  // closing.
  expect(callsOf(PremiumUser.editRepeatRemind)).toEqual([])

  await app.tap('不再提醒')
  await app.tap('再想想')
  await visitAgain(app)
  await app.seesNo(remindMsg)
  expect(callsOf(PremiumUser.editRepeatRemind)).toMatchObject([{body: {entId: ent.buyer, isRepeatRemind: false}}])
})

test('a new member agrees and is guided once, and hears of a document to update until it is', async ({app}) => {
  updateMarketAgreement()
  askForUpdate('newcomer', {updateExpireStr: '2027-01-31'})
  await app.start('newcomer', firstStart)
  await app.sees('会员入市协议更新')
  await app.seesNo('新手指引')
  // Going to read the agreement closes the prompt without accepting it, so the next visit has to
  // offer it again.
  await app.tap('请前往阅读')
  await app.seesNo('会员入市协议更新')
  await visitAgain(app)
  await app.tap('同意并继续')

  await app.sees('新手指引')
  await expect(app.button(/认证入市/)).toBeVisible()
  await expect(app.button(/银行签约/)).toHaveCount(0)
  // While the guide is open, the update notice has not even been asked for. Closing the guide sets
  // that off.
  expect(callsOf(Login.getUpdateNotify)).toEqual([])
  await app.tap('关闭')
  await expect(app.popup).toContainText('您提交在[渡鸥网]的 营业执照 即将到有效期，请于 (2027-01-31) 前完成更新')
  await app.tap('以后再说')

  await visitAgain(app)
  await app.seesNo('新手指引', '同意并继续')
  expect(await app.stored('homeShowGuide')).toBe(1)
  await app.tap('不再提醒')
  await app.tap('以后再说')
  await visitAgain(app)
  await expect(app.page.getByRole('dialog')).toHaveCount(0)
})

test('the update notice stays open when "不再提醒" could not be sent', async ({app, anotherPhone}) => {
  askForUpdate('buyer', {updateSource: 2, updateReason: '法人变更', applyCode: 'GX/1'})
  await app.start('buyer', firstStart)
  await expect(app.popup).toContainText('营业执照 由于法人变更，请于')
  await app.tap('不再提醒')
  // With 不再提醒 chosen, 立即更新 first has to send that choice. When this fails, the phone stays on
  // Footer and the notice remains open for another answer.
  failNext(Login.removeRepeatNotify)
  await app.tap('立即更新')
  await app.toast('系统繁忙')
  await app.isOn('Footer')
  expect(await app.stored('homeShowGuide')).toBe(0)

  await app.tap('以后再说')
  await app.seesNo('以后再说')
  await visitAgain(app)
  await app.seesNo('以后再说')

  askForUpdate('trader')
  const trader = await anotherPhone('trader')
  // Here the key is removed altogether instead of stored as 0, and the notice still comes at the
  // next visit.
  await trader.page.evaluate(() => localStorage.removeItem('homeShowGuide'))
  await visitAgain(trader)
  await trader.sees('以后再说')
  await trader.seesNo('立即更新')
})

test('no prompt follows a failed check, or covers a screen opened meanwhile', async ({app}) => {
  failNext(Home.checkMarketEntryAgreementUpdateNotify)
  await app.start('newcomer', firstStart)
  await app.toast('系统繁忙')
  await app.settle()
  await app.seesNo('新手指引')

  const release = hangNext(Home.checkMarketEntryAgreementUpdateNotify)
  await app.tap('资讯')
  await app.tap('首页')
  // The first call is the one that failed at the start, so a length of two means that the held
  // call is under way before the screen is changed.
  await expect.poll(() => callsOf(Home.checkMarketEntryAgreementUpdateNotify)).toHaveLength(2)
  await app.tap('撮合商城')
  await app.isOn('GoodsInStock')
  release()
  await app.settle()
  await app.seesNo('新手指引')
  // The guide was withheld, not lost: it appears once the home page is in front again.
  await app.tap('返回')
  await app.sees('新手指引')
})
