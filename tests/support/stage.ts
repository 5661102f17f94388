import {createHash} from 'node:crypto'
import {once} from 'node:events'
import type {IncomingMessage, Server} from 'node:http'
import type {AddressInfo} from 'node:net'
import type {Duplex} from 'node:stream'
import {serve} from '@hono/node-server'
import {serveStatic} from '@hono/node-server/serve-static'
import {Hono} from 'hono'
import {localPorts} from '@/Utils/addresses'
import {startPlatform} from '../../LocalPlatform/platform'
import {findChromium} from '../../scripts/chromium.mjs'

export const appAddress = 'http://localhost:8081'

export const phone = {viewport: {width: 375, height: 667}, locale: 'zh-CN', permissions: ['camera']}

/** A development build reloads the page at each lazy screen unless its hot-reloading socket is open. */
function acceptSilently({headers}: IncomingMessage, socket: Duplex) {
  const key = `${headers['sec-websocket-key']}258EAFA5-E914-47DA-95CA-C5AB0DC85B11`
  const accept = createHash('sha1').update(key).digest('base64')
  socket
    .on('error', () => {})
    .on('end', () => socket.destroy())
    .resume()
  socket.write(
    `HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: ${accept}\r\n\r\n`,
  )
}

/**
 * Serves a build beside a local platform, all on free ports. A browser started with `launchOptions` finds
 * them at the usual addresses, so any number of stages can run side by side with one build.
 */
export async function startStage(build: string) {
  const platform = await startPlatform('127.0.0.1', {http: 0, socket: 0})
  const files = new Hono().use(serveStatic({root: build}))
  const app = serve({fetch: files.fetch, hostname: '127.0.0.1', port: 0, overrideGlobalObjects: false}) as Server
  app.on('upgrade', acceptSilently)
  await once(app, 'listening')

  const ports = [
    [new URL(appAddress).port, (app.address() as AddressInfo).port],
    [localPorts.http, platform.ports.http],
    [localPorts.socket, platform.ports.socket],
  ]
  const rules = [...ports.map(([usual, real]) => `MAP localhost:${usual} 127.0.0.1:${real}`), 'MAP * ~NOTFOUND']
  return {
    launchOptions: {
      executablePath: findChromium(),
      args: [
        `--host-resolver-rules=${rules.join(',')}`,
        '--no-proxy-server',
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
      ],
    },
    async stop() {
      app.close().closeAllConnections()
      await platform.stop()
    },
  }
}
