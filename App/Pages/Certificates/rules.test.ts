import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {mayAdd, mayChange, mayDelete, statusTag} from './rules'

const at = (licStatus: number) => ({entLicenseId: 1, licStatus})

test.each<RightCase>([
  ['adding', mayAdd, ['member:certMag:commitLicense']],
  ['deleting', can => mayDelete(at(3), can), ['member:certMag:delLicense']],
  ['deleting the business licence', can => mayDelete({...at(3), licType: 2}, can), 'never'],
  ['changing', can => mayChange(at(1), can), ['member:certMag:updateLicense']],
  ['anything on a deleted one', can => mayDelete(at(4), can) || mayChange(at(4), can), 'never'],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))

test('an unknown state reads as deleted', () => {
  expect([1, 2, 3, 4, 9].map(status => statusTag(at(status)).text)).toEqual([
    '待审核',
    '已通过',
    '已驳回',
    '已删除',
    '已删除',
  ])
})
