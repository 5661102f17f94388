import {everyVisit} from '../support/visits/all'
import {expect, test} from './test'

for (const [name, visit] of everyVisit) {
  test(`${name} opens for a member and for a guest`, async ({launch}) => {
    const params = visit.params?.()
    for (const username of [visit.as ?? 'buyer', undefined]) {
      const phone = await launch({username})
      phone.navigator.openByName(name, params)
      expect(phone.navigator.routes().at(-1)?.name).toBe(name)
      await phone.settle()
      expect.soft(phone.texts()).not.toContain('页面出错了，请返回后重试')
      expect.soft(phone.unheard()).toEqual([])
    }
  })
}
