import {publicHosts} from '../core/addressBook'
import {site} from '../core/site'
import {lookup} from '../core/store'

type StoredFile = {type: string; bytes: Uint8Array<ArrayBuffer>}

const files = lookup<string, StoredFile>()

/** A file's address is this, a slash and its name. */
export const fileServer = `${publicHosts.web}/files`

/** Keeps a file and gives the address at which it is served. */
export function storeFile(name: string, file: StoredFile) {
  files.set(name, file)
  return `${fileServer}/${name}`
}

/** By its address or its name. */
export const storedFile = (reference?: string | null) => files.get((reference ?? '').replace(`${fileServer}/`, ''))

export const isStoredFile = (reference?: string | null) => storedFile(reference) !== undefined

site.get('/files/:name{.+}', async (context, next) => {
  const file = files.get(context.req.param('name'))
  if (!file) return next()
  // Files share the H5 site's origin, which the app trusts: none may run a script.
  if (file.type !== 'application/pdf') context.header('Content-Security-Policy', 'sandbox')
  return context.body(file.bytes, 200, {'Content-Type': file.type, 'X-Content-Type-Options': 'nosniff'})
})
