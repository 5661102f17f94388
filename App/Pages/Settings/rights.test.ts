import {expect, test} from 'vitest'
import type {UserInfo} from '@/Service/records/user'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {mayCancelAccount} from './rights'

// biome-ignore format: one case a line
test.each<RightCase>([
  ['注销账户', can => mayCancelAccount({usrRoleType: 1} as UserInfo, can), ['member:cancelApply:save', 'member:cancelApply:deleteCancelApply']],
  ['注销账户, for a sub-account', can => mayCancelAccount({usrRoleType: 2} as UserInfo, can), 'never'],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
