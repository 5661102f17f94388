/*
 * Follows a newcomer through the qualification form and the two authorisation letters reached from
 * it. One letter is replaced by an uploaded PDF and the other by a photo, with trips to other
 * screens in between. The submitted body and the reopened form then show that files and typed
 * values were kept.
 */
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {callsOf, failNext} from '../../LocalPlatform/core/faults'
import {showFace} from '../support/confirmations'
import {addPhoto} from '../support/files'
import {addPdf, fillQualification, tick} from '../support/joining'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

/** Photographs the documents of the open authorisation form, which has no photo guide. */
async function photographAll(app: Phone, documents: string[]) {
  for (const document of documents) {
    await addPhoto(app, document)
    // The button changes its name once a photo is in place, so each upload is finished before the
    // next begins.
    await expect(app.button(`更换${document}`)).toBeVisible()
  }
}

test('both letters are generated from the form, and its uploads outlast every trip', async ({app}) => {
  // Triples the time limit, as the test makes many uploads.
  test.slow()
  await app.start('newcomer')
  await app.open('SubmitQualificationIndex')
  await tick(app, '是', '是否有卖方处置授权')
  // The letter cannot be started before the licence is photographed.
  await app.tap('生成企业授权书')
  await app.toast('请拍照上传营业执照')
  await fillQualification(app, '法人')

  await app.tap('生成企业授权书')
  await app.isOn('AuthorizeAddClientSeller')
  await photographAll(app, ['委托企业营业执照', '法人身份证国徽面', '法人身份证人像面'])
  // Generating the letter needs this query. When it fails, the app reports it and the test goes on
  // with the same form.
  failNext(MemberInfo.queryQualificationInfo)
  await app.tap('生成卖方处置总授权委托书')
  await app.toast('系统繁忙')
  // Emptying the address shows that submission checks it, and that the form is otherwise still
  // there.
  await app.type('请输入详细地址', '')
  await app.tap('提交')
  await app.toast('请输入详细地址')
  await app.sees('企业授权书')
  await app.type('请输入详细地址', '集贤路8号')
  await tick(app, '文件上传')
  await addPdf(app)
  await app.sees('上传成功')

  await tick(app, '是', '是否有指定个人代操作授权')
  await app.tap('生成企业授权书')
  await app.isOn('AuthorizeAddClient')
  await photographAll(app, ['受委托人身份证国徽面', '受委托人身份证人像面'])
  await app.type('受委托人联系电话', '13700000003')
  await app.tap('生成企业总授权委托书')
  await addPhoto(app, '添加图片')
  // Changes 8号 to 9号 after the first letter, so the submitted address proves that the latest value
  // is used.
  await app.type('请输入详细地址', '集贤路9号')
  await app.tap('预览')
  await app.isOn('AuthorizePreview')
  await app.tap('返回')

  await app.tap('提交')
  await showFace(app)
  await app.tap('关闭')
  expect(callsOf(MemberInfo.saveCommit)[0]?.body).toMatchObject({
    entAddrDetail: '集贤路9号',
    operateAuthorizedFileList: [{fileName: '已签署.pdf', objectName: expect.stringMatching(/^member\/2\//)}],
    authorizedFileList: [{fileName: 'photo.png', objectName: expect.stringMatching(/^member\/9\//)}],
  })
  await app.sees('受委托方信息', '已签署.pdf')
  await app.tap('去查看')
  await app.isOn('AuthorizeAddClient')
  // The number typed before the submission is still in the letter's form when it is opened again.
  await expect(app.field('受委托人联系电话')).toHaveValue('13700000003')
})
