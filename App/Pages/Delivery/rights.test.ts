import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {mayCancelBill, mayEditBill, mayIssueBills, maySendContact} from './rights'

// biome-ignore format: one case a line
test.each<RightCase>([
  ['取消提单', can => mayCancelBill(can), ['buy:contractManager:buyerCancelSetBill']],
  ['添加提单', can => mayIssueBills(can), ['buy:contractManager:addRestSettleBill']],
  ['修改提单', can => mayEditBill(can), ['buy:contractManager:editRestSettleBill']],
  ['a contact person', can => maySendContact('buy', false, can), ['buy:contractManager:editSettlePlanContactInfo']],
  ['a contact person with a changed plan', can => maySendContact('sale', true, can), ['sale:contractManager:editRestSettlePlan']],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
