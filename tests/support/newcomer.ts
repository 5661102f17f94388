// A newcomer's road from the registration to a first trade, by taps alone. The staff decide through the page `/dev`.
import type {Side} from '@/Service/records/common'
import {printingTime} from '../../LocalPlatform/joining/marketEntries'
import {memberNamed} from '../../LocalPlatform/members/members'
import {orders} from '../../LocalPlatform/trade/store'
import {onDevPage} from './devPage'
import {addPhoto} from './files'
import {commitQualification, fillQualification, fillSettlement, readRisks, tick} from './joining'
import {rowsOf} from './lists'
import {logIn, receiveCode} from './login'
import type {Phone} from './Phone'
import {applyToBuy, applyToSell} from './permissions'
import {type Advance, expect} from './test'

/**
 * Registers and signs in, and later finds the newcomer's records under `/dev` and among the
 * platform's members.
 */
export const username = 'anqing01'
export const payPassword = '246810'

/** Up to the last button. */
export async function fillRegistration(app: Phone, name: string) {
  const phone = '13912345678'
  await app.start(undefined, {stored: {mineShowGuide: 1}})
  for (const step of ['我的', '登录/注册', '新用户注册']) await app.tap(step)
  await app.type('登录账户名, 6-12位字母或数字', username)
  // Must equal the default password of `logIn`, because `register` signs in without naming one.
  for (const field of ['设置6-12位字母、数字组合的密码', '再输一次']) await app.type(field, 'Duou2026')
  await app.tap('下一步')
  await app.type('例如: ***有限公司', name)
  for (const field of ['设置6位数字支付密码', '再输一次']) await app.type(field, payPassword)
  await app.tap('下一步')
  await app.type('请输入手机号', phone)
  // The argument runs first: the code is requested and awaited before anything is typed here, so
  // the phone number must already be filled in.
  await app.type('请输入短信验证码', await receiveCode(app, phone))
}

/** Ends in the personal centre, signed in. */
export async function register(app: Phone, name: string) {
  await fillRegistration(app, name)
  for (const step of ['完成注册', '点此登录']) await app.tap(step)
  await logIn(app, username)
  await app.isOn('Footer')
  await app.toTab('我的')
}

/** Approves under `/dev` what the newcomer has waiting. */
export const staffApprove = (app: Phone) => onDevPage(app, '', username, 'Approve')

/** From the hub, and back to it with the staff's answer. */
async function awaitApproval(app: Phone) {
  // The approval needs a waiting application, so callers submit first. Leaving the hub and opening
  // it again then brings up the answer.
  await staffApprove(app)
  await app.tap('返回')
  await app.tap('会员认证')
}

export async function getQualified(app: Phone, advance: Advance, subject: '企业认证' | '个人认证') {
  for (const step of ['会员认证', '下一步(1/2)', '知道了(2/2)', '提交资质']) await app.tap(step)
  await tick(app, subject)
  // An individual photographs only the two sides of the identity card; a company adds its business
  // licence.
  await fillQualification(app, subject === '个人认证' ? '个人' : '法人')
  await commitQualification(app)
  await awaitApproval(app)
  await app.tap('去申请')
  await readRisks(app, advance)
}

export async function submitEntry(app: Phone) {
  await app.tap('提交审核')
  await app.sees('入市申请已提交，等待平台审核')
  await app.button('返回', app.popup).click()
  await app.sees('您提交的申请待审核')
  await awaitApproval(app)
  await app.sees('会员认证通过，请前往银行签约')
  // Closes the approval notice first, then leaves the hub for the personal centre, where
  // `getPermission` starts.
  await app.tap('关闭')
  await app.tap('返回')
}

/** From the form of the market entry. The upload outlasts a look at the agreement. */
export async function enterOnPaper(app: Phone, advance: Advance) {
  await fillSettlement(app)
  await app.tap('生成协议')
  await app.tap('签署')
  await addPhoto(app, '添加图片')
  // The photo has to be on the form before the clock moves, so that the same check after the
  // preview shows it was kept.
  await expect(app.button('删除图片1')).toBeVisible()
  await advance(printingTime)
  await app.tap('查看')
  await app.sees('预览协议')
  await app.tap('返回')
  await expect(app.button('删除图片1')).toBeVisible()
  await submitEntry(app)
}

const roles = {buy: {tab: '买方权限', apply: applyToBuy}, sale: {tab: '卖方权限', apply: applyToSell}}

/** From the personal centre, and back to it. */
export async function getPermission(app: Phone, side: Side) {
  const {tab, apply} = roles[side]
  // The flag is read anew at each call. While it is 1 the guide's two buttons are tapped as well;
  // otherwise the list is empty and 会员权限 is the only tap.
  const guide = memberNamed(username).authorityRepeatFlag === 1 ? ['不再提醒', '跳过'] : []
  for (const step of ['会员权限', ...guide]) await app.tap(step)
  await apply(app)
  await staffApprove(app)
  await app.tap(tab)
  await app.sees('申请成功')
  await app.tap('返回')
}

/**
 * Stops right after 立即购买 and expects nothing, so a caller can check a refusal or go on to order,
 * as `buyLot` does.
 */
export async function tryToBuy(app: Phone) {
  await app.toTab('首页')
  await app.tap('撮合商城')
  await rowsOf(app).getByText('钢刨花', {exact: true}).first().click()
  await app.tap('立即购买')
}

export async function buyLot(app: Phone) {
  await tryToBuy(app)
  await app.type('采购量', '20')
  await app.tap('确定')
  await app.sees('您暂时看不到价格，是否继续？')
  await app.tap('继续')
  await app.tap('提交订单')
  // Polls, since the order may be stored only after the tap returns. It looks at the newest order
  // alone, and the typed '20' must have arrived as the number 20.
  await expect.poll(() => orders.at(-1)).toMatchObject({buyer: memberNamed(username).entId, count: 20})
}
