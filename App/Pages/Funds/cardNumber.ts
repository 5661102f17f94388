import {type Printable, shown} from '@/Utils/words'

/** All that is ever shown of a card's number. */
export const lastFour = (number: Printable) => shown(number).slice(-4)

/** Of any bank: how many digits an enterprise's account has, and whether it is written with hyphens, is the bank's choice. */
export const isAccountNumber = (number = '') => /^\d(-?\d)+$/.test(number)
