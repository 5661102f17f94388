import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {mayOpenLetter, mayOpenMarketLetter, mayOpenSignUp} from './rights'

// biome-ignore format: one case a line
test.each<RightCase>([
  ['opening a sign-up', can => mayOpenSignUp(can), ['buy:myBid:getBuyerSignDetail']],
  ['the letter of confirmation', can => mayOpenLetter(can), ['buy:myBid:getAucConfirmInfo']],
  ['the letter, in the market', can => mayOpenMarketLetter(can), ['buy:auctionDirectPurchase:getAucConfirmInfo']],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
