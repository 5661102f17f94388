// Every route, as the table of visits opens it. For some only: npm run test:screens -- tests/routes -g 'MyBid|BidDetail'
import type {RouteName} from '@/routes'
import {answerWithNulls} from '../LocalPlatform/core/wire'
import type {Phone} from './support/Phone'
import {expect, test} from './support/test'
import {everyVisit} from './support/visits/all'

const nothingThere = /^暂无(数据|内容|列表)$/

/** Opens the route anew, over a screen that loads nothing: no crash, no "null", and nothing that blocks it. */
async function opens(app: Phone, name: RouteName, params?: object) {
  await app.open(name === 'Disclaimer' ? 'UserDis' : 'Disclaimer')
  await app.open(name, params as never)
  await app.settle()
  await app.isFree()
  await app.seesNo('页面出错了，请返回后重试')
  expect(app.problems, name).toEqual([])
}

for (const [name, visit] of everyVisit) {
  test(`${name} opens with data, without a connection, with nulls and without parameters`, async ({app}) => {
    const params = visit.params?.()
    const emptiness = visit.startsEmpty ? [] : [nothingThere]
    await app.start(visit.as)
    await app.settle()

    await test.step('with data', async () => {
      await opens(app, name, params)
      expect(await app.routeNames()).toContain(name)
      await app.seesNo(...emptiness, '加载失败')
    })

    await test.step('without a connection', async () => {
      await app.page.route(/\/api\//, request => request.abort())
      await opens(app, name, params)
      await app.seesNo(...emptiness)
      await app.page.unrouteAll()
    })

    // A link can open any route without them.
    await test.step('without parameters', () => params && opens(app, name))

    for (const lack of ['values', 'parts'] as const) {
      answerWithNulls(lack)
      await test.step(`with null ${lack}`, () => opens(app, name, params))
    }
  })
}

const atOnce = 40
for (let first = 0; first < everyVisit.length; first += atOnce) {
  test(`a guest can follow a link to any route, from number ${first + 1} on`, async ({app}) => {
    test.slow()
    await app.start()
    for (const [name] of everyVisit.slice(first, first + atOnce)) await test.step(name, () => opens(app, name))
  })
}
