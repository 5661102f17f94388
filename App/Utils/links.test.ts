import {expect, test} from 'vitest'
import {leadsAway, readDeepLink, readRouteLink} from './links'

test.each([
  ['MessageList', {name: 'MessageList'}],
  ['AuctionCenterDetails?params={id:12}', {name: 'AuctionCenterDetails', params: {id: '12'}}],
  ['Voucher?params={url:https://host/a.png}', {name: 'Voucher', params: {url: 'https://host/a.png'}}],
  ['AuctionCenterDetails?params={id}', {name: 'AuctionCenterDetails', params: {}}],
  ['AuctionCenterDetails?id=12', undefined],
  ['', undefined],
])('route link "%s"', (link, route) => expect(readRouteLink(link)).toEqual(route))

test.each([
  ['12', false],
  ['https://own.com/a?b=1', false],
  ['https://own.com.evil.com/', true],
  ['HTTP://evil.com', true],
  ['//evil.com/', true],
  [' javascript:alert(1)', true],
  ['https://bucket.store.com/a.png', true, 'https://store.com'],
])('the value "%s" leads away: %s', (value, away, storage?: string) => {
  expect(leadsAway(value, ['https://own.com'])).toBe(away)
  if (storage) expect(leadsAway(value, ['https://own.com'], storage)).toBe(false)
})

test('only type 1 with an identifier is a link to an auction', () => {
  const addresses = ['duou://open?type=1&id=88', 'duou://open?type=2&id=88', 'duou://open?type=1', 'https://host/']
  expect(addresses.map(readDeepLink)).toEqual(['88', undefined, undefined, undefined])
})
