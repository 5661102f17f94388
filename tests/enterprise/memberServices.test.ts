/*
 * Takes a buyer through the services around the account: fee statements, product subscriptions,
 * SMS settings and confirmers. The steps run on screen, while the checks also read the recorded
 * calls and the platform's stored records. Several tests make a single call fail and then repeat
 * the same tap, to show that the user's choices survive the failure. Such a fault has to be armed
 * just before the call it is meant for.
 */
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {Other} from '@/Service/endpoints/Other'
import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {SmsManagement} from '@/Service/endpoints/SmsManagement'
import {StatementStatus} from '@/Service/records/memberServices'
import {refuseNextFace} from '../../LocalPlatform/confirmations/faces'
import {offers} from '../../LocalPlatform/core/dev'
import {callsOf, dropNext, failNext} from '../../LocalPlatform/core/faults'
import {mailedDocuments} from '../../LocalPlatform/joining/mail'
import {operatorsOf} from '../../LocalPlatform/joining/qualifications'
import {confirmersOf} from '../../LocalPlatform/memberServices/confirmers'
import {statement} from '../../LocalPlatform/memberServices/seed'
import {statements} from '../../LocalPlatform/memberServices/statements'
import {ent} from '../../LocalPlatform/members/seed'
import {showFace} from '../support/confirmations'
import {rowsOf, search, swipe} from '../support/lists'
import {payByPassword} from '../support/paying'
import {dateIn} from '../support/plans'
import {expect, test} from '../support/test'

test('a statement is confirmed by face, settled by the staff, paid, and done', async ({app, advance}) => {
  // Triples the time limit, as this test goes through the whole life of a statement.
  test.slow()
  // This is the platform's own record and not a copy, so its status can be read again after each
  // step.
  const stored = statements.find(({accountId}) => accountId === statement.toConfirm)!
  const card = () => rowsOf(app).filter({hasText: stored.accountNo})
  // Goes as far as choosing the operator whose face is to be checked. It runs twice, as the first
  // check is lost.
  async function confirm() {
    await app.tap('确认')
    await app.tap(operatorsOf(ent.buyer)[0]!.userBaseName)
  }
  await app.start('buyer')
  await app.toTab('我的')
  await app.tap('服务费对账结算')
  await search(app, '请输入项目名称', '丰南')
  await expect(rowsOf(app)).toHaveCount(2)
  await app.button('处理', card()).click()
  await app.sees('当前进度：待确认对账')

  dropNext(Other.faceCheck)
  await confirm()
  await showFace(app)
  await app.toast(/网络连接失败/)
  await app.isOn('ServiceFeeSettlementPreview')
  // A face check that was cut off must leave the statement unconfirmed.
  expect(stored.accountRestStatus).toBe(StatementStatus.toConfirm)
  refuseNextFace()
  await confirm()
  // This question comes up only on the second attempt, because the outcome of the first is unknown
  // to the app.
  await app.tap('仍要提交')
  await showFace(app)
  await app.toast('人脸比对不通过，请重试')
  // After a refused face the check goes on by itself: the clock moves a second and the face is
  // shown again, without another tap on the confirm button.
  await advance(1000)
  await showFace(app)
  await app.toast('人脸识别成功')
  await expect(card()).toContainText('待平台发起结算')
  // Still two rows, so the search by project has outlived the confirmation.
  await expect(rowsOf(app)).toHaveCount(2)

  // Settling is the staff's part, for which the buyer has no button. The test finds the developer
  // action by its exact wording and presses it on the stored record.
  offers.find(({says}) => says === 'Settle a confirmed statement')!.buttons.Settle!(stored, {})
  await app.button('查看', card()).click()
  await app.sees('当前进度：支付', '结算信息')
  await app.tap('支付')
  await payByPassword(app, advance)
  await app.tap('返回列表')
  await expect(card()).toContainText('已完成')
})

test("the statements' filter sends bare days, and ends with the list", async ({app}) => {
  // Gives undefined until the list has been asked for, so it is polled and not read once.
  const lastFilter = () => callsOf(MemberInfo.getRestAccountPage).at(-1)?.body
  await app.start('buyer')
  await app.open('ServiceFeeSettlement')
  await app.tap('筛选')
  await app.type('项目名称', '丰南')
  await app.tap('开始日期')
  await app.radio(dateIn(0)).click()
  // The first confirmation closes the calendar, the second applies the filter.
  await app.tap('确定')
  await app.sees(dateIn(0))
  await app.tap('确定')
  // The comparison is exact: the day goes out without a time of day, and the end that was not
  // chosen is sent empty.
  await expect.poll(lastFilter).toEqual({projectName: '丰南', startDate: dateIn(0), endDate: ''})
  await app.tap('返回')
  await app.open('ServiceFeeSettlement')
  // Opening the list anew must start from a clean filter, not from the one used before.
  await expect.poll(lastFilter).toEqual({projectName: '', startDate: '', endDate: ''})
})

test('a paid statement tells how it went, and its documents are mailed under their titles', async ({app}) => {
  await app.start('buyer')
  await app.open('ServiceFeeSettlementDetails', {id: statement.done})
  await app.tap('查看结算进度')
  await app.sees('确认对账（自动确认）', '支付（线下支付）')
  await app.tap('关闭')
  await app.seesNo('支付')
  await app.tap('预览')
  await app.isOn('ServiceFeeSettlementPreview')
  await app.button('下载').click()
  await app.sees('下载客户服务费客户结算单')
  // A paid statement can be downloaded from the preview, but no longer confirmed.
  await app.seesNo('确认', '查看结算进度')
  await app.type('邮箱地址', 'fees@example.com')
  await app.tap('发送至邮箱')
  await app.toast('发送成功')
  // The document is mailed under its title without the word for downloading that the sheet puts in
  // front of it.
  expect(mailedDocuments).toMatchObject([
    {fileName: '客户服务费客户结算单', fileUrl: expect.stringContaining('结算单')},
  ])
})

