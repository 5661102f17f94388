// Heaps and stacks of goods, drawn into a square of 400 whose ground lies at about 345.

/** A number between the two, from the picture's own sequence. */
export type Dice = (low: number, high: number) => number

/** From the highlight to the deepest shadow. */
type Metal = [string, string, string, string]

export const metals = {
  steel: ['#E3EAF1', '#9AA9B9', '#5D6C7D', '#27313D'],
  rust: ['#DDA778', '#A9683F', '#70412A', '#33211A'],
  copper: ['#FFD9B8', '#EE9254', '#B5531F', '#54230D'],
  brass: ['#FFF1B8', '#E2BB4E', '#A17A1E', '#4D3A10'],
  aluminium: ['#FFFFFF', '#D3DCE5', '#97A5B4', '#566373'],
} satisfies Record<string, Metal>

type MetalName = keyof typeof metals

const times = (count: number, draw: (index: number) => string) =>
  Array.from({length: count}, (_, i) => draw(i)).join('')
const at = (x: number, y: number, content: string, turn = 0) =>
  `<g transform="translate(${Math.round(x)} ${Math.round(y)}) rotate(${Math.round(turn)})">${content}</g>`
const weathered = (dice: Dice, rustShare: number): MetalName => (dice(0, 1) < rustShare ? 'rust' : 'steel')

/** Pieces thrown on a mound, the lower ones over the higher. */
function heap(dice: Dice, count: number, shadow: string, piece: () => string, tilt = 40) {
  const pieces = times(count, index => {
    const depth = Math.sqrt((index + 1) / count)
    return at(200 + dice(-1, 1) * depth * 200, 135 + depth * 205, piece(), dice(-tilt, tilt))
  })
  return `<path d="M-20 352Q90 270 170 150q30-30 60 0Q310 270 420 352z" fill="${shadow}"/>${pieces}`
}

/** Rows that narrow towards the top. */
function stack(rows: number, widest: number, stepX: number, stepY: number, piece: () => string) {
  return times(rows, row =>
    times(widest - row, place =>
      at(185 + (place - (widest - row - 1) / 2) * stepX, 352 - (row + 0.5) * stepY, piece()),
    ),
  )
}

function beam(dice: Dice) {
  const metal = weathered(dice, 0.45)
  const [light, middle, dark, deep] = metals[metal]
  const half = Math.round(dice(42, 78))
  const along = `h${2 * half}`
  return `<path d="M${-half} -13${along}v33H${-half}z" fill="${deep}" opacity=".55"/>
    <path d="M${-half} -13${along}v26H${-half}z" fill="${dark}"/>
    <path d="M${-half} -7${along}" stroke="${deep}" stroke-width="5" opacity=".6"/>
    <path d="M${-half} -16${along}l6 7H${6 - half}zM${-half} 8${along}l6 7H${6 - half}z" fill="url(#${metal})" stroke="${middle}"/>
    <path d="M${half - 6} -14h16M${half + 2} -14v27M${half - 6} 13h16" stroke="${light}" stroke-width="3.5"/>`
}

function plate(dice: Dice) {
  const metal = weathered(dice, 0.25)
  const [wide, high] = [dice(30, 62), dice(12, 26)].map(Math.round) as [number, number]
  const shape = `M${-wide} ${high}L${12 - wide} ${-high}H${wide}L${wide - Math.round(dice(4, 36))} ${high}z`
  const hole = dice(0, 1) < 0.35 ? `<ellipse rx="9" ry="6" fill="${metals[metal][3]}"/>` : ''
  return `<path d="${shape}" transform="translate(1 5)" fill="${metals[metal][3]}"/>
    <path d="${shape}" fill="url(#${metal})" stroke="${metals[metal][0]}" stroke-opacity=".6"/>${hole}`
}

function bar(dice: Dice) {
  const [light, middle, dark, deep] = metals[weathered(dice, 0.4)]
  const half = Math.round(dice(40, 80))
  const line = (y: number, paint: string) => `<path d="M${-half} ${y}H${half}" ${paint}/>`
  return (
    line(2, `stroke="${deep}" stroke-width="11" stroke-linecap="round"`) +
    line(0, `stroke="${middle}" stroke-width="8" stroke-linecap="round"`) +
    line(-2, `stroke="${light}" stroke-width="2"`) +
    line(0, `stroke="${dark}" stroke-width="9" stroke-dasharray="2 5"`)
  )
}

function curl(dice: Dice, [light, middle, dark]: Metal) {
  const path = `M-24 0${'c13-19 19 13 7 11s-3-13 2-11'.repeat(Math.round(dice(3, 6)))}`
  return `<g fill="none"><path d="${path}" stroke="${dark}" stroke-width="5"/>
    <path d="${path}" stroke="${dice(0, 1) < 0.5 ? light : middle}" stroke-width="2.2"/></g>`
}

function hank(dice: Dice) {
  const loops = times(7, index => {
    const [x, y, radius] = [dice(-5, 5), dice(-5, 5), dice(34, 46)].map(Math.round)
    return `<ellipse cx="${x}" cy="${y}" rx="${radius}" ry="24" stroke="${metals.copper[[2, 1, 2, 1, 0, 1, 0][index]!]}"/>`
  })
  return `<g fill="none" stroke-width="2.4"><ellipse cy="2" rx="40" ry="24" stroke="${metals.copper[3]}" stroke-width="15"/>${loops}</g>`
}

