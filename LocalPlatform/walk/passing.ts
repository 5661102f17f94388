// What the staff decide, and what time does.

import {clock, day, hour} from '../core/clock'
import {offers} from '../core/dev'
import {staff} from './asking'
import {deed} from './deed'

const waiting = () => offers.flatMap(offer => (offer.waiting?.() ?? []).map(subject => ({offer, subject})))

export const passing = [
  deed(8, waiting, ({offer: {says, name, buttons, inputs = {}}, subject}, dice) => {
    const [verdict, press] = dice.pick(Object.entries(buttons))
    return staff(`${says}: ${verdict} ${name?.(subject)}`, () => press(subject, inputs))
  }),
  deed(
    4,
    () => [hour, hour, 3 * hour, 3 * hour, 9 * hour, day, 4 * day],
    ms => staff(`${ms / hour} hours pass`, () => clock.advance(ms)),
  ),
]
