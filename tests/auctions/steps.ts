import {watchersOf} from '../../LocalPlatform/auctions/watchers'
import type {Phone} from '../support/Phone'
import {expect} from '../support/test'

/** Opens an auction that is not over, and waits until its first push has been drawn. */
export async function follow(app: Phone, aucId: number) {
  const before = watchersOf(aucId).length
  await app.open('AuctionCenterDetails', {id: aucId})
  await expect.poll(() => watchersOf(aucId).length).toBe(before + 1)
  await app.sees(/^[1-9]\d*次(围观|出价)$/)
}

export const topBids = (app: Phone) => app.page.getByRole('list', {name: '最新出价'}).getByRole('listitem')

export const leadingBid = (app: Phone) => app.page.getByRole('group', {name: '领先出价'})

export const recordRows = (app: Phone) => app.popup.getByRole('listitem')

export const countDown = (app: Phone) => app.page.getByRole('timer')

/** From the bottom bar to the confirmation, at the price that the sheet suggests unless one is given. */
export async function prepareBid(app: Phone, price?: number) {
  await app.tap('立即出价')
  if (price) await app.type('本次出价', String(price))
  await app.button('立即出价', app.popup).click()
}
