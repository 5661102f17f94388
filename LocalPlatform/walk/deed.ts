import type {Dice} from './dice'

/** Something that a member or the staff may do to one of these records, with figures by the dice. */
export type Deed = {often: number; among: () => readonly unknown[]; act: (subject: never, dice: Dice) => unknown}

export const deed = <Subject>(
  often: number,
  among: () => readonly Subject[],
  act: (subject: Subject, dice: Dice) => unknown,
) => ({often, among, act}) as Deed

/** One that can be done now, as often as its number says beside the others'; the next roll where there is no record. */
export function drawDeed(deeds: Deed[], dice: Dice) {
  const all = deeds.flatMap(one => Array.from({length: one.often}, () => one))
  for (let tries = 0; tries < 30; tries++) {
    const {among, act} = dice.pick(all)
    const subjects = among()
    if (subjects.length > 0) return () => act(dice.pick(subjects) as never, dice)
  }
  return () => undefined
}
