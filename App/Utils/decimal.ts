// Quantities are summed and compared in thousandths and money in fen, so that 0.1 + 0.2 is 0.3.

export type Numeric = number | string | null | undefined

/** Shifts the point in the number's text, where 1.005 × 100 would give 100.49999…; halves go away from zero. */
function scaled(value: Numeric, decimals: number) {
  const number = Number(value) || 0
  const [digits, exponent] = Math.abs(number).toExponential(14).split('e')
  return Math.sign(number) * Math.round(Number(`${digits}e${Number(exponent) + decimals}`)) || 0
}

/** An empty or unreadable value counts as 0. */
export const toThousandths = (quantity: Numeric) => scaled(quantity, 3)
export const toFen = (money: Numeric) => scaled(money, 2)

export const roundTo = (value: Numeric, decimals: number) => scaled(value, decimals) / 10 ** decimals

export const sumQuantities = (quantities: Numeric[]) =>
  quantities.reduce<number>((sum, quantity) => sum + toThousandths(quantity), 0) / 1000

export const sumMoney = (amounts: Numeric[]) => amounts.reduce<number>((sum, money) => sum + toFen(money), 0) / 100

export const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)
