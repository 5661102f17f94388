type Point = [x: number, y: number]

const width = 200
const height = 76

/** Part of an ellipse; angles in degrees, clockwise from the right. */
function arc(x: number, y: number, radiusX: number, radiusY: number, from: number, to: number): Point[] {
  return Array.from({length: 17}, (_, step) => {
    const angle = ((from + ((to - from) * step) / 16) * Math.PI) / 180
    return [x + radiusX * Math.cos(angle), y + radiusY * Math.sin(angle)]
  })
}

/** Each digit as one stroke of a pen, in a box of 10 by 18. */
// biome-ignore format: one digit a line
const strokes: Point[][] = [
  arc(5, 9, 5, 9, 0, 360),
  [[2, 4], [6, 0], [6, 18]],
  [...arc(5, 5, 4.6, 5, 190, 390), [0, 18], [10, 18]],
  [...arc(4.6, 4.2, 4.4, 4.2, 205, 450), ...arc(4.6, 13.2, 5, 4.8, 270, 515)],
  [[10.5, 13], [0, 13], [8, 0], [8, 18]],
  [[9, 0], [2, 0], ...arc(4.6, 12.4, 5.2, 5.6, 230, 510)],
  [[7, 0], ...arc(5, 13, 5, 5, 205, 565)],
  [[0, 0], [10, 0], [3, 18]],
  [...arc(5, 4, 4.2, 4, 90, 450), ...arc(5, 13, 5, 5, 270, 630)],
  [[3, 18], ...arc(5, 5, 5, 5, 25, 385)],
]

const wobble = (most: number) => (Math.random() * 2 - 1) * most

/** A GIF of four digits, each a little askew, with a line through them. */
export function captchaPicture(digits: string) {
  const ink = new Float32Array(width * height)
  for (const [index, digit] of [...digits].entries()) {
    const [left, top, slant] = [22 + index * 44, 16 + wobble(6), wobble(0.5)]
    const placed = strokes[Number(digit)]!.map(([x, y]): Point => [left + x * 2.4 + (y - 9) * slant, top + y * 2.4])
    draw(ink, placed, 2.8)
  }
  const phase = wobble(Math.PI)
  draw(
    ink,
    Array.from({length: 21}, (_, step) => [step * 10, 38 + 16 * Math.sin(phase + step / 3)]),
    0.3,
  )
  return gif(ink)
}

function draw(ink: Float32Array, points: Point[], radius: number) {
  for (const [index, [toX, toY]] of points.slice(1).entries()) {
    const [fromX, fromY] = points[index]!
    const [spanX, spanY] = [toX - fromX, toY - fromY]
    for (let pixel = 0; pixel < ink.length; pixel++) {
      const x = (pixel % width) - fromX
      const y = Math.floor(pixel / width) - fromY
      const along = Math.min(1, Math.max(0, (x * spanX + y * spanY) / (spanX ** 2 + spanY ** 2) || 0))
      const distance = Math.hypot(x - along * spanX, y - along * spanY)
      ink[pixel] = Math.max(ink[pixel]!, Math.min(1, radius + 0.5 - distance))
    }
  }
}

const paper = [0xdd, 0xea, 0xfd]
const pen = [0x12, 0x4a, 0xa3]

/** With 128 colours and the code table cleared before it outgrows a byte, each pixel is one byte: no compression. */
function gif(ink: Float32Array) {
  const [clear, end] = [128, 129]
  const size = [width, 0, height, 0]
  const palette = Array.from({length: 128}, (_, shade) =>
    paper.map((from, part) => from + ((pen[part]! - from) * shade) / 127),
  )
  const bytes = [...Buffer.from('GIF89a'), ...size, 0xf6, 0, 0, ...palette.flat(), 0x2c, 0, 0, 0, 0, ...size, 0, 7]
  for (let start = 0; start < ink.length; start += 100) {
    const shades = ink.slice(start, start + 100).map(share => Math.round(share * 127))
    bytes.push(shades.length + 1, clear, ...shades)
  }
  return Uint8Array.from([...bytes, 1, end, 0, 0x3b])
}
