import {crc32, deflateSync} from 'node:zlib'
import {toQR} from 'toqr'
import {Anon} from '@/Service/endpoints/Anon'
import {CodeOf} from '@/Service/records/lot'
import {answerOpen} from '../core/handlers'

const quietZone = 3
const pixelsPerModule = 8

function uint32(value: number) {
  const bytes = Buffer.alloc(4)
  bytes.writeUInt32BE(value)
  return bytes
}

function chunk(type: string, ...data: Buffer[]) {
  const body = Buffer.concat([Buffer.from(type), ...data])
  return Buffer.concat([uint32(body.length - 4), body, uint32(crc32(body))])
}

/** A PNG of one bit a pixel, in which each module is one byte wide. */
function qrPng(text: string) {
  const modules = toQR(text)
  const side = Math.sqrt(modules.length)
  const places = Array.from({length: side + 2 * quietZone}, (_, place) => place - quietZone)
  const shade = (x: number, y: number) => (x >= 0 && x < side && modules[y * side + x] ? 0 : 255)
  // Each line begins with its filter type: none.
  const lines = places.flatMap(y => Array<number[]>(pixelsPerModule).fill([0, ...places.map(x => shade(x, y))]))
  const size = uint32(places.length * pixelsPerModule)
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', size, size, Buffer.from([1, 0, 0, 0, 0])),
    chunk('IDAT', deflateSync(Buffer.from(lines.flat()))),
    chunk('IEND'),
  ])
}

// Only an auction has a link that opens it; any other code just opens the app.
answerOpen(Anon.generateQRCode, ({body: {bizType, bizId}}) => {
  const link = `duou://open?${bizType === CodeOf.auction ? 'type=1&id' : 'lot'}=${Number(bizId)}`
  return new Response(qrPng(link), {headers: {'Content-Type': 'image/png'}})
})
