/*
 * Holds the steps shared by the tests of accounts, opening and withdrawals: finding a bank's card,
 * revealing its money, fetching a bank code and filling in card details.
 */
import {lastSmsCode} from '../../LocalPlatform/members/sms'
import {typePayPassword} from '../support/confirmations'
import type {Phone} from '../support/Phone'

export const accountCard = (app: Phone, name: string) => app.page.getByRole('group', {name})

export async function reveal(app: Phone, name: string, password?: string) {
  await app.button('查看金额', accountCard(app, name)).click()
  await typePayPassword(app, password)
  await app.seesNo('请输入支付密码')
}

/** Has the bank send its code, and gives the one that reached that phone. */
export async function bankCode(app: Phone, phone: string, button = '获取验证码') {
  // Listening starts together with the tap; begun after it, a quick answer could be missed and the
  // wait would hang.
  await Promise.all([app.page.waitForResponse(/sendVerifySign/), app.tap(button)])
  await app.isFree()
  return lastSmsCode(phone)
}

export async function fillCard(app: Phone, number: string, label = '银行卡号') {
  await app.type(label, number)
  await app.type('开户行号', '308124000019')
  await app.type('开户行名称', '招商银行唐山分行')
}
