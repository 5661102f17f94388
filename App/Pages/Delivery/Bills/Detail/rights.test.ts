import {expect, test} from 'vitest'
import {BillCancel, type SettleBill} from '@/Service/records/bill'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {mayAnswerCancellation, mayObjectAsSeller, mayShip} from './rights'

// biome-ignore format: one case a line
test.each<RightCase>([
  ['更多', can => mayObjectAsSeller(can), ['sale:dissentManager:addRestDisManage']],
  ['发货', can => mayShip(can), ['sale:contractManager:deliverCargo']],
  ['answering a cancellation', can => mayAnswerCancellation({cancelStatus: BillCancel.asked} as SettleBill, can), ['sale:contractManager:sellerCancelSetBill']],
  ['a cancellation nobody asked for', can => mayAnswerCancellation({} as SettleBill, can), 'never'],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