/** A tube seen from its end, running away to the upper right. */
function tube(metal: MetalName, radius: number, bore: number, length: number) {
  const [light, middle, dark, deep] = metals[metal]
  const body = `<rect x="${-radius}" y="${-radius}" width="${length + 2 * radius}" height="${2 * radius}" rx="${radius}" fill="url(#${metal})"/>`
  const windings = times(
    Math.floor((radius - bore) / 7),
    turn => `<circle r="${bore + 6 + turn * 7}" fill="none" stroke="${dark}" opacity=".55"/>`,
  )
  return `${at(0, 0, body, -24)}<circle r="${radius - 1}" fill="${middle}" stroke="${light}" stroke-width="2"/>${windings}
    <circle r="${bore}" fill="${deep}"/><path d="M${-bore} 0a${bore} ${bore} 0 0 0 ${2 * bore} 0q${-bore} ${bore} ${-2 * bore} 0" fill="${dark}"/>`
}

const strap = '<path d="M0-25V-63M22 12l33 19M-22 12l-33 19" stroke="#1E68D3" stroke-width="7"/>'

function bale(dice: Dice) {
  const metal = weathered(dice, 0.35)
  const [light, middle, dark, deep] = metals[metal]
  const folds = times(26, () => {
    const [x, y, bend, run] = [dice(-42, 16), dice(-28, 28), dice(-9, 9), dice(12, 26)].map(Math.round)
    const colour = [light, deep, dark, deep, metals.rust[1], '#5B8BC4'][Math.floor(dice(0, 6))]
    return `<path d="M${x} ${y}q8 ${bend} ${run} 1" stroke="${colour}"/>`
  })
  return `<path d="M-45-35l24-14h90l-24 14z" fill="${light}"/><path d="M45-35l24-14v70l-24 14z" fill="${deep}"/>
    <rect x="-45" y="-35" width="90" height="70" rx="4" fill="${middle}" stroke="${deep}" stroke-width="2"/>
    <g fill="none" stroke-width="3" stroke-linecap="round">${folds}</g>`
}

function ingot() {
  const [light, , dark, deep] = metals.aluminium
  return `<path d="M27-16l62-30 8 32-62 30z" fill="${dark}"/><path d="M-27-16l62-30h54l-62 30z" fill="${light}" stroke="${dark}" stroke-width=".6"/>
    <path d="M-35 16l8-32h54l8 32z" fill="url(#aluminium)" stroke="${deep}"/><path d="M-12 1h24" stroke="${dark}" stroke-width="3"/>`
}

function machine(dice: Dice) {
  const paint = ['#2F7F86', '#2B64B5', '#4C7A4F'][Math.floor(dice(0, 3))]
  return `<path d="M48 318h304v30H48z" fill="#27313D"/><rect x="36" y="160" width="328" height="166" rx="10" fill="url(#aluminium)"/>
    <path d="M36 282h328v34a10 10 0 0 1-10 10H46a10 10 0 0 1-10-10zM46 140h74v142H36V150a10 10 0 0 1 10-10z" fill="${paint}"/>
    <rect x="134" y="180" width="146" height="84" rx="6" fill="#1D2733"/><path d="M134 198h26v48h-26zM160 214h84v16h-84zM250 204h30v36h-30z" fill="url(#steel)"/>
    <path d="M196 180h30l-44 84h-30z" fill="#fff" opacity=".13"/><rect x="294" y="176" width="56" height="92" rx="5" fill="#27313D"/>
    <path d="M301 184h42v30h-42z" fill="#7FD0F0"/>${times(8, key => `<circle cx="${306 + (key % 4) * 11}" cy="${228 + Math.floor(key / 4) * 12}" r="3.4" fill="#D3DCE5"/>`)}
    <circle cx="336" cy="256" r="6" fill="#E3291E"/><path d="M54 172h48M54 184h48M54 196h48M54 208h48" stroke="#000" stroke-width="4" opacity=".25"/>
    <path d="M66 256l12-22 12 22z" fill="#F9C23D"/><path d="M330 160v-20" stroke="#566373" stroke-width="4"/><rect x="324" y="122" width="12" height="20" rx="3" fill="#F9A93D"/>`
}

export const motifs = {
  beams: dice => heap(dice, 42, metals.steel[3], () => beam(dice), 32),
  plates: dice => heap(dice, 64, metals.steel[3], () => plate(dice), 28),
  rebar: dice => heap(dice, 110, metals.steel[3], () => bar(dice), 34),
  turnings: dice => heap(dice, 190, metals.steel[3], () => curl(dice, metals[weathered(dice, 0.15)]), 180),
  brass: dice => heap(dice, 190, metals.brass[3], () => curl(dice, metals.brass), 180),
  copper: dice => heap(dice, 34, metals.copper[3], () => hank(dice), 30),
  pipes: dice => stack(5, 6, 52, 45, () => tube(weathered(dice, 0.3), 26, 20, dice(85, 105))),
  copperPipes: dice => stack(7, 9, 36, 31, () => tube('copper', 18, 14, dice(90, 110))),
  coils: dice => stack(2, 2, 132, 116, () => tube('steel', 65, 24, dice(58, 72)) + strap),
  bales: dice => stack(3, 4, 92, 70, () => bale(dice)),
  ingots: () => stack(5, 5, 70, 33, ingot),
  machine,
} satisfies Record<string, (dice: Dice) => string>

export type Motif = keyof typeof motifs
