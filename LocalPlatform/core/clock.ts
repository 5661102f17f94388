import {unattended} from './faults'
import {onReset} from './store'

export const second = 1000
export const minute = 60 * second
export const hour = 60 * minute
export const day = 24 * hour

let aheadAtStart = 0
let ahead = 0
onReset(() => {
  ahead = aheadAtStart
})

const followers: (() => void)[] = []

/** The platform's one source of time. */
export const clock = {
  now: () => Date.now() + ahead,

  /** From the next reset on the platform starts at this hour of the present day, whatever the time is. */
  startAt(hourOfDay: number) {
    aheadAtStart = new Date().setHours(hourOfDay, 0, 0, 0) - Date.now()
  },

  advance(ms: number) {
    ahead += ms
    clock.settle()
  },

  /** For what happens by time alone. It runs before each request, after `advance`, and a few times a second. */
  follow(catchUp: () => void) {
    followers.push(catchUp)
  },

  settle() {
    for (const catchUp of followers) unattended(catchUp)
  },
}

/** "2026-03-05 08:07:06" in local time, as the platform writes times. */
export function timeText(ms = clock.now()) {
  return new Date(ms - new Date(ms).getTimezoneOffset() * minute).toISOString().slice(0, 19).replace('T', ' ')
}

export const dayText = (ms = clock.now()) => timeText(ms).slice(0, 10)

const habits: {every: number; act: () => void}[] = []

/** What other members do now and then while a developer runs the platform; never in tests. */
export function nowAndThen(every: number, act: () => void) {
  habits.push({every, act})
}

export function startHabits() {
  for (const {every, act} of habits) setInterval(() => unattended(act), every).unref()
}

export const daysAgo = (days: number) => clock.now() - days * day
