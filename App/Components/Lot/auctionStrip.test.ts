import {expect, test} from 'vitest'
import {auctionStrip} from './auctionStrip'

const times = {
  beginTime: '2026-03-05 09:00:00',
  finishTime: '2026-03-05 11:00:00',
  preCountdownTime: 5000,
  lastCountdownTime: 9000,
}

test.each([
  [6, {label: '秒杀中', text: '距结束还有', left: 9000, showsLeft: true}],
  ['6', {label: '秒杀中'}],
  [5, {label: '即将开始', text: '2026-03-05 09:00:00开始', left: 5000}],
  [8, {label: '已结束', text: '2026-03-05 11:00:00结束', left: 0}],
  [19, {label: '已暂停', left: 0}],
])('status %j', (status, strip) => {
  expect(auctionStrip({...times, status})).toMatchObject(strip)
})
