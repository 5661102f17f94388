import {crc32, deflateSync} from 'node:zlib'
import type {Phone} from './Phone'

export type TestFile = {name: string; mimeType: string; buffer: Buffer}

/** The address at which the object storage takes a driver's photo. */
export const driverPhotoUpload = /\/driverPhoto\/.*Signature=/

function pngChunk(type: string, data: Buffer) {
  const chunk = Buffer.concat([Buffer.alloc(4), Buffer.from(type), data, Buffer.alloc(4)])
  chunk.writeUInt32BE(data.length)
  chunk.writeUInt32BE(crc32(chunk.subarray(4, -4)), chunk.length - 4)
  return chunk
}

/** A real PNG: a gradient whose colour follows its name. */
export function picture(name = 'photo.png', {width = 64, height = 64} = {}): TestFile {
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 2, 0, 0, 0])
  header.writeUInt32BE(width)
  header.writeUInt32BE(height, 4)
  const rows = Array.from({length: height}, (_, y) => {
    const colour = Buffer.from([crc32(name) % 200, 90 + (y * 120) / height, 220])
    return Buffer.concat([Buffer.alloc(1), Buffer.alloc(width * 3, colour)])
  })
  const buffer = Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    pngChunk('IHDR', header),
    pngChunk('IDAT', deflateSync(Buffer.concat(rows))),
    pngChunk('IEND', Buffer.alloc(0)),
  ])
  return {name, mimeType: 'image/png', buffer}
}

export const pdf = (name: string): TestFile => ({name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4')})

/** Taps something that opens a file chooser, and answers it. */
export async function chooseFiles(app: Phone, tap: string, files: TestFile[] = [picture()]) {
  const [chooser] = await Promise.all([app.page.waitForEvent('filechooser'), app.tap(tap)])
  await chooser.setFiles(files)
}

/** Taps a photo's slot, then "相册", and picks a small picture. */
export async function addPhoto(app: Phone, slot = '上传图片', files?: TestFile[]) {
  await app.tap(slot)
  await chooseFiles(app, '相册', files)
}
