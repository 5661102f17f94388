// A seeded walk at random through all that members and staff may do, with the books checked after each deed.
// For a long run: WALK_SEEDS=500 WALK_STEPS=1000, on other seeds WALK_FROM=2000. To walk a road again: WALK_SEED=7.

import {afterAll, beforeAll, expect, test, vi} from 'vitest'
import {Refusal} from '../core/refuse'
import {HalfDone, road} from './asking'
import {brokenRule, tables} from './books'
import {markRecords, type Step, take} from './deed'
import {diceOf} from './dice'
import {fulfilling} from './fulfilling'
import {passing} from './passing'
import {trading} from './trading'
import {openMarket} from './world'
import '../areas'

const {WALK_SEED, WALK_FROM = 1, WALK_SEEDS = 5, WALK_STEPS = 250} = process.env

beforeAll(() => {
  vi.useFakeTimers({toFake: ['Date'], now: new Date('2026-03-05T09:00:00')})
  vi.spyOn(console, 'error').mockImplementation(() => undefined)
})
afterAll(() => {
  vi.useRealTimers()
})

const deeds = [...trading, ...fulfilling, ...passing]

type Fault = {rule: string; first: string; after: number}

/** Each step has a seed of its own, so that it does the same when others are left out. */
async function walk(seed: number, steps: Step[]): Promise<Fault | undefined> {
  openMarket(diceOf(seed))
  road.length = 0
  for (const [after, step] of steps.entries()) {
    markRecords(tables, steps[after - 1]?.seed ?? seed)
    try {
      await take(step, deeds, tables)
    } catch (error) {
      if (error instanceof HalfDone) return {rule: 'a refused request changes nothing', first: error.message, after}
      if (!(error instanceof Refusal)) throw error
    }
    const broken = brokenRule()
    if (broken) return {...broken, after}
  }
  return undefined
}

/** Leaves out what the same fault does without. */
async function shortest(seed: number, steps: Step[], {rule, after}: Fault) {
  let needed = steps.slice(0, after + 1)
  for (let part = needed.length >> 1; part > 0; part >>= 1) {
    for (let at = 0; at < needed.length; ) {
      const fewer = needed.toSpliced(at, part)
      if ((await walk(seed, fewer))?.rule === rule) needed = fewer
      else at += part
    }
  }
  return walk(seed, needed)
}

const seeds = WALK_SEED
  ? [Number(WALK_SEED)]
  : Array.from({length: Number(WALK_SEEDS)}, (_, index) => index + Number(WALK_FROM))

test('whatever members and staff do, the books balance', {timeout: 3_600_000}, async () => {
  for (const seed of seeds) {
    const dice = diceOf(seed)
    const steps = Array.from({length: Number(WALK_STEPS)}, () => ({seed: dice.seed()}))
    const fault = await walk(seed, steps)
    if (!fault) continue
    const {rule, first} = (await shortest(seed, steps, fault)) ?? fault
    expect.fail([`WALK_SEED=${seed} breaks: ${rule}`, first, ...road].join('\n'))
  }
})
