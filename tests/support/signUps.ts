import {clock, minute} from '../../LocalPlatform/core/clock'
import {addAuction, addSign, signs} from '../../LocalPlatform/lots/auctions'
import {ent} from '../../LocalPlatform/members/seed'
import type {Phone} from './Phone'

/** Opens "我的秒杀" for a buyer whose only sign-ups are for running auctions numbered T01, T02…, in that order. */
export async function openWithSignUps(app: Phone, count: number) {
  signs.length = 0
  for (let number = 1; number <= count; number++) {
    const aucCode = `T${String(number).padStart(2, '0')}`
    const {aucId} = addAuction({aucCode, goodsName: number === 7 ? '钢板料' : '重废', unitPrice: 3000})
    addSign(aucId, ent.buyer, {createdAt: clock.now() - number * minute})
  }
  await app.start('buyer')
  await app.open('MyBid')
  await app.sees('秒杀单号:T01')
}
