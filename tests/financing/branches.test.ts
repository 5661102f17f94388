/*
 * Takes the side paths of the financing wizards: missing bank account, rejected application,
 * refused confirmation, repayment in steps, and project payment. Each test opens the app as a
 * seeded member whose state already fits the case, and a fault is armed just before the tap whose
 * request it should meet. The screen is then checked, and where money or status is at stake also
 * the platform's store or its record of calls. That second look shows whether a request was sent
 * or took effect, which a toast alone cannot.
 */
import {CZBank} from '@/Service/endpoints/CZBank'
import {Other} from '@/Service/endpoints/Other'
import {ApplyStatus} from '@/Service/records/financing'
import {refuseNextFace} from '../../LocalPlatform/confirmations/faces'
import {callsOf, dropNext, emptyNext, failNext, loseNext} from '../../LocalPlatform/core/faults'
import {applyFor} from '../../LocalPlatform/financing/seed'
import {applicationOf, owedFor} from '../../LocalPlatform/financing/store'
import {showFace} from '../support/confirmations'
import {enterCode, openHub, projectCard} from '../support/financing'
import {expect, test} from '../support/test'
import {goOn} from '../support/wizards'

test('without the bank account, the entries lead to opening one', async ({app}) => {
  await openHub(app, 'entered')
  await app.seesNo('账户信息')
  await app.tap('申请采货鸥券')
  await app.tap('立即开户')
  await app.isOn('BankAccount')
})

test('a rejected application gives its reason and is edited anew; a save without a code stays', async ({app}) => {
  await openHub(app, 'huaxin')
  await app.tap('平台驳回')
  await app.sees('驳回原因', '决议书缺少股东签字，请重新上传')
  await app.tap('我知道了')
  await app.tap('查看详情')
  await app.sees('私营有限责任公司', '******', '杨丽华', '企业章程.pdf')
  await app.seesNo('获取验证码', '提交申请')
  await app.tap('返回')

  await app.tap('重新申请')
  // Armed before the tap so that it meets this save. Without a code in the answer the wizard must
  // stay on its first page, from where goOn then gets through.
  emptyNext(CZBank.saveApplyInfo)
  await app.tap('下一步')
  await app.toast('保存失败')
  await app.sees('申请说明')
  await goOn(app, '企业名称')
  await goOn(app, '配偶姓名')
  await app.tap('删除决议书')
  await app.tap('提交申请')
  await app.toast('请上传决议说')
})

test('a confirmation needs the right code and a face that has matched', async ({app}) => {
  await openHub(app, 'confirmingPerson')
  await app.tap('去确认')
  await app.sees('13900000283', '法定代表人（业主）', '采购鸥券')
  await app.tap('提交申请')
  await app.toast('验证码错误或已失效')

  await enterCode(app, '13900000283')
  // After a refused match the face can be shown again at once, with no new code and no second
  // submit.
  refuseNextFace()
  await app.tap('提交申请')
  await showFace(app)
  await app.toast('人脸比对不通过，请重试')
  dropNext(Other.faceIdCardCheck)
  await showFace(app)
  await app.isOn('ApplyFinancingList')
  // The dropped check must leave the application unconfirmed, so the whole confirmation can be
  // repeated below.
  expect(applicationOf('confirmingPerson').applyStatus).toBe(ApplyStatus.toConfirm)

  await app.tap('去确认')
  await enterCode(app, '13900000283')
  await app.tap('提交申请')
  await showFace(app)
  await app.sees('银行审批中')
})

test('a repayment in steps: a wrong password repays nothing, and a lost answer is not sent again unasked', async ({
  app,
}) => {
  const project = applicationOf('borrower').projects.find(({step}) => step)!
  await openHub(app, 'borrower')
  const card = projectCard(app, project.projectName!)
  await app.button('项目还款', card).click()
  await app.sees('30450', '138****0281')
  await app.type('支付密码', '000000')
  // One step more raises the principal from 30000 to 60000 and the interest from 450 to 900, hence
  // 60900. The password typed for the smaller sum is cleared.
  await app.tap('+')
  await app.sees('60000.00', '60900')
  await expect(app.field('支付密码')).toHaveValue('')

  await app.type('验证码', '12345')
  await app.tap('提交')
  await app.toast('验证码应为六位数')
  await enterCode(app, '13800000281', '验证码')
  await app.tap('提交')
  await app.toast('支付密码错误')
  expect(owedFor(project)).toBe(90_000)

  await app.type('支付密码', '135790')
  // The repayment is booked although its answer is lost: 90000 less 60000 leaves the 30000 that
  // the card shows.
  loseNext(CZBank.userSubmitAmount)
  await app.tap('提交')
  await app.seesNo('支付密码')
  await expect(card).toContainText('30000')

  await app.button('项目还款', card).click()
  await app.type('支付密码', '135790')
  await enterCode(app, '13800000281', '验证码')
  await app.tap('提交')
  await app.tap('先去核实')
  await app.seesNo('支付密码')
  // Two calls: the one with the wrong password and the one whose answer was lost. The third submit
  // ended in the question, so it sent nothing.
  expect([callsOf(CZBank.userSubmitAmount).length, owedFor(project)]).toEqual([2, 30_000])
})

test('a principal whose quote has failed is quoted before it is repaid', async ({app}) => {
  await openHub(app, 'borrower')
  await app.button('项目还款', projectCard(app, '铁路旧钢轨资产包')).click()
  await app.sees('30450')
  await app.type('支付密码', '135790')
  await enterCode(app, '13800000281', '验证码')
  // With the quote failed, the principal already reads 60000 while the sum due is still the old
  // 30450. Submitting now must fetch 60900 and send no repayment.
  failNext(CZBank.getUserPayDetailInfo)
  await app.tap('+')
  await app.toast('系统繁忙')
  await app.sees('60000.00', '30450')
  await app.tap('提交')
  await app.sees('60900')
  expect(callsOf(CZBank.userSubmitAmount)).toEqual([])
})

test('with `source`, a return from another screen starts the wizard anew', async ({app}) => {
  await app.start('person')
  await app.open('ApplyFinancingPerson', {applyCode: applyFor('person', ApplyStatus.draft).applyCode, source: true})
  await app.sees('申请说明')
  await goOn(app, '民族')
  await goOn(app, '紧急联系人姓名')
  await app.tap('《个人征信授权》')
  await app.sees('文件预览')
  await app.tap('返回')
  // Back from the preview the wizard stands on its first page again, filled from the saved draft,
  // although the third page had been reached.
  await expect(app.field('申请说明')).toHaveValue(/^用于旺季/)
})

test('a payment is read-only from "查看详情", and warns of too much 鸥券 when the field is left', async ({app}) => {
  await openHub(app, 'borrower')
  const card = projectCard(app, '港区报废集装箱')
  await app.button('查看详情', card).click()
  await expect(app.field('鸥券支付(元)')).not.toBeEditable()
  await app.seesNo('获取验证码', '提交申请')
  await app.tap('返回')

  await app.button('申请项目支付', card).click()
  await app.type('鸥券支付(元)', '80000.01')
  // The limit is checked on leaving the field, not on each key, so without the blur no warning is
  // due.
  await app.field('鸥券支付(元)').blur()
  await app.toast('鸥券支付不可大于项目评估金额的 50%，且不大于(授信额度-A3 的可用余额)')
  await app.sees('160000.01')
})
