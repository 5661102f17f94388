// The platform sends null for what a record lacks. The app knows only one way to lack something: the field is missing.

/**
 * Stands for a success without data. It reads as an empty list and as a record without fields, so neither
 * kind of caller crashes on it; one that must tell it apart compares with it.
 */
export const noData: unknown = Object.freeze([])

export type Absent = null | undefined | ''

/** Missing, null, the empty text, or a sum with something missing in it. 0 and false are values. */
export const isAbsent = (value: unknown): value is Absent => value == null || value === '' || Number.isNaN(value)

export const isPresent = <Value>(value: Value): value is Exclude<Value, Absent> => !isAbsent(value)

/** Names the fields that came as null. As a symbol it survives `{...record}` and is seen by nothing else. */
const cameAsNull = Symbol('cameAsNull')

type Fields = {[field: string]: unknown; [cameAsNull]?: string[]}

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype

/** What has arrived, without its null fields at any depth, so that defaults apply. A list keeps its places. */
export function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutNulls)
  if (!isRecord(value)) return value ?? undefined
  const fields = Object.entries(value)
  const record: Fields = Object.fromEntries(
    fields.filter(([, field]) => field !== null).map(([name, field]) => [name, withoutNulls(field)]),
  )
  const nulls = Object.keys(value).filter(name => value[name] === null)
  if (nulls.length > 0) record[cameAsNull] = nulls
  return record
}

/** The value of a JSON text from outside, without nulls; nothing when the text is no JSON. */
export function readJson(text: string | null | undefined): unknown {
  try {
    return withoutNulls(JSON.parse(text ?? ''))
  } catch {
    return undefined
  }
}

/** A record that goes back to the platform, changed or not, has its nulls again. */
export const writeJson = (value: unknown) => JSON.stringify(value, (_, part) => withNulls(part))

function withNulls(value: unknown) {
  if (!isRecord(value) || !value[cameAsNull]) return value
  return {...Object.fromEntries(value[cameAsNull].map(name => [name, null])), ...value}
}
