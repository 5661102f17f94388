// Where the values of a record become text. Any of them may be absent, so none goes into a template as it is.
import {isAbsent, isPresent} from './absent'

export type Printable = string | number | null | undefined

/** The value as text, or `instead` when it is absent. */
export const shown = (value: Printable, instead = '') => (isAbsent(value) ? instead : String(value))

/** The platform writes a quantity now as a number, now as a text of thousandths. */
const plain = (amount: Printable) => (/^\d+\.\d{3}$/.test(String(amount)) ? Number(amount) : amount)

/** "12.5吨", also of "12.500". Without its number the unit is left out too; without its unit the number stands alone. */
export const withUnit = (amount: Printable, unit: Printable) =>
  isAbsent(amount) ? '' : `${plain(amount)}${shown(unit)}`

/** All or nothing: `phrase('余款付款周期', days, '天')` is empty when any part is absent. Phrases nest. */
export const phrase = (...parts: Printable[]) => (parts.some(isAbsent) ? '' : parts.join(''))

/** The parts that are there, with `between` between them: `joined(' | ', catName, goodsName)`. */
export const joined = (between: string, ...parts: (Printable | false)[]) =>
  parts.filter(part => part !== false && isPresent(part)).join(between)
