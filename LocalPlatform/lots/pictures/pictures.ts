import {publicAddresses} from '../../core/addressBook'
import {site, svgResponse} from '../../core/site'
import {type Dice, type Motif, metals, motifs} from './motifs'

/** Each `variant` is another heap under another sky, and always the same one. */
export const goodsPicture = (motif: Motif, variant: number) =>
  `${publicAddresses.imageUrl}goods/${motif}/${variant}.svg`

export const licencePicture = `${publicAddresses.imageUrl}goods/licence.svg`

function diceFrom(seed: number): Dice {
  let state = (seed * 7919 + 13) % 2147483647
  return (low, high) => {
    state = (state * 48271) % 2147483647
    return low + (state / 2147483647) * (high - low)
  }
}

const gradient = (id: string, colours: readonly string[]) =>
  `<linearGradient id="${id}" x2="0" y2="1">${colours
    .map((colour, index) => `<stop offset="${index / (colours.length - 1)}" stop-color="${colour}"/>`)
    .join('')}</linearGradient>`

const square = (content: string) =>
  svgResponse(`<svg xmlns="http://www.w3.org/2000/svg" width="800" height="800" viewBox="0 0 400 400">${content}</svg>`)

const skies = [
  ['#8FBDEE', '#EAF3FC'],
  ['#A9BFDB', '#FBE9D2'],
  ['#B4CBDD', '#F3F6F8'],
]

/** A shed and a gantry crane in the haze, above the yard's concrete. */
function backdrop(variant: number) {
  const mirrored = variant % 2 ? 'transform="matrix(-1 0 0 1 400 0)"' : ''
  return `${gradient('sky', skies[variant % skies.length]!)}${gradient('ground', ['#C5CBD2', '#858E99'])}
    <path d="M0 0h400v270H0z" fill="url(#sky)"/>
    <g ${mirrored}>
      <path d="M24 70q8-20 30-14 16-18 38-2 24-2 26 16z" fill="#fff" opacity=".55"/>
      <path d="M0 270V176l44-24v24l44-24v24l44-24v118zM290 270v-72h110v72z" fill="#6F8CAE" opacity=".35"/>
      <path d="M190 62h210M190 76h210M196 76l14-14 14 14 14-14 14 14 14-14 14 14 14-14 14 14 14-14 14 14 14-14 14 14 14-14 14 14M356 76l-18 194M362 76l20 194M272 76v34m-12 14q12-26 24 0"
        fill="none" stroke="#5B7BA1" stroke-width="4" opacity=".45"/>
    </g>
    <path d="M0 268h400v132H0z" fill="url(#ground)"/><ellipse cx="205" cy="350" rx="215" ry="26" fill="#27313D" opacity=".35"/>`
}

site.get('/goods/:motif/:variant', context => {
  const motif = context.req.param('motif')
  if (!Object.hasOwn(motifs, motif)) return context.notFound()
  const variant = Math.abs(Number.parseInt(context.req.param('variant'), 10)) || 0
  const paints = Object.entries(metals).map(([name, colours]) => gradient(name, colours.slice(0, 3)))
  return square(paints.join('') + backdrop(variant) + motifs[motif as Motif](diceFrom(variant)))
})

site.get('/goods/licence.svg', () =>
  square(`${gradient('paper', ['#FFFBF0', '#F6E8C8'])}<path d="M0 0h400v400H0z" fill="url(#paper)"/>
    <path d="M20 20h360v360H20zM30 30h340v340H30z" fill="none" stroke="#B98A3A" stroke-width="3"/>
    <text x="200" y="96" font-size="32" font-weight="700" font-family="serif" text-anchor="middle" fill="#8A5A14">拍卖师执业证书</text>
    <path d="M60 140h96v124H60z" fill="#BBD3F3"/><circle cx="108" cy="188" r="22" fill="#fff"/><path d="M70 264q0-48 38-48t38 48z" fill="#fff"/>
    <path d="M184 156h150M184 196h150M184 236h100" stroke="#D9C08E" stroke-width="10" stroke-linecap="round"/>
    <circle cx="296" cy="308" r="40" fill="none" stroke="#D8453B" stroke-width="4"/><path d="M296 286l13 40-34-25h42l-34 25z" fill="#D8453B"/>`),
)

site.get('/common/default-pic.png', () =>
  square(`${gradient('pale', ['#F1F6FE', '#D5E5FC'])}<path d="M0 0h400v400H0z" fill="url(#pale)"/>
    <path d="M200 150l84 42-84 42-84-42z" fill="#fff"/><path d="M116 192l84 42v84l-84-42z" fill="#B9D2F7"/><path d="M284 192l-84 42v84l84-42z" fill="#9DBEF0"/>
    <path d="M150 106q28-28 50 6 22-34 50-6" fill="none" stroke="#9DBEF0" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/>`),
)
