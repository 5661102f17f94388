/*
 * Receives the files that the app sends through the platform's own services: licences, feedback,
 * payment vouchers and screen captures. Each handler names a folder, and all end in `keep`, which
 * checks the size, picks a name and stores the bytes. Licences are also read, and their answer
 * joins the upload with what was read.
 */
import {randomUUID} from 'node:crypto'
import {Certificate} from '@/Service/endpoints/Certificate'
import {Home} from '@/Service/endpoints/Home'
import {Pay} from '@/Service/endpoints/Pay'
import type {Uploaded} from '@/Service/records/files'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {readDocument} from '../joining/recognition'
import {storeFile} from './files'

async function keep(folder: string, file: File): Promise<Uploaded> {
  if (file.size === 0) refuse('上传文件不能为空')
  // Exactly 10 MB, 10,485,760 bytes, is already too much.
  if (file.size >= 10 * 1024 * 1024) refuse('上传文件大小不能超过10MB')
  // The random name keeps equal file names apart; only the extension of the member's own name
  // survives, if it has one.
  const filePath = `${folder}/${randomUUID()}${/\.\w+$/.exec(file.name)?.[0] ?? ''}`
  const bytes = new Uint8Array(await file.arrayBuffer())
  return {fileName: file.name, filePath, fileUrl: storeFile(filePath, {type: file.type, bytes})}
}

function keepForm(folder: string, form: unknown) {
  const file = form instanceof FormData && form.get('file')
  return file instanceof File ? keep(folder, file) : refuse('请选择要上传的文件')
}

// This service puts no envelope around its answer.
answer(Certificate.licenseUpload, async ({body, member}) => {
  const bizType = String(body instanceof FormData && body.get('bizType'))
  // Read before anything is kept, so a document that cannot be read leaves no file behind.
  const reading = readDocument(bizType, member)
  if ('errorCode' in reading) return Response.json(reading)
  return Response.json({...(await keepForm(`member/${Number(bizType) || 0}`, body)), ...reading})
})

answer(Home.feedbackUpload, ({body}) => keepForm('feedback', body))

// `filePath` carries the full address here, not the path within the store.
answer(Pay.payUpdate, async ({body}) => ({filePath: (await keepForm('voucher', body)).fileUrl}))

// A missing `file` decodes to no bytes, which `keep` refuses as empty.
answer(Home.weChatupload, ({body}) =>
  keep('capture', new File([Buffer.from(body.file ?? '', 'base64')], body.fileName, {type: 'image/png'})),
)
