import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {RequestKind} from '@/Service/records/authorisations'
import {
  entrusted,
  reviewAuthorisation,
  submitLetter,
  writeLetter,
} from '../../LocalPlatform/authorisations/authorisations'
import {callsOf, failNext, loseNext} from '../../LocalPlatform/core/faults'
import {answerCodesAsTexts} from '../../LocalPlatform/core/wire'
import {mailedDocuments} from '../../LocalPlatform/joining/mail'
import {operatorsOf} from '../../LocalPlatform/joining/qualifications'
import {recogniseNextAs} from '../../LocalPlatform/joining/recognition'
import {endLogins} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {addPhoto} from '../support/files'
import {addPdf, tick} from '../support/joining'
import {logIn} from '../support/login'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

async function photograph(app: Phone, document: string) {
  const answered = app.page.waitForResponse(/api\/upload$/)
  await addPhoto(app, document)
  await answered
  await app.isFree()
}

async function submitSigned(app: Phone) {
  await app.sees('上传签署文件(方式任选)')
  await photograph(app, '添加图片')
  await app.tap('提交审核')
  await app.isOn('AuthorizeIndex')
}

const operators = (entId: number) => operatorsOf(entId).map(({userBaseName}) => userBaseName)

test('a person is entrusted: photographed, signed, submitted, and an operator once approved', async ({app}) => {
  await app.start('seller')
  await app.open('AuthorizeIndex')
  await app.tap('新增授权')
  recogniseNextAs('otherHolder')
  await photograph(app, '受委托人身份证人像面')
  await app.tap('生成企业授权书')
  await app.toast('请拍照上传识别信息')
  recogniseNextAs('longTerm')
  await photograph(app, '受委托人身份证国徽面')
  await app.type('受委托人联系电话', '139 0000 0021')
  await app.tap('生成企业授权书')
  await app.tap('上一步')
  await app.sees('陈海峰', '长期')
  await app.tap('生成企业授权书')
  await app.isOn('AuthorizePreview')

  // The letter is being printed and stamped when the phone closes the app.
  await app.page.reload()
  await app.open('AuthorizeIndex')
  await app.tap('授权书待上传签署文件')
  await photograph(app, '添加图片')
  await tick(app, '文件上传')
  await app.tap('提交审核')
  await app.toast('请上传签署文件')
  await addPdf(app)
  await app.sees('上传成功')
  await app.tap('提交审核')
  await app.sees('受委托人授权', '陈海峰', '待审核')
  await app.seesNo('授权书待上传签署文件')
  expect(callsOf(MemberInfo.addAuthorize)[1]?.body).toMatchObject({
    phone: '13900000021',
    periodValidity: '长期',
    applyCode: '',
    detailDTOS: [],
  })

  reviewAuthorisation(entrusted('陈海峰'))
  expect(operators(ent.seller)).toContain('陈海峰')
  await app.tap('陈海峰')
  await app.sees('授权申请', '审核通过')
  await app.tap('查看')
  await app.sees('审核状态', '已签署.pdf')
  await app.tap('预览')
  await app.isOn('AuthorizePreview')
  await app.sees('企业总授权委托书')
  await app.seesNo('提交审核')

  await app.open('AuthorizeIndex')
  await app.tap('陈海峰')
  await app.tap('变更')
  await app.sees('受委托人信息')
  await app.tap('返回')
  await app.tap('撤销授权')
  await app.sees('企业总授权委托书(撤销)')
  await submitSigned(app)
  await app.tap('陈海峰')
  await app.seesNo('撤销授权', '变更')
  reviewAuthorisation(entrusted('陈海峰'))
  expect(operators(ent.seller)).not.toContain('陈海峰')
})

test('a rejected change and a rejected revocation go again', async ({app}) => {
  answerCodesAsTexts()
  await app.start('buyer')
  await app.open('AuthorizeIndex')
  await app.tap('李秀英')
  await app.tap('查看原因')
  await app.sees('驳回原因', '变更授权书未加盖骑缝章')
  await app.tap('我知道了')
  await app.tap('重新申请')
  await expect(app.field('受委托人联系电话')).not.toBeEditable()
  await app.tap('生成企业授权书')
  await app.sees('企业总授权委托书(变更)')
  await app.seesNo('上一步')
  await submitSigned(app)

  await app.tap('赵志强')
  await app.tap('重新申请')
  await app.tap('下载')
  await app.type('邮箱地址', 'boss@example.com')
  await app.tap('发送至邮箱')
  await app.toast('发送成功')
  expect(mailedDocuments).toMatchObject([{fileName: '企业总授权委托书(撤销)'}])
  await submitSigned(app)
  expect(callsOf(MemberInfo.submitApplyAuthorize).map(({body}) => body.authorizeType)).toEqual([3, 4])

  reviewAuthorisation(entrusted('赵志强'))
  await app.tap('受委托人授权')
  await app.sees('已撤销')
  expect(operators(ent.buyer)).not.toContain('赵志强')
})

test('a rejected first application begins anew with an empty form', async ({app}) => {
  await app.start('buyer')
  await app.open('AuthorizeIndex')
  await app.tap('陈海峰')
  await app.tap('重新申请')
  await expect(app.field('受委托人联系电话')).toHaveValue('')
  recogniseNextAs('otherHolder')
  for (const side of ['人像面', '国徽面']) await photograph(app, `受委托人身份证${side}`)
  await app.type('受委托人联系电话', '13900000014')
  await app.tap('生成企业授权书')
  await submitSigned(app)
  await app.sees('待审核')
  expect(callsOf(MemberInfo.addAuthorize)[0]?.body).not.toHaveProperty('authorizeCode')
  expect(callsOf(MemberInfo.submitApplyAuthorize)[0]?.body.authorizeType).toBe(2)
})

