import {expect, test} from 'vitest'
import {needsBids, noTraffic, outdates} from './traffic'

const lot = {aucId: 1, status: 6, loginEntId: 7, finishTime: '', preCountdownTime: 0, lastCountdownTime: 9000}

test.each([
  ['a bid', 6, 2, false],
  ['the end', 7, 2, true],
  ['a bid, during a review', 6, 4, true],
  ['nothing of the status', 0, undefined, false],
])('a push of %s', (_, aucRealStatus, signed, asks) => {
  const auctionSignDTO = signed ? {signId: 1, count: 1, status: signed} : undefined
  const shown = {...lot, auctionSignDTO}
  expect(outdates({aucRealStatus}, shown, noTraffic)).toBe(asks)
  // The answer to a load that a push asked for brings no further push, unless the sign-up has changed.
  expect(needsBids(shown, lot, {...noTraffic, byPush: true})).toBe(signed !== undefined)
})
