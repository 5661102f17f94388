/*
 * Follows a line of credit from application to partial repayment, once for an enterprise and once
 * for a person. The app plays the member, while calls into the local platform play the staff and
 * the bank, so each outside decision is followed by a new visit to the hub. Both tests share
 * confirmApplication and payAndRepay, which must run in that order because a project can be paid
 * only from approved credit. What differs between the two hubs is passed in as a callback.
 */
import {CZBank} from '@/Service/endpoints/CZBank'
import {Bank} from '@/Service/records/funds'
import {clock, day, dayText} from '../../LocalPlatform/core/clock'
import {callsOf} from '../../LocalPlatform/core/faults'
import {approveCredit, reviewApplication} from '../../LocalPlatform/financing/bank'
import {reviewProjectPayment} from '../../LocalPlatform/financing/projects'
import {applicationOf} from '../../LocalPlatform/financing/store'
import {memberNamed} from '../../LocalPlatform/members/members'
import {balanceOf} from '../../LocalPlatform/money/accounts'
import {addPhoto} from '../support/files'
import {enterCode, openHub, revisitHub, submitWithFace, typeAll} from '../support/financing'
import {signOnOutsidePage} from '../support/joining'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'
import {goOn, pickIn, pickRow} from '../support/wizards'

const region = ['河北省', '唐山市', '丰南区']

/**
 * For a button that must be stopped by a check: the toast names the first thing that is missing,
 * and the caller fills it in before trying again.
 */
async function refused(app: Phone, button: string, toast: string) {
  await app.tap(button)
  await app.toast(toast)
}

async function readAgreement(app: Phone, link: string) {
  await app.tap(link)
  await app.sees('文件预览')
  await app.isFree()
  await app.tap('返回')
  await app.sees('申请鸥券')
}

/**
 * Platform review, the member's confirmation and the bank's approval follow one another, each
 * needing the status left by the one before. The code goes to czcbPhone, so the caller must have
 * set it before the hub is opened.
 */
async function confirmApplication(app: Phone, username: string) {
  await app.sees('平台审核中')
  reviewApplication(applicationOf(username))
  await revisitHub(app)
  await app.tap('去确认')
  await enterCode(app, memberNamed(username).czcbPhone!)
  await submitWithFace(app)
  await app.sees('银行审批中')
  approveCredit(applicationOf(username), 100_000)
  await revisitHub(app)
}

/** 100,000 with 40,000 on credit; thirty days later 15,000 of that are repaid. */
async function payAndRepay(app: Phone, username: string, owes: (principal: number) => Promise<void>) {
  const {entId, phone, czcbPhone = ''} = memberNamed(username)
  // A function, so that each check reads the balance at that moment.
  const balance = () => balanceOf(entId, Bank.chouzhou).availableAmount
  const before = balance()

  await app.tap('申请项目支付')
  await typeAll(app, {'劣后入金支付(元)': '60000', '鸥券支付(元)': '40000'})
  await enterCode(app, phone)
  await submitWithFace(app)
  // Submitting moves no money. The 60000 leave the account only after the platform's review and
  // the member's second confirmation, whose code goes to the bank's phone instead of the member's
  // own.
  expect(balance()).toBe(before)
  reviewProjectPayment(applicationOf(username).projects[0]!)
  await revisitHub(app)
  await app.tap('确认项目支付')
  await expect(app.field('鸥券支付(元)')).toHaveValue('40000')
  await enterCode(app, czcbPhone)
  await submitWithFace(app)
  await owes(40_000)
  expect(balance()).toBe(before - 60_000)

  // Interest needs time to pass: thirty days on the 15000 repaid come to 75, so 15075 is due.
  clock.advance(30 * day)
  await app.tap('项目还款')
  await app.type('本次还款本金(元)', '15000')
  await app.field('本次还款本金(元)').blur()
  await app.sees('75', '15075')
  await app.type('支付密码', '135790')
  await enterCode(app, czcbPhone, '验证码')
  await app.tap('提交')
  await owes(25_000)
  // 60000 paid in for the project plus 15075 repaid make 75075. The 40000 on credit never touch
  // this balance.
  expect(balance()).toBe(before - 75_075)
}

