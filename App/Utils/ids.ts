const random = (below: number) => Math.floor(Math.random() * below)
const padded = (number: number, length: number) => String(number).padStart(length, '0')

/** A version-4 identifier for channels and files; no secret. */
export const randomUuid = () =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, place =>
    (place === 'x' ? random(16) : 8 + random(4)).toString(16),
  )

let last = {time: 0, counter: 0}

/** The number of a bid at the asset union: "BD", the time, a counter within the millisecond, two random digits. */
export function generateBDId() {
  const time = Date.now()
  last = {time, counter: time === last.time ? (last.counter + 1) % 1000 : 0}
  return `BD${padded(time % 1e9, 9)}${padded(last.counter, 3)}${padded(random(100), 2)}`
}
