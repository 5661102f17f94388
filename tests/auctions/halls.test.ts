import {Auction} from '@/Service/endpoints/Auction'
import {Member} from '@/Service/endpoints/Member'
import {contactsOf} from '../../LocalPlatform/addresses/addresses'
import {pauseAuction, resumeAuction, sayAsAuctioneer} from '../../LocalPlatform/auctions/auctioneer'
import {endAuctionIn, rivalBids} from '../../LocalPlatform/auctions/rivals'
import {watchersOf} from '../../LocalPlatform/auctions/watchers'
import {clock, second, timeText} from '../../LocalPlatform/core/clock'
import {callsOf} from '../../LocalPlatform/core/faults'
import {closingTime} from '../../LocalPlatform/lots/auctionCourse'
import {auctionById} from '../../LocalPlatform/lots/auctions'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {ent} from '../../LocalPlatform/members/seed'
import {lastSmsCode} from '../../LocalPlatform/members/sms'
import {openAuction} from '../signUp/steps'
import {passDynamicCode, showFace} from '../support/confirmations'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

const record = (app: Phone) => app.page.getByRole('list', {name: '出价记录'}).getByRole('listitem')

async function watchesLive(app: Phone) {
  await app.sees('出价记录(1)', '2人报名')
  rivalBids(auc.asset, 90_000)
  await expect(record(app).first()).toHaveText(/^BD\*{4}\d{4}¥90,000.00\d\d:\d\d:\d\d3000$/)
  await app.sees('4.65%')

  await app.tap('拍卖师发言')
  await app.sees('拍卖师证号：2100368', '各位竞买人好，本场拍卖现在开始。')
  sayAsAuctioneer(auc.asset, '九万元第一次')
  pauseAuction(auc.asset, 90 * second)
  await app.sees('九万元第一次', /^拍卖将在(90|[78]\d)s暂停$/)
  await app.tap('关闭')
}

test('the seller watches bids, a pause and the result, and leaves no connection behind', async ({app, advance}) => {
  auctionById(auc.asset).posting.gmtCreate = timeText(clock.now() + second)
  await app.start('seller')
  await app.open('OfferByAuctionList')
  await app.text('更多', app.page.getByRole('listitem').first()).click()
  await app.tap('拍卖大厅')
  await passDynamicCode(app, 'seller')
  await watchesLive(app)
  const loads = callsOf(Auction.getAssetAuction).length
  pauseAuction(auc.asset)
  await app.sees('已暂停', '历时时长')
  await app.settle()
  expect(callsOf(Auction.getAssetAuction)).toHaveLength(loads + 1)

  resumeAuction(auc.asset)
  endAuctionIn(auc.asset, 30 * second)
  await app.sees('距离结束')
  await advance(30 * second + closingTime)
  await expect(app.page.getByRole('group', {name: '成交价'})).toHaveText('成交价¥90,000.00')
  await app.sees('出价记录(2)', '4.65%', /^\d+人围观$/)
  await app.tap('返回')
  await expect.poll(() => watchersOf(auc.asset)).toEqual([])
})

test('the owner enters without a login, by ID number, SMS code, face and dynamic code', async ({app}) => {
  const {idNo, phone} = contactsOf(ent.seller)[0]!
  await openAuction(app, undefined, auc.asset)
  await app.tap('进入大厅')
  await app.type('请输入身份证号', idNo)
  await app.type('请输入手机号', phone)
  await app.tap('获取验证码')
  await app.toast('验证码已发送，请注意查收')
  await app.type('请输入短信验证码', lastSmsCode(phone))
  await app.tap('下一步')
  await showFace(app)
  await passDynamicCode(app)
  expect(callsOf(Member.checkRandomCode)[0]?.body).toMatchObject({username: ''})
  await watchesLive(app)
  await app.tap('返回')
  await app.isOn('AuctionCenterDetails')
  await app.tap('返回')
  await expect.poll(() => watchersOf(auc.asset)).toEqual([])
})

test('a hall opens neither for another member nor without the owner’s token', async ({app}) => {
  await app.start('buyer')
  await app.open('AuctionCenterDetailsForSeller', {id: auc.asset})
  await app.toast('没有操作权限')
  await app.open('AuctionCenterDetailsForBuyer', {id: auc.asset})
  await app.toast('身份验证已失效，请重新验证')
})
