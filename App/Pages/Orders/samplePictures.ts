import {Colors} from '@/Theme/Colors'

/** A white motif on a square of two colours, as an address that any picture view can show. */
function square(from: string, to: string, motif: string) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="480" viewBox="0 0 120 120">
    <linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
    <rect width="120" height="120" fill="url(#g)"/><circle cx="60" cy="60" r="44" fill="#fff" opacity=".14"/>
    <path d="${motif}" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/></svg>`
  return `data:image/svg+xml;base64,${btoa(svg)}`
}

const slip = 'M40 34h40v52l-10-6-10 6-10-6-10 6z'

const bank = square(
  Colors.brightBlue,
  Colors.deepBlue,
  'M34 50l26-16 26 16zM42 58v18M54 58v18M66 58v18M78 58v18M34 84h52',
)
const fail = square('#FF6A3D', Colors.red, `${slip}M52 49l16 16M68 49l-16 16`)
const inPrice = square(Colors.orange, Colors.amber, 'M34 62v20h52V62M60 34v34M48 57l12 12 12-12')
const inPricePro = square('#3ED0A6', Colors.green, `${slip}M50 57l7 7 13-14`)

export const samplePictures = [bank, fail, inPrice, inPricePro]
