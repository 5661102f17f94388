import {expect, test} from 'vitest'
import {addresses, type Environment, remoteHosts} from './addresses'

test.each<[Environment, string, string, string]>([
  ['3', 'http://web/h5-dev/', 'http://web/h5-dev/', 'http://web/czh5/'],
  ['4', 'http://web/h5-pre/', 'https://web/h5-pre/', 'http://web/czh5/'],
  ['5', 'https://web/h5/', 'https://web/h5/', 'https://web/sjh5/'],
])('the sites of environment %s are all on the web host', (environment, h5Url, h5HttpsUrl, sjh5Url) => {
  const given = addresses(environment, remoteHosts({web: 'https://web'}))
  expect(given).toMatchObject({h5Url, h5HttpsUrl, sjh5Url, imageUrl: 'https://web/'})
})
