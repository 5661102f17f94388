/*
 * Takes members through opening an account at 稠州银行, then through binding and removing cards,
 * changing the phone and ending the contract; a last test signs with 平安银行 on that bank's own page.
 * The helpers fill the shared parts of the forms and read each SMS code from the local platform. A
 * person passes a face check after submitting, while for an enterprise the account opens right
 * away. Results are checked on the screen, in the app's stored user info and in the platform's
 * records, which must agree.
 */
import {Other} from '@/Service/endpoints/Other'
import {Pay} from '@/Service/endpoints/Pay'
import {refuseNextFace} from '../../LocalPlatform/confirmations/faces'
import {dayText} from '../../LocalPlatform/core/clock'
import {callsOf, failNext, loseNext} from '../../LocalPlatform/core/faults'
import {accountDetailOf, cardsOf} from '../../LocalPlatform/funds/chouzhou'
import {memberNamed} from '../../LocalPlatform/members/members'
import {showFace, submitCode} from '../support/confirmations'
import {tick} from '../support/joining'
import {pickDay} from '../support/lists'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'
import {bankCode, fillCard} from './steps'

const newPhone = '13955556666'
const secondCard = '6225880100004321'

/**
 * The period starts today, and the long-term choice is written as 2099-01-01, the end date later
 * found in the account's detail.
 */
async function pickValidity(app: Phone) {
  await app.tap('请选择证件起止日期')
  await pickDay(app, dayText())
  await app.sees('截止日期')
  await app.tap('长期有效')
  await app.sees(`${dayText()} _ 2099-01-01`)
}

async function fillPerson(app: Phone) {
  await pickValidity(app)
  await app.type('签发机关', '保定市公安局')
  await app.type('证件地址', '保定市莲池区裕华路1号')
  await app.tap('请选择职业')
  await app.tap('销售人员')
  await fillCard(app, '6225880100001234')
}

async function confirmAndAgree(app: Phone, phone: string) {
  await app.type('短信验证码', await bankCode(app, phone))
  // Submitted once without the tick on purpose: the code and the form must survive both the
  // refusal and the visit to the agreement, since nothing is typed again.
  await app.tap('提交申请')
  await app.toast('请先阅读开户相关协议并同意')
  await app.tap('《浙江稠州商业银行用户支付服务协议》')
  await app.isOn('WordWebView')
  await app.button('返回').last().click()
  await app.page.getByRole('checkbox').click()
  await app.tap('提交申请')
}

async function seesItOpened(app: Phone, username: string) {
  await app.toast('开户成功')
  await app.sees('稠州银行账户已开通')
  // The form must be gone from the route stack, or going back would lead to an application that is
  // already done.
  expect(await app.routeNames()).not.toContain('BankAccount')
  // The app keeps its own copy of the member, so it has to be brought up to date without a new
  // login.
  expect(await app.stored('userInfo')).toMatchObject({
    czcbAcc: 1,
    bankSignFlag: 1,
    czcbPhone: memberNamed(username).phone,
  })
}

/**
 * Expects an account whose bank phone is still the member's own. Afterwards codes go to newPhone,
 * so later steps must ask for them there.
 */
async function changesPhone(app: Phone, username: string) {
  await app.open('BankRouter')
  await app.tap('基本信息')
  await expect(app.field('手机号')).toHaveValue(memberNamed(username).phone)
  await app.seesNo('开户申请')
  await app.type('手机号', newPhone)
  await app.type('短信验证码', await bankCode(app, newPhone))
  await app.tap('提交申请')
  await app.toast('修改成功')
  await app.sees('获取验证码')
  await expect(app.field('短信验证码')).toHaveValue('')
  await expect(app.field('手机号')).toHaveValue(newPhone)
  expect(memberNamed(username).czcbPhone).toBe(newPhone)
}

test('a person opens an account, binds and removes a card, and changes the phone', async ({app}) => {
  const {phone, entId} = memberNamed('enteredPerson')
  await app.start('enteredPerson')
  await app.open('BankAccount')
  await app.sees('开户申请', '宋国强', '身份证')
  // No code is sent before a card number is given, so this tap brings just the toast.
  await app.tap('获取验证码')
  await app.toast('请输入银行卡号')
  await fillPerson(app)
  await confirmAndAgree(app, phone)

  failNext(Other.faceIdCardCheck)
  await showFace(app)
  await app.toast('系统繁忙')
  await app.isOn('BankAccount')
  // A failed request ends the face check and needs another submit. A refused face, by contrast,
  // can be shown again straight away, as the next steps do.
  await app.tap('提交申请')
  refuseNextFace()
  await showFace(app)
  await app.toast('人脸比对不通过，请重试')
  // The refused face must not have opened anything.
  expect(memberNamed('enteredPerson').czcbAcc).toBe(0)
  await showFace(app)
  await seesItOpened(app, 'enteredPerson')
  await app.tap('去申请鸥券')
  await app.isOn('ApplyFinancingList')
  expect(accountDetailOf(entId)).toMatchObject({job: 40102, jobStr: '销售人员', idEnddate: '2099-01-01'})

  await app.open('BankCard')
  await app.sees('1234')
  // A sole card cannot be deleted. Once a second one is bound, a single delete button appears, and
  // it removes the new card.
  await expect(app.button('删除')).toHaveCount(0)
  await app.tap('添加银行卡')
  await fillCard(app, secondCard)
  await app.type('手机号', phone)
  await app.type('短信验证码', await bankCode(app, phone))
  await app.tap('确定')
  await app.toast('添加完成')
  await app.sees('4321')
  await app.tap('删除')
  await app.tap('确定')
  await app.toast('删除成功')
  await app.seesNo('4321')

  await changesPhone(app, 'enteredPerson')
})

