// How answers and pushes go out: with null for what a record lacks, as a real server writes them.
import {onReset} from './store'

/**
 * - `values`: every name, text, time, quantity and sum is null; rows and inner records stay, so that they are drawn.
 * - `parts`: inner records and lists are null too, a page's `content` among them.
 */
type Lack = 'values' | 'parts'

let lacking: Lack | undefined
let codesAsTexts = false

onReset(() => {
  lacking = undefined
  codesAsTexts = false
})

/** From now on answers and pushes hold only what identifies a record and says its state; the rest is null. */
export function answerWithNulls(lack: Lack = 'values') {
  lacking = lack
}

/** From now on every status, type and flag goes out as a text of digits. */
export function answerCodesAsTexts() {
  codesAsTexts = true
}

const code = /^(status|type|state|is[A-Z]\w*|enoughTicket|applicant)$|(Status|Type|Flag|State|Way|Acc|Confirm)$/
const neverLacking = /(^id|Id|Code|^token|^result|^total|^pageCount)$/
const rights = /^(directory|menu|specialButton|interface|premiumMember|tree)List$/

function field(name: string, value: unknown) {
  if (typeof value === 'object') return rights.test(name) ? value : lacking === 'parts' ? null : onWire(value)
  if (code.test(name)) return codesAsTexts && typeof value === 'number' ? String(value) : (value ?? null)
  return lacking && typeof value !== 'boolean' && !neverLacking.test(name) ? null : (value ?? null)
}

export function onWire(data: unknown): unknown {
  if (Array.isArray(data)) return data.map(onWire)
  if (typeof data !== 'object' || data === null) return data ?? null
  return Object.fromEntries(Object.entries(data).map(([name, value]) => [name, field(name, value)]))
}
