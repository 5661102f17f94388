/** A series with its own axis, which runs from `min` to `max`. A null is a label without a value. */
export type Plot = {name: string; axisName: string; color: string; values: (number | null)[]; min: number; max: number}

type Point = {x: number; y: number}

/** Every axis has as many equal steps, so that the ticks of two line up. */
export const steps = 5

/** The texts of an axis, from the bottom up. Only small steps have a decimal. */
export function ticksOf({min, max}: Plot) {
  const rise = (max - min) / steps
  const decimals = rise < 10 ? 1 : 0
  return Array.from({length: steps + 1}, (_, step) => String(Number((min + rise * step).toFixed(decimals))))
}

/** How far up its axis a value stands, from 0 to 1. */
export const shareOf = ({min, max}: Plot, value: number) => (max > min ? Math.max(0, (value - min) / (max - min)) : 0)

/** A smooth path that is level at each peak and dip, so that it never swings beyond a value. */
export function curveThrough(points: Point[]) {
  function slope(index: number) {
    const here = points[index]!
    const [before = here, after = here] = [points[index - 1], points[index + 1]]
    const [into, onward] = [here.y - before.y, after.y - here.y]
    return into * onward > 0 ? (2 * into * onward) / (into + onward) : 0
  }
  return points
    .map(({x, y}, index) => {
      const from = points[index - 1]
      if (!from) return `M${x} ${y}`
      const third = (x - from.x) / 3
      return `C${from.x + third} ${from.y + slope(index - 1) / 3} ${x - third} ${y - slope(index) / 3} ${x} ${y}`
    })
    .join('')
}

/** The shape between that curve and the floor. */
export const areaUnder = (points: Point[], floor: number) =>
  points[0] ? `${curveThrough(points)}V${floor}H${points[0].x}Z` : ''
