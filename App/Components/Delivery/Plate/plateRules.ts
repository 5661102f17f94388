import {clamp} from '@/Utils/decimal'

/** Seven cells, and an eighth for a new-energy plate. The next key writes into the cell at `cursor`. */
export type PlateEntry = {cells: string[]; cursor: number}

export const newEnergyCell = 7

const provinces = '京津沪渝苏浙豫粤川陕冀辽吉皖闽鄂湘鲁晋黑赣贵甘琼云青蒙藏宁桂新'

/** The keyboard's two pages, row by row. The last row leaves room for the delete key and "确定". */
const provinceRows = [0, 9, 18, 27].map(start => [...provinces.slice(start, start + 9)])
const characterRows = ['1234567890', 'ABCDEFGHJK', 'LMNOPQRSTU', 'VWXYZ'].map(row => [...row])

export const keyRows = (cursor: number) => (cursor === 0 ? provinceRows : characterRows)

/** The province is followed by a letter; after that an O could be taken for a 0. */
export const isKeyDisabled = (key: string, cursor: number) => (cursor === 1 ? /\d/.test(key) : key === 'O')

/** A cell never written holds a blank, so that a plate with a cell skipped is refused instead of closing up. */
export function startEntry(plate: string): PlateEntry {
  const cells = [...plate.padEnd(newEnergyCell)]
  return {cells: cells.length === newEnergyCell ? [...cells, ''] : cells, cursor: 0}
}

const write = ({cells, cursor}: PlateEntry, key: string, step: number): PlateEntry => ({
  cells: cells.map((cell, index) => (index === cursor ? key : cell)),
  cursor: clamp(cursor + step, 0, cells.length - 1),
})

export const typeKey = (entry: PlateEntry, key: string) => write(entry, key, 1)
export const erase = (entry: PlateEntry) => write(entry, '', -1)

export const plateOf = ({cells}: PlateEntry) => cells.slice(0, newEnergyCell + 1).join('')

const start = `^[${provinces}使领A-Z][A-Z]`
const ordinary = new RegExp(`${start}[A-Z0-9]{4}[A-Z0-9挂学警港澳]$`)
const newEnergy = new RegExp(`${start}(\\d{5}[A-Z]|[A-Z][A-HJ-NP-Z0-9]\\d{4})$`)

/** What is wrong with a plate, if anything. */
export function plateFault(plate: string) {
  if (plate.length === 8) return newEnergy.test(plate) ? undefined : '新能源车牌号错误'
  return ordinary.test(plate) ? undefined : '车牌号错误'
}
