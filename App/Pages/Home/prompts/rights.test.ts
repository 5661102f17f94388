import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {mayUpdateNow} from './rights'

// biome-ignore format: one case a line
test.each<RightCase>([
  ['立即更新', can => mayUpdateNow(can), ['member:certInfo:removeRepeatNotify']],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
