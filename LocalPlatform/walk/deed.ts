import {type Dice, diceOf, mix} from './dice'

/** Something that a member or the staff may do to one of these records, with figures by the dice. */
export type Deed = {often: number; among: () => readonly unknown[]; act: (subject: never, dice: Dice) => unknown}

export const deed = <Subject>(
  often: number,
  among: () => readonly Subject[],
  act: (subject: Subject, dice: Dice) => unknown,
) => ({often, among, act}) as Deed

const marks = new WeakMap<object, number>()

/** Marks the records that a step has made, so that a later step finds the same ones when others are left out. */
export function markRecords(tables: readonly (readonly object[])[], step: number) {
  for (const [place, rows] of tables.entries()) {
    let made = 0
    for (const row of rows) if (!marks.has(row)) marks.set(row, mix(step, 100 * place + ++made))
  }
}

const markOfText = (text: string) => [...text].reduce((sum, letter) => mix(sum, letter.charCodeAt(0)), 1)

/** What has no mark itself names records that have one, or plain values. */
function markOf(subject: unknown): number {
  if (typeof subject !== 'object' || !subject) return markOfText(String(subject))
  const inner = (value: unknown) =>
    typeof value === 'object' ? (marks.get(value ?? {}) ?? 0) : markOfText(String(value))
  return marks.get(subject) ?? Object.values(subject).reduce((sum: number, value) => mix(sum, inner(value)), 1)
}

/** A step remembers the deed that it drew, and does no other when it is walked again. */
export type Step = {seed: number; drawn?: Deed}

/** Draws one that can be done now, each as often as its number says beside the others'. */
function draw(deeds: Deed[], dice: Dice) {
  const all = deeds.flatMap(one => Array.from({length: one.often}, () => one))
  for (let tries = 0; tries < 30; tries++) {
    const drawn = dice.pick(all)
    if (drawn.among().length > 0) return drawn
  }
  return all[0]!
}

type Tables = readonly (readonly unknown[])[]

/** One in ten is tried on any record of the kind, not only on those that allow it. */
export function take(step: Step, deeds: Deed[], tables: Tables) {
  const {seed} = step
  step.drawn ??= draw(deeds, diceOf(seed))
  const {among, act} = step.drawn
  const allowing = among()
  const any = seed % 10 === 0 ? tables.find(rows => rows.includes(allowing[0])) : undefined
  const subjects = any ?? allowing
  const ranks = subjects.map(subject => mix(seed, markOf(subject)))
  return subjects.length > 0 && act(subjects[ranks.indexOf(Math.min(...ranks))] as never, diceOf(~seed))
}
