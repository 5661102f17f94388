/*
 * Takes the app's direct uploads as an object store would. The app first asks for the server,
 * folder and bucket that suit its kind of business, then puts the bytes under a key with a signed
 * address. An upload that is signed, in time and under a new key goes to the shared file store,
 * which serves it from then on.
 */
import {createHmac} from 'node:crypto'
import {Auction} from '@/Service/endpoints/Auction'
import {UploadBiz} from '@/Service/records/files'
import {clock} from '../core/clock'
import {answer} from '../core/handlers'
import {found} from '../core/refuse'
import {site} from '../core/site'
import {fileServer, isStoredFile, storeFile} from './files'

const bucket = 'duou-files'

answer(Auction.getUploadInfo, ({body}) => {
  const [folder] = found(
    Object.entries(UploadBiz).find(([, code]) => code === Number(body.bizType)),
    '业务类型不存在',
  )
  return {serverName: fileServer, folder: `${folder}/`, buketName: bucket}
})

function isSigned(url: URL, type: string) {
  const {EXPO_PUBLIC_OBS_ACCESS_KEY_ID: account, EXPO_PUBLIC_OBS_SECRET_ACCESS_KEY: secret} = process.env
  const {AccessKeyId, Expires, Signature} = Object.fromEntries(url.searchParams)
  // Written as a negated "later than" so that a missing or unreadable `Expires`, which becomes
  // NaN, is refused as well. `Expires` is in seconds, the clock in milliseconds.
  if (!secret || AccessKeyId !== account || !(Number(Expires) * 1000 > clock.now())) return false
  // The signature covers the content type and the path, so changing either after signing makes it
  // fail. The empty line is the place of a checksum.
  return Signature === createHmac('sha1', secret).update(`PUT\n\n${type}\n${Expires}\n${url.pathname}`).digest('base64')
}

site.put(`/${bucket}/:key{.+}`, async context => {
  const key = context.req.param('key')
  const type = context.req.header('Content-Type') ?? ''
  const bytes = new Uint8Array(await context.req.arrayBuffer())
  if (!isSigned(new URL(context.req.url), type)) return context.text('SignatureDoesNotMatch', 403)
  // The keys are in every copy of the app, so their account may add objects but not replace one.
  if (isStoredFile(key)) return context.text('AccessDenied', 403)
  storeFile(key, {type, bytes})
  return context.body(null, 200)
})
