// What the platform's staff and the other members do, as the page `/dev` offers it to a developer.
import {clock, day, hour, minute, timeText} from './clock'

/** The page's sections, in order. */
export const areas = [
  'Membership',
  'Publishing',
  'Auctions',
  'Market',
  'Contracts',
  'Disputes',
  'Money',
  'Enterprise',
  'Home and messages',
  'Login',
  'Platform',
] as const

type Area = (typeof areas)[number]

export type Inputs = Record<string, string | number>

/** A button's answer is shown when it is a text or a picture; anything else reads "Done". */
type Move<Subject, Given> = {
  /** The records of which one is chosen. */
  among?: () => readonly Subject[]
  /** Or the records that await a decision: each gets the buttons, at the top of the page. */
  waiting?: () => readonly Subject[]
  /** Tells a record from the others. */
  name?: (subject: Subject) => string
  /** What can be typed, with examples; a number stays a number. */
  inputs?: Given
  buttons: Record<string, (subject: Subject, inputs: Given) => unknown>
}

export type Offer = Move<unknown, Inputs> & {area: Area; says: string}

export const offers: Offer[] = []

export function offer<Subject, Given extends Inputs>(area: Area, says: string, move: Move<Subject, Given>) {
  offers.push({area, says, ...move} as Offer)
}

export const readings: {title: string; lines: () => string[]}[] = []

/** Shows at the top of the page what would otherwise reach a member's phone or desk. */
export function display(title: string, lines: () => string[]) {
  readings.push({title, lines})
}

display('Time on the platform', () => [timeText()])

offer('Platform', 'Move the clock ahead by', {
  buttons: {
    'A minute': () => clock.advance(minute),
    'An hour': () => clock.advance(hour),
    'A day': () => clock.advance(day),
    '30 days': () => clock.advance(30 * day),
  },
})