test('an ID card that is due is renewed, with five photos a visit', async ({app}) => {
  await app.start('buyer')
  await app.open('AuthorizeIndex')
  await app.tap('王建国')
  await app.sees('审核通过')
  await app.tap('身份证待更新')
  await app.sees(/^请于\d{4}-\d\d-\d\d前完成更新，如有问题请联系客服/)
  await app.tap('确定')
  for (let refusals = 0; refusals < 3; refusals++) {
    recogniseNextAs('refused')
    await photograph(app, '受委托人身份证国徽面')
  }
  await photograph(app, '受委托人身份证国徽面')
  await photograph(app, '受委托人身份证人像面')
  await app.tap('更换受委托人身份证人像面')
  await app.toast('操作过于频繁，请稍后再试')
  await app.type('受委托人联系电话', '13900000011')
  await app.tap('提交')
  await app.toast('您的证件更新成功')
  await app.sees('审核通过')
  await app.seesNo('身份证待更新')
  expect(callsOf(MemberInfo.updateApplyDocument)[0]?.body.periodValidity).toMatch(/^\d{4}-\d\d-\d\d 23:59:59$/)
})

test('an individual business has only disposal authorisations, and makes one', async ({app}) => {
  await app.start('workshop')
  await app.open('AuthorizeIndex')
  await app.sees('卖方处置授权')
  await app.seesNo('受委托人授权')
  await app.tap('新增授权')
  recogniseNextAs('nameless')
  await photograph(app, '委托企业营业执照')
  await app.toast('图片识别异常:企业名称为无')
  recogniseNextAs('otherFirm')
  for (const document of ['委托企业营业执照', '法人身份证国徽面', '法人身份证人像面']) await photograph(app, document)
  await app.tap('生成卖方处置授权书')
  await submitSigned(app)
  await app.sees('保定长城物资有限公司', '玉田县顺发废品收购站', '待审核')
  expect(callsOf(MemberInfo.addAssetAuthorize)[0]?.body).toMatchObject({
    idNo: '1',
    name: '1',
    fileUrlSix: '',
    flairType: 1,
  })
})

/** A letter that changes what 李秀英 is entrusted with; it ends on the page that takes its signed copies. */
async function writeChange(app: Phone) {
  await app.open('AuthorizeIndex')
  await app.tap('李秀英')
  await app.tap('重新申请')
  await app.tap('生成企业授权书')
  await app.sees('企业总授权委托书(变更)')
}

test('letters that are being signed wait for their member alone, each until its copies are in or it is deleted', async ({
  app,
}) => {
  async function change(username: string) {
    await app.open('Set')
    await app.tap('退出登录')
    await app.toast('已退出登录')
    await app.open('LoginPage')
    await logIn(app, username)
    await app.isOn('Footer')
    await app.open('AuthorizeIndex')
  }
  const letters = ['变更授权书待上传签署文件', '撤销授权书待上传签署文件']

  await app.start('buyer')
  await writeChange(app)
  await app.open('AuthorizeIndex')
  await app.tap('赵志强')
  await app.tap('重新申请')
  await app.sees('企业总授权委托书(撤销)')
  await change('seller')
  await app.sees('受委托人授权')
  await app.settle()
  await app.seesNo(...letters)

  failNext(MemberInfo.findApplyAuthorizeByCode)
  await change('buyer')
  await app.settle()
  await app.open('Footer', {index: 4})
  await app.open('AuthorizeIndex')
  await app.sees(...letters)
  await app.button('删除').first().click()
  await app.tap('确定')
  await app.seesNo('撤销授权书待上传签署文件')

  await app.tap('变更授权书待上传签署文件')
  await photograph(app, '添加图片')
  loseNext(MemberInfo.submitApplyAuthorize)
  await app.tap('提交审核')
  await app.toast(/网络连接失败/)
  reviewAuthorisation(entrusted('李秀英'))
  await app.open('AuthorizeIndex')
  await app.settle()
  await app.seesNo(...letters)
})

test('no copies are asked for while those of a newer letter, from another phone, are under review', async ({app}) => {
  await app.start('buyer')
  await writeChange(app)
  await app.open('AuthorizeIndex')
  await app.sees('变更授权书待上传签署文件')
  writeLetter(entrusted('李秀英'), RequestKind.change)
  submitLetter(entrusted('李秀英'), [{fileName: '已签署.pdf'}])
  await app.open('Footer', {index: 4})
  await app.open('AuthorizeIndex')
  await app.settle()
  await app.seesNo('变更授权书待上传签署文件')
})

test('after an ended login the next member on the phone meets no letter and no search of the last', async ({app}) => {
  await app.start('buyer', {stored: {searchData: ['重废']}})
  await writeChange(app)
  endLogins('buyer')
  await app.open('AccountList')
  await app.isOn('LoginPage')
  await logIn(app, 'seller')
  await app.isOn('Footer')
  await app.open('AuthorizeIndex')
  await app.sees('受委托人授权')
  await app.settle()
  await app.seesNo('变更授权书待上传签署文件')
  expect(await app.stored('searchData')).toBeNull()
  endLogins('seller')
  await app.open('AccountList')
  await app.isOn('LoginPage')
  await logIn(app, 'buyer')
  await app.isOn('Footer')
  await app.open('AuthorizeIndex')
  await app.sees('变更授权书待上传签署文件')
})
