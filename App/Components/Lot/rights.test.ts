import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {maySubscribe} from './rights'

// biome-ignore format: one case a line
test.each<RightCase>([
  ['subscribing', can => maySubscribe(can), ['member:subscription:subThis']],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
