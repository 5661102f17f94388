/*
 * Follows a decided auction from both sides, the winner's and the loser's. The winner goes from
 * the sign-up list to the letter, asks for its seal and reads the outcome of the review, while the
 * loser sees the result without a letter.
 */
import {Auction} from '@/Service/endpoints/Auction'
import {callsOf} from '../../LocalPlatform/core/faults'
import {reviewSeal} from '../../LocalPlatform/files/letters'
import {auctionById, signOf} from '../../LocalPlatform/lots/auctions'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {ent} from '../../LocalPlatform/members/seed'
import {test} from '../support/test'

test('a won sign-up leads to its letter, whose seal is asked for and reviewed', async ({app}) => {
  await app.start('buyer')
  await app.open('MyBid', {assetAucStatus: 1})
  await app.sees('资产秒杀')
  await app.tap('已中标')
  await app.tap(`秒杀单号:${auctionById(auc.dealt).aucCode}`)
  await app.sees('货款合计', '秒杀成功确认书', '结果公告')
  await app.seesNo('平台审核')

  await app.tap('申请盖章')
  await app.sees('网络秒杀成功确认书')
  await app.tap('申请盖章')
  await app.sees('平台审核', '查看')

  // Plays the platform's part, using the code from the recorded request and giving a reason, which
  // makes it a rejection.
  reviewSeal(callsOf(Auction.applyAucConfirm)[0]!.body.signCode, '企业名称与证照不符')
  await app.tap('结果公告')
  await app.isOn('WordWebView')
  // The detail picks up the rejection on return from the notice, without being opened anew.
  await app.tap('返回')
  await app.sees('驳回原因：企业名称与证照不符')
})

test('the loser has no letter, and cannot read the winner’s sign-up', async ({app}) => {
  await app.start('rival')
  await app.open('BidDetail', {id: signOf(auc.dealt, ent.rival)!.signId, textStatusTwo: '未中标'})
  await app.sees('未中标', '合同约定')
  await app.seesNo('秒杀成功确认书')

  // The rival opens the buyer's sign-up by its id and is told that no such record exists.
  await app.open('BidDetail', {id: signOf(auc.dealt, ent.buyer)!.signId})
  await app.toast('报名记录不存在')
  await app.seesNo('合同约定')
})
