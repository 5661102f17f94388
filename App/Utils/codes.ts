import {isAbsent} from './absent'

/** A status, type, flag or identifier from the platform, which sends 2 and "2" alike. */
export type Code = number | string

/** Whether the code is one of those wanted, as number or as text. An absent code is none, not even 0. */
export const is = (code: Code | null | undefined, ...wanted: readonly (Code | null | undefined)[]) =>
  !isAbsent(code) && wanted.some(one => String(one) === String(code))

/** The platform's yes and no, in every field that ends in `Flag` and in many others. Some write 0 for no. */
export const Flag = {yes: 1, no: 2} as const

export const isYes = (flag: Code | null | undefined) => is(flag, Flag.yes)

/** The entry for a code in a table such as `{[Status.paid]: '已支付'}`; nothing for an absent or unknown code. */
export const byCode = <Entry>(code: Code | null | undefined, table: Readonly<Partial<Record<Code, Entry>>>) =>
  !isAbsent(code) && Object.hasOwn(table, code) ? table[code] : undefined

/** The code's name in its table, to `switch` on or to look up: `nameOf('2', Bank)` is "chouzhou". */
export const nameOf = <Name extends string>(code: Code | null | undefined, codes: Readonly<Record<Name, Code>>) =>
  (Object.keys(codes) as Name[]).find(name => is(code, codes[name]))
