import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {mayMarkAllRead} from './rights'

// biome-ignore format: one case a line
test.each<RightCase>([
  ['一键已读', can => mayMarkAllRead(can), ['member:myLetter:setAllMessageReaded']],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