test('the auctions of a subscribed product show in the list; regions are added and deleted', async ({app}) => {
  await app.start('buyer')
  await app.open('Subscription')
  await app.tap('编辑订阅')
  await app.tap('天津市 ×')
  await app.sees('已订阅0个关键词', '已订阅0个地区')
  await app.tap('返回')
  // With neither a keyword nor a region left, the list is empty rather than showing every auction.
  await app.sees('暂无数据')

  await app.tap('编辑订阅')
  // The same product is added twice. The second round must say that it is subscribed already, and
  // the count further down stays at 1.
  for (const toast of ['订阅成功', '已订阅']) {
    await app.button('添加订阅 +').first().click()
    await app.type('品名', '重废')
    await app.sees('重型废钢-优质重废 +')
    await app.tap('清空')
    await app.tap('重型废钢-重废 +')
    await app.toast(toast)
  }
  await app.tap('返回')
  await app.sees('已订阅1个关键词', '重废 ×')
  await app.tap('返回')
  // Waits for a row first: the next check, that no row lacks the product, would also pass on a
  // list that is still empty.
  await expect(rowsOf(app).first()).toBeVisible()
  await expect(rowsOf(app).filter({hasNotText: '重废'})).toHaveCount(0)
  await app.tab('已结束').click()
  await expect.poll(() => callsOf(PremiumUser.subList).at(-1)?.body.status).toBe('7,8,9')

  await app.tap('编辑订阅')
  await app.tap('添加订阅 +')
  await app.tap('安徽省')
  await app.tap('安庆市')
  // The first attempt fails, but the chosen city is kept, so the same button sends it again.
  failNext(PremiumUser.subThis)
  await app.tap('确定')
  await app.toast('系统繁忙')
  await app.tap('确定')
  await app.sees('已订阅1个地区', '安庆市 ×')
  // A region goes through the same endpoint as a product; the type tells them apart, and the
  // product is left empty.
  expect(callsOf(PremiumUser.subThis).at(-1)?.body).toMatchObject({relType: '2', stockAddrId: '340800', goodsId: ''})
})

test('SMS settings of both sides are saved together and read back; "取消" drops them', async ({app}) => {
  await app.start('buyer')
  failNext(SmsManagement.findMessageSms)
  await app.open('SmsManagement')
  await app.sees('加载失败')
  // Settings that failed to load cannot be edited, so they cannot be overwritten by mistake.
  await app.seesNo('修改')
  await app.tap('重新加载')
  await expect(app.checkbox('竞价成交')).toBeDisabled()
  await app.tap('修改')
  await app.checkbox('竞价通知').click()
  await app.tap('取消')
  // The change to the group was dropped with the cancel, so its member is still ticked.
  await expect(app.checkbox('竞价成交')).toBeChecked()

  await app.tap('修改')
  await app.checkbox('竞价成交').click()
  await app.tab('卖方短信通知').click()
  await app.tap('收起订单通知')
  await app.seesNo('收到新订单')
  // The group is collapsed when its box is clicked; the last check shows that the hidden entries
  // were switched off with it.
  await app.checkbox('订单通知').click()
  failNext(SmsManagement.smsEdit)
  await app.tap('确定')
  await app.toast('系统繁忙')
  // One confirmation saves the buyer's and the seller's tab together, after a failure that left
  // both edits in place.
  await app.tap('确定')
  await app.toast('修改成功')
  await app.tap('关闭')

  await app.open('SmsManagement')
  await expect(app.checkbox('竞价即将开始')).toBeChecked()
  // One entry switched off is enough to clear the box of its group, though the other entry above
  // is still on.
  for (const off of ['竞价通知', '竞价成交']) await expect(app.checkbox(off)).not.toBeChecked()
  await app.tab('卖方短信通知').click()
  await expect(app.checkbox('收到新订单')).not.toBeChecked()
})

test('a confirmer is added, given projects and deleted', async ({app}) => {
  await app.start('buyer')
  await app.open('Confirmer')
  await app.tap('新增')
  // Someone who is a confirmer already cannot be chosen again. Confirming without a new choice
  // sends nothing, which the single call counted below proves.
  await expect(app.checkbox('王建国')).toBeDisabled()
  await app.tap('确定')
  await app.tap('新增')
  await app.checkbox('刘晓梅').click()
  await app.tap('确定')
  await app.toast('新增成功')
  expect(callsOf(MemberInfo.saveTradeConfirmPerson)).toHaveLength(1)

  await swipe(app, '刘晓梅', '配置')
  await expect(app.checkbox('默认项目')).toBeDisabled()
  for (const project of ['丰南炼钢厂', '曹妃甸码头']) await app.checkbox(project).click()
  await app.tap('确定')
  await app.toast('配置成功')
  await swipe(app, '刘晓梅', '配置')
  await expect(app.checkbox('曹妃甸码头')).toBeChecked()
  await app.tap('关闭')

  await swipe(app, '王建国', '删除')
  await app.toast('删除成功')
  await app.seesNo('王建国')
  // One entry per remaining confirmer: the list holds one person with the two projects ticked
  // above, and the default project is not counted.
  expect(confirmersOf(ent.buyer).map(({projectIds}) => projectIds.length)).toEqual([2])
})
