/*
 * Checks which rights automatic review asks for, and that a sub-account or an account without
 * traders gets it with no right at all.
 */
import {expect, test} from 'vitest'
import type {UserInfo} from '@/Service/records/user'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {maySetAutomaticReview} from './rights'

/**
 * In both arguments 1 meets the condition and 2 fails it.
 */
const user = (usrRoleType: number, traderManagement: number) => ({usrRoleType, traderManagement}) as UserInfo

// biome-ignore format: one case a line
test.each<RightCase>([
  ['automatic review', can => maySetAutomaticReview(user(1, 1), can), ['base:permissions:setAutoCheck']],
  ['automatic review, for a sub-account', can => maySetAutomaticReview(user(2, 1), can), 'never'],
  ['automatic review, without traders', can => maySetAutomaticReview(user(1, 2), can), 'never'],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
