import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {Other} from '@/Service/endpoints/Other'
import {refuseNextFace} from '../../LocalPlatform/confirmations/faces'
import {callsOf, dropNext, failNext} from '../../LocalPlatform/core/faults'
import {answerCodesAsTexts} from '../../LocalPlatform/core/wire'
import {admit} from '../../LocalPlatform/joining/marketEntries'
import {checkMayTrade} from '../../LocalPlatform/lots/gates'
import {memberNamed} from '../../LocalPlatform/members/members'
import {reviewRole} from '../../LocalPlatform/permissions/roles'
import {showFace} from '../support/confirmations'
import {tick} from '../support/joining'
import {chooseFirstOperator, fillVariety} from '../support/permissions'
import {expect, test} from '../support/test'

test('the right to buy: a lost face check moves nothing on, and a rejection is applied for again', async ({app}) => {
  admit('qualified')
  const member = memberNamed('qualified')
  await app.start('qualified')
  await app.open('ApplyJurisdictionIndex')
  for (const step of ['下一步(1/2)', '不再提醒', '知道了(2/2)']) await app.tap(step)
  await expect.poll(() => member.authorityRepeatFlag).toBe(2)

  dropNext(Other.faceCheck)
  await app.tap('申请')
  await chooseFirstOperator(app)
  await showFace(app)
  await app.toast(/网络连接失败/)
  await app.tap('买方权限')
  await app.settle()
  await app.seesNo('待审核', '人脸识别成功', '开始识别')

  refuseNextFace()
  await app.tap('申请')
  await chooseFirstOperator(app)
  await app.tap('仍要申请')
  await showFace(app)
  await app.toast('人脸比对不通过，请重试')
  await showFace(app)
  await app.sees('待审核')
  expect(callsOf(MemberInfo.applyRoleFaceCheck).map(({body}) => body.entApplyRoleId)).toEqual(['', expect.any(Number)])

  reviewRole('qualified', 'buy', '操作人有误')
  await app.tap('买方权限')
  await app.sees('申请驳回，请重新发起申请', '驳回原因：操作人有误')
  expect(() => checkMayTrade(member)).toThrow('请先申请交易权限')
  await app.tap('申请')
  await chooseFirstOperator(app)
  await showFace(app)
  await app.sees('待审核')
  reviewRole('qualified', 'buy')
  expect(() => checkMayTrade(member, 'buy')).not.toThrow()
  expect(() => checkMayTrade(member, 'sale')).toThrow('请先申请卖方权限')

  failNext(MemberInfo.listApplyRole)
  await app.tap('卖方权限')
  await app.sees('加载失败')
  await app.seesNo('采购商')
})

test('the right to sell is saved, submitted, rejected and corrected', async ({app}) => {
  admit('qualified')
  answerCodesAsTexts()
  memberNamed('qualified').authorityRepeatFlag = 2
  await app.start('qualified')
  await app.open('ApplyJurisdictionIndex')
  await app.tap('卖方权限')
  await app.tap('申请')
  await app.sees('申请单位名称', '13800000152')
  await tick(app, '是')
  await app.type('保证金比例', '8')
  await app.tap('保存')
  await app.toast('保存成功')
  await expect(app.field('保证金额度')).toHaveValue('50000')
  expect(callsOf(MemberInfo.saveRole)[0]?.body).not.toHaveProperty('entApplyRoleId')

  await app.tap('返回')
  await app.settle()
  await app.tap('申请')
  await expect(app.field('保证金比例')).toHaveValue('8')
  await app.tap('添加')
  await fillVariety(app, ['有色金属', '废铜'], '0.8')
  await app.tap('删除')
  await app.tap('提交')
  await app.toast('请先完成删除交易品种操作')
  await app.button('删除').first().click()
  await app.tap('删除')
  await app.sees('仅剩一条交易品种，不能删除')
  await app.tap('我知道了')
  for (const step of [/服务费结算周期$/, '按现场周期', /操作人$/]) await app.tap(step)
  await chooseFirstOperator(app)
  await app.button('提交').dblclick()
  await showFace(app)
  await app.sees('待审核', '8%', '50,000.00元', '现场周期', '废铜', '0.8%')
  expect(callsOf(MemberInfo.applyRoleFaceCheck)).toHaveLength(1)

  reviewRole('qualified', 'sale', '请改为免保证金')
  await app.tap('卖方权限')
  await app.sees('申请驳回', '驳回原因：请改为免保证金')
  await app.tap('修改')
  await tick(app, '否')
  await app.type('条件', '国有企业免缴')
  await app.tap('提交')
  await showFace(app)
  await app.tap('查看条件')
  await app.sees('保证金条件', '国有企业免缴')
  expect(callsOf(MemberInfo.applyRoleFaceCheck)[1]?.body).toMatchObject({
    entApplyRoleSale: {depositStatus: 2, depositStatusStr: '否', depositRate: '8'},
    entApplyCat: [{catName: '废铜', delShow: false}],
  })
})

test('varieties are added, looked at, corrected, and their approval dismissed', async ({app}) => {
  await app.start('seller')
  await app.open('ApplyJurisdictionIndex')
  await app.tap('卖方权限')
  await app.tap('添加品种')
  await fillVariety(app, ['有色金属', '废铝'], '1')
  await app.tap(/操作人$/)
  await chooseFirstOperator(app)
  await app.tap('提交')
  await showFace(app)
  await app.sees('您的品种申请待审核')

  failNext(MemberInfo.getApplyRoleDetail)
  await app.tap('查看')
  await app.sees('加载失败')
  await app.seesNo('提交')
  await app.tap('重新加载')
  await expect(app.field('服务费')).not.toBeEditable()
  await app.seesNo('提交', '添加')

  reviewRole('seller', 'varieties', '服务费过低')
  await app.tap('返回')
  await app.tap('修改')
  await app.sees('审核意见', '驳回原因：服务费过低')
  await app.type('服务费', '1.5')
  await app.tap('提交')
  await showFace(app)
  await app.sees('您的品种申请待审核')

  reviewRole('seller', 'varieties')
  await app.tap('卖方权限')
  await app.sees('您的品种申请已通过', /以下品种添加时间：\d{4}-\d\d-\d\d·/, '1.5%')
  await app.tap('关闭')
  await app.seesNo('您的品种申请已通过', /以下品种添加时间/)
  await expect(app.text('废铝')).toHaveCount(1)
})
