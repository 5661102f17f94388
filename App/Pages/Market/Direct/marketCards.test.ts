/*
 * Pins down the wording that biddingFace gives the card of a bidding lot. The day is passed in as
 * text, so the results do not depend on the clock.
 */
import {expect, test} from 'vitest'
import type {AuctionListItem} from '@/Service/records/auction'
import {biddingFace} from './marketCards'

const today = '2026-03-05'
/**
 * The cast lets a case name just the fields it is about; `given` is spread last and so wins over
 * the defaults.
 */
const lot = (given: object) =>
  ({aucId: 1, unitName: '吨', aucMiniturnover: 5, taxPriceFlag: 1, ...given}) as AuctionListItem

// A start two days ahead falls back to the full time, while a finish four days ahead still gets
// its date worded.
test.each([
  [6, '2026-03-05 16:30:00', '预计今日16:30结束'],
  [6, '2026-03-06 09:00:00', '预计明日09:00结束'],
  [6, '2026-03-09 09:00:00', '预计03-09 09:00结束'],
  [5, '2026-03-05 16:30:00', '今日16:30开始'],
  [5, '2026-03-06 00:10:00', '明日00:10开始'],
  [5, '2026-03-07 09:00:00', '2026-03-07 09:00:00'],
  [7, '2026-03-05 08:00:00', '竞拍结果生成中'],
  [9, '2026-03-05 08:00:00', '2026-03-05 08:00:00'],
])('the strip in status %d at %s', (status, time, text) => {
  expect(biddingFace(lot({status, beginTime: time, finishTime: time}), today).strip?.text).toBe(text)
})

test('a bidding lot without a unit has neither minimum nor tax mark', () => {
  expect(biddingFace(lot({}), today)).toMatchObject({least: '起订量：5吨', taxPriceFlag: 1, watchers: '0次围观'})
  expect(biddingFace(lot({unitName: ''}), today)).toMatchObject({least: '', taxPriceFlag: undefined})
})
