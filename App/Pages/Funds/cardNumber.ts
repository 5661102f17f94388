import {type Printable, shown} from '@/Utils/words'

/** All that is ever shown of a card's number. */
export const lastFour = (number: Printable) => shown(number).slice(-4)
