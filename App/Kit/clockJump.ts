import {reread} from '@/State/focus'

/** `performance.now()` keeps its pace when the phone corrects its clock. Alone it won't do: it may sleep with the phone. */
const drift = () => Date.now() - performance.now()

let known = drift()

/** Called by whatever counts down to a time of the clock. When that has been put right, the time left is read anew. */
export function mindClock() {
  const now = drift()
  if (Math.abs(now - known) > 1000) reread()
  known = now
}