test('an enterprise applies, confirms, pays a project and repays', async ({app}) => {
  test.slow()
  // Differs from the member's own 13800000002, so that the check on the confirming call can tell
  // which of the two numbers was sent.
  memberNamed('seller').czcbPhone = '13900000002'
  await openHub(app, 'seller')
  await app.tap('申请资产包鸥券')
  await app.sees(/^请确认已和客服联系再进行融资申请,客服电话：/)
  await app.tap('确定')
  await refused(app, '下一步', '请输入申请说明')
  await app.type('申请说明', '收购报废产线')
  await goOn(app, '企业名称')

  await app.sees('公司')
  await refused(app, '下一步', '请选择企业经济类型')
  await pickIn(app, '企业经济类型', '国有企业')
  await pickIn(app, '企业营业执照登记日', '确定')
  await pickIn(app, '企业营业执照到期日', '选择到期日', '确定')
  // Confirming the picker untouched gives today. The long-term choice then replaces it, and is
  // stored as 9999-12-31.
  await expect(pickRow(app, '企业营业执照到期日')).toContainText(dayText())
  await pickIn(app, '企业营业执照到期日', '长期')
  await pickIn(app, '企业所在国家\\(地区\\)', '中国')
  await pickIn(app, '企业注册地址', ...region)
  await pickIn(app, '企业注册币种', '人民币')
  // biome-ignore format: a form's entries
  await typeAll(app, {
    企业经营品种: '废钢', 请输入详细地址: '兴港路8号', 企业联系电话: '02288880001', 企业财务部联系电话: '02288880002',
    企业上年末从业人员: '80', '企业上年营业收入(万元)': '9000', 企业贷款卡号: '1201160000518866', 企业贷款卡密码: '86420975',
  })
  for (const question of ['企业贷款卡是否有效', '企业是否培育重点中小企业', '企业是否政府融资平台(银监)']) {
    await app.radio('是', question).click()
  }
  // The batch above leaves out the registered capital and last year's total assets; the check
  // names the capital first.
  await refused(app, '下一步', '请选择企业注册资本')
  await typeAll(app, {企业注册资本: '2000', 企业上年末资产总额: '5000'})
  await goOn(app, '证件编号')

  await pickIn(app, '性别', '男')
  await pickRow(app, '出生日期').click()
  // The heading with year and month opens the choice of years, which is paged back until 1978
  // shows. No month is picked, so the stored birthday is matched with any month.
  await app.tap(/^\d{4}年\d+月$/)
  while (!(await app.text('1978').isVisible())) await app.tap('更早')
  for (const text of ['1978', '15', '确定']) await app.tap(text)
  await pickIn(app, '学历', '高中')
  await pickIn(app, '国家\\(地区\\)', '中国')
  await pickIn(app, '居住地址', ...region)
  await typeAll(app, {详细地址: '建设路66号', 手机号: '13903150066'})
  await pickIn(app, '婚姻状态', '再婚')
  // A remarried applicant needs a spouse's name. Switching to unmarried lifts that demand, and the
  // later submit stops at the agreement instead.
  await refused(app, '提交申请', '请输入配偶姓名')
  await pickIn(app, '婚姻状态', '未婚')
  for (const paper of ['企业征信授权', '企业章程', '决议书']) {
    await addPhoto(app, paper)
    // The delete button shows that the paper has been taken; the next photo waits for it.
    await expect(app.button(`删除${paper}`)).toBeVisible()
  }
  await enterCode(app, '13800000002')
  await readAgreement(app, '第三方数据信息查询和使用授权书')
  await refused(app, '提交申请', '请勾选协议')
  await app.tap('我已阅读并同意')
  await submitWithFace(app)
  expect(applicationOf('seller').detail.subDetailQyInfoRespDTO).toMatchObject({
    qyEconomyType: 'C01',
    qyLicenseMaturity: '9999-12-31',
    grBirthday: expect.stringMatching(/^1978-\d\d-15$/),
    grCountryCode: 'CNH',
    grRegionStr: region.join(' '),
    companyBylaws: expect.stringContaining('/files/'),
  })
  // The loan card's password was typed above and must not turn up in the app's log.
  expect(app.log.join()).not.toContain('86420975')

  await confirmApplication(app, 'seller')
  expect(callsOf(CZBank.comfirmFinancingApply).map(({body}) => body.mobile)).toEqual(['13900000002'])
  const owed = app.page.getByRole('group', {name: '待还本金(元)', exact: true})
  await payAndRepay(app, 'seller', principal => expect(owed).toContainText(String(principal)))
  // Of the 100000 approved, 25000 are still owed, which leaves 75000 to draw on.
  await app.sees('部分还款', '75000')
  await app.tap('还款明细')
  await app.sees('¥15,075.00', '本金15000 + 利息75', '没有更多了')
})

