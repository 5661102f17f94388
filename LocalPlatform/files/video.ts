import {fileURLToPath} from 'node:url'
import {serveStatic} from '@hono/node-server/serve-static'
import {publicAddresses} from '../core/addressBook'
import {site} from '../core/site'

/** Eight seconds of a crane loading scrap, for any lot that has a video. */
export const lotVideoUrl = `${publicAddresses.imageUrl}videos/lot.mp4`

site.get('/videos/lot.mp4', serveStatic({path: fileURLToPath(new URL('lot.mp4', import.meta.url))}))
