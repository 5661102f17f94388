// From nothing to a first trade, by taps alone.

import {admit} from '../../LocalPlatform/joining/marketEntries'
import {qualify} from '../../LocalPlatform/joining/qualifications'
import {addMember, justRegistered} from '../../LocalPlatform/members/seed'
import {showFace, signByHand} from '../support/confirmations'
import {onDevPage} from '../support/devPage'
import {
  buyLot,
  enterOnPaper,
  getPermission,
  getQualified,
  register,
  submitEntry,
  tryToBuy,
  username,
} from '../support/newcomer'
import type {Phone} from '../support/Phone'
import {test} from '../support/test'
import {fillGoods, goOn} from '../support/wizards'

// Applies to each test in the file. They walk through whole journeys with several approvals, for
// which four minutes are allowed.
test.describe.configure({timeout: 240_000})

/**
 * The bank's part is played on the dev page, for the same username the phone registered with.
 */
const signWithBank = (app: Phone) => onDevPage(app, '平安银行 signs a member', username, 'Sign')

/**
 * Tries to buy and expects the given reason. It then backs out through GoodsInStock to the 我的 tab,
 * from which the next step of the journey starts.
 */
async function isRefused(app: Phone, reason: string) {
  await tryToBuy(app)
  await app.sees(reason, '去办理')
  await app.tap('再想想')
  await app.tap('返回')
  await app.isOn('GoodsInStock')
  await app.tap('返回')
  await app.toTab('我的')
}

test('an enterprise registers, is certified, enters the market on paper and buys', async ({app, advance}) => {
  await register(app, '安庆江南再生资源有限公司')
  // The same attempt is refused twice for different reasons: first for the missing certification,
  // later, once the market is entered, for the missing permission.
  await isRefused(app, '请先完成会员认证')
  await getQualified(app, advance, '企业认证')
  await enterOnPaper(app, advance)
  await isRefused(app, '请先申请交易权限')
  await getPermission(app, 'buy')
  await buyLot(app)
})

test('a person does the same, and signs in the app', async ({app, advance}) => {
  await register(app, '江小南')
  await getQualified(app, advance, '个人认证')
  await app.tap('生成协议')
  await app.tap('签字')
  // The face check comes before the signature by hand, and the agreement is reported as generated
  // after both.
  await showFace(app)
  await signByHand(app)
  await app.toast('协议生成成功')
  await submitEntry(app)
  await signWithBank(app)
  await getPermission(app, 'buy')
  await buyLot(app)
})

test('publishing a listing takes the right to sell', async ({app}) => {
  // Skips the journey by creating the member directly. The two flags stand after the spread
  // because later properties win over those of justRegistered.
  addMember({
    entId: 1999,
    username,
    entName: '安庆江南再生资源有限公司',
    phone: '13912345678',
    about: '',
    ...justRegistered,
    bankSignRepeatFlag: 2,
    spabAcc: 1,
  })
  qualify(username)
  admit(username)
  await app.start(username, {stored: {mineShowGuide: 1}})
  await app.toTab('我的')
  // With the right to buy alone the form can be filled in, but 下一步 is refused. After the right to
  // sell is granted, the same form goes on to the next step.
  await getPermission(app, 'buy')
  await app.open('NewListed', {marketInstStatus: 2})
  await fillGoods(app)
  await app.tap('下一步')
  await app.toast('请先申请卖方权限')
  await app.tap('返回')
  await app.tap('仍要离开')

  await getPermission(app, 'sale')
  await app.open('NewListed', {marketInstStatus: 2})
  await fillGoods(app)
  await goOn(app, '挂牌量')
})
