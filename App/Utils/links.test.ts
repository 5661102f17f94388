import {expect, test} from 'vitest'
import {readDeepLink, readRouteLink} from './links'

test.each([
  ['MessageList', {name: 'MessageList'}],
  ['AuctionCenterDetails?params={id:12}', {name: 'AuctionCenterDetails', params: {id: '12'}}],
  ['AuctionCenterDetails?params={id:12:3}', {name: 'AuctionCenterDetails', params: {id: '12'}}],
  ['AuctionCenterDetails?params={id}', {name: 'AuctionCenterDetails', params: {}}],
  ['AuctionCenterDetails?id=12', undefined],
  ['', undefined],
])('route link "%s"', (link, route) => expect(readRouteLink(link)).toEqual(route))

test('only type 1 with an identifier is a link to an auction', () => {
  const addresses = ['duou://open?type=1&id=88', 'duou://open?type=2&id=88', 'duou://open?type=1', 'https://host/']
  expect(addresses.map(readDeepLink)).toEqual(['88', undefined, undefined, undefined])
})
