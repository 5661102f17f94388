import {routes} from '@/routes'
import type {RouteName} from '@/State/routeNames'
import {expect, test} from './support/test'

const names = Object.keys(routes) as RouteName[]

// A link can open any route, for anyone, without its parameters.
for (const username of ['buyer', undefined]) {
  test(`every route opens without parameters for ${username ?? 'a guest'}`, async ({app}) => {
    test.setTimeout(60_000 + names.length * 5000)
    await app.start(username)
    for (const name of names) {
      await test.step(name, async () => {
        await app.open(name)
        await app.settle()
        await app.isFree()
        expect(app.problems, name).toEqual([])
        await app.seesNo('页面出错了，请返回后重试')
        await app.open('Footer', {index: 0})
      })
    }
  })
}