test('a person applies, confirms, signs, pays a project and repays', async ({app}) => {
  test.slow()
  memberNamed('person').czcbPhone = '13900000153'
  await openHub(app, 'person')
  await app.tap('申请采货鸥券')
  // Cancelling the reminder must leave the list as it was, so the same entry is tapped again.
  await app.tap('取消')
  await app.isOn('ApplyFinancingList')
  await app.tap('申请采货鸥券')
  await app.tap('确定')
  await app.type('申请说明', '旺季采货')
  await goOn(app, '民族')
  await app.tap('上一步')
  await expect(app.field('申请说明')).toHaveValue('旺季采货')
  await goOn(app, '民族')
  const {applyCode} = applicationOf('person')
  // Stepping back and on again saves twice. The first save has no code yet; the second must carry
  // the one it was given, or a second application would arise.
  expect(callsOf(CZBank.saveApplyInfo).map(({body}) => body.applyCode)).toEqual(['', applyCode])

  await pickIn(app, '民族', '满族')
  await pickIn(app, '婚姻状态', '未婚')
  await pickIn(app, '户籍地址', ...region)
  await pickIn(app, '学历', '高中')
  await pickIn(app, '经营起始日', '确定')
  await typeAll(app, {详细地址: '河西村18号', 个人年收入: '30', 家庭年收入: '45', 经营范围: '废旧金属回收与销售'})
  // This text has nine characters and the least is ten; the version typed next has one more and
  // passes.
  await refused(app, '下一步', '请输入经营范围,字数不小于10')
  await app.type('经营范围', '废旧金属的回收与销售')
  await goOn(app, '紧急联系人姓名')
  expect(callsOf(CZBank.saveApplyGrInfo)[0]?.body).toMatchObject({name: '刘长河', nationality: '11', entType: null})

  await typeAll(app, {紧急联系人姓名: '刘长江', 紧急联系人电话: '13903150088'})
  await pickIn(app, '紧急联系人关系', '亲属')
  await enterCode(app, '13800000153')
  await readAgreement(app, '《个人征信授权》')
  await refused(app, '提交申请', '请同意协议内容')
  await app.tap('同意')
  await submitWithFace(app)

  await confirmApplication(app, 'person')
  // After the bank's approval a person still has to sign on an outside page before the credit
  // counts as granted.
  await app.tap('去签约')
  await signOnOutsidePage(app)
  await app.tap('返回')
  await app.sees('授信成功')

  await payAndRepay(app, 'person', principal => app.sees(`待还本金(元): ${principal}`))
  await app.tap('借款明细')
  await app.sees('本金40000 + 利息75')
  await app.tap('查看')
  await app.sees('还款明细', /^ID: XM/, '15,075.00')
})
