import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {changesAllowed} from './rights'

// biome-ignore format: one case a line
test.each<RightCase>([
  ['addresses: add', can => changesAllowed('addresses', can).add, ['member:myUsual:insertUsualAddress']],
  ['addresses: change', can => changesAllowed('addresses', can).change, ['member:myUsual:updateUsualAddress']],
  ['addresses: makeDefault', can => changesAllowed('addresses', can).makeDefault, ['member:myUsual:defaultUsualAddress']],
  ['addresses: delete', can => changesAllowed('addresses', can).delete, ['member:myUsual:deleteUsualAddress']],
  ['contacts: add', can => changesAllowed('contacts', can).add, ['member:conMag:insertEnterpriseOrdinaryContact']],
  ['contacts: change', can => changesAllowed('contacts', can).change, ['member:conMag:updateEnterpriseContact']],
  ['contacts: makeDefault', can => changesAllowed('contacts', can).makeDefault, ['member:conMag:setDefaultContact']],
  ['contacts: delete', can => changesAllowed('contacts', can).delete, ['member:conMag:deleteEnterpriseContact']],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
