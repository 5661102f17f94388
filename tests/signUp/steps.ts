import type {Phone} from '../support/Phone'

export async function openAuction(app: Phone, username: string | undefined, id: number) {
  await app.start(username)
  await app.open('AuctionCenterDetails', {id})
  await app.sees('竞买公告')
}

/** From the open sign-up sheet to the confirmation, once that shows its amounts. */
export async function leaveSheet(app: Phone) {
  await app.sees('应付金额')
  await app.settle()
  await app.button('立即报名', app.popup).click()
  await app.sees('报名支付')
  await app.settle()
}

export async function bidOneStep(app: Phone) {
  await app.tap('立即出价')
  await app.tap('＋')
  await app.button('立即出价', app.popup).click()
  await app.tap('确认出价')
  await app.toast('出价成功')
}