test('an account that was opened though the answer was lost is no longer asked for', async ({app}) => {
  await app.start('enteredPerson')
  // Opened first so that there is a screen to return to when the form closes itself.
  await app.open('AccountList')
  await app.open('BankAccount')
  await fillPerson(app)
  await confirmAndAgree(app, memberNamed('enteredPerson').phone)
  // The platform opens the account but its answer is lost. The app has to find that out and leave
  // the form, not ask for a second opening.
  loseNext(Other.faceIdCardCheck)
  await showFace(app)
  await app.sees('稠州银行账户已开通')
  await app.isOn('AccountList')
})

test('an enterprise opens an account, binds and removes a card, changes the phone, and leaves', async ({app}) => {
  const {phone, entId} = memberNamed('entered')
  const hint = '未开通银行结算账户，立刻银行认证'
  await app.start('entered')
  await app.toTab('我的')
  await app.sees(hint)
  await app.open('BankAccount')
  await pickValidity(app)
  await app.type('经营范围', '废钢加工')
  await fillCard(app, '311900012310801', '企业银行账号')
  // Two fields share this placeholder, so first() fills the upper one. After that the text is left
  // once, and the loop below reaches the beneficiary's field without ambiguity.
  await app.text('请选择证件有效期').first().click()
  await app.tap('长期有效')
  await app.type('受益人姓名', '赵敏')
  await tick(app, '女')
  // Runs in pairs: a placeholder to open the choice, then the entry to take.
  for (const text of ['请选择国籍', '中国', '请选择证件类型', '身份证', '请选择证件有效期', '长期有效'])
    await app.tap(text)
  await app.type('证件号码', '130602198801010028')
  await confirmAndAgree(app, phone)
  await seesItOpened(app, 'entered')
  await app.tap('关闭')
  await app.sees('资金账户')
  await app.seesNo(hint)
  const account = accountDetailOf(entId)
  // The operator's ID number must equal the company's, and the beneficiary's choices arrive as
  // codes: 女 as 1, 中国 as CHN.
  expect(account).toMatchObject({operatorIdNo: account.companyIdNo, beneSex: 1, beneNationality: 'CHN'})

  await app.open('BankCardManagement')
  await app.tap('添加银行卡')
  await fillCard(app, secondCard)
  await app.type('手机号', phone)
  await app.type('验证码', await bankCode(app, phone, '发送验证码'))
  await app.tap('确定')
  await app.toast('添加成功')
  await app.sees('尾号 0801', '尾号 4321')
  await app.tap('解绑')
  await app.tap('确定')
  await app.seesNo('尾号 4321')
  expect(cardsOf(entId)).toHaveLength(1)

  await changesPhone(app, 'entered')

  await app.open('BankCardManagement')
  await app.tap('解约')
  await submitCode(app, '')
  await app.toast('验证码无效')
  // This code is read from the new phone, so ending the contract has to come after the change of
  // number.
  await submitCode(app, await bankCode(app, newPhone))
  await app.toast('解约成功')
  await app.isOn('Footer')
  expect(memberNamed('entered')).toMatchObject({czcbAcc: 0, bankSignFlag: 2})
})

test('the default card is not saved over a failed load, and its new phone stays', async ({app}) => {
  await app.start('buyer')
  await app.open('BankCardManagement')
  await app.tab('稠州银行').click()
  // When the detail fails to load there must be no button to save, because saving would overwrite
  // the account with empty fields. After the reload, the values not edited here go along with the
  // new phone.
  failNext(Pay.czcbAccDetail)
  await app.tap('修改')
  await app.sees('加载失败')
  await app.seesNo('确定')
  await app.tap('重新加载')
  await app.type('手机号', newPhone)
  await app.type('验证码', await bankCode(app, newPhone, '发送验证码'))
  await app.tap('确定')
  await app.toast('修改成功')
  await app.sees(newPhone)
  expect(callsOf(Pay.accountmodify)[0]?.body).toMatchObject({accountProperty: 2, beneNationality: 'CHN'})
  await app.tap('修改')
  await expect(app.field('手机号')).toHaveValue(newPhone)
})

test("a member signs with 平安银行 on its page, and the card's pages know the member", async ({app}) => {
  // A locator is resolved when used, so it can be made before any bank page exists and serves for
  // both the signing and the change of phone.
  const page = app.page.locator('iframe').filter({visible: true}).contentFrame()
  await app.start('entered')
  await app.open('AccountList')
  await app.tap('去签约')
  await page.getByRole('button', {name: '确认签约'}).click()
  await expect(page.getByText('签约成功')).toBeVisible()
  await app.open('Footer', {index: 4})
  await app.tap('银行卡管理')
  await app.seesNo('添加银行卡')
  await app.tap('更换手机号')
  await expect(page.getByText('13800000173')).toBeVisible()
  expect(memberNamed('entered')).toMatchObject({spabAcc: 1, bankSignFlag: 1})
})
