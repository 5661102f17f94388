/*
 * Walks a guest through entry to the bidding hall of an asset auction. The steps build on each
 * other: ID number, phone with SMS code, then the face check, after which a hall token is stored.
 * The login stays empty throughout.
 */
import {contactsOf} from '../../LocalPlatform/addresses/addresses'
import {refuseNextFace} from '../../LocalPlatform/confirmations/faces'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {ent} from '../../LocalPlatform/members/seed'
import {lastSmsCode} from '../../LocalPlatform/members/sms'
import {hallTokens} from '../../LocalPlatform/signUps/hallEntry'
import {showFace} from '../support/confirmations'
import {expect, test} from '../support/test'
import {openAuction} from './steps'

test('an asset’s owner gets the hall’s token by ID number, SMS code and face, but no login', async ({app}) => {
  const {idNo, phone} = contactsOf(ent.seller)[0]!
  await openAuction(app, undefined, auc.asset)
  await app.tap('进入大厅')
  await app.tap('下一步')
  await app.toast('请输入身份证号！')
  // The phone and code are right but the ID number is not the owner's contact's, so the refusal
  // below rests on the ID number alone.
  await app.type('请输入身份证号', '13020319900725002X')
  await app.type('请输入手机号', phone)
  await app.tap('获取验证码')
  await app.toast('验证码已发送，请注意查收')
  await app.type('请输入短信验证码', lastSmsCode(phone))
  await app.tap('下一步')
  await app.toast('您不是该标的的委托方，无法进入竞价大厅')

  await app.type('请输入身份证号', idNo)
  refuseNextFace()
  await app.tap('下一步')
  await showFace(app)
  await app.toast('人脸比对不通过，请重试')
  // After the refused comparison the face is shown again without another tap on the next step.
  await showFace(app)
  // Looks the stored token up on the platform, which ties it to this very auction. It is polled
  // because it arrives after the face check.
  await expect.poll(async () => hallTokens.get(await app.stored('hallToken'))).toBe(auc.asset)
  expect(await app.stored('loginInfo')).toBeNull()
})
