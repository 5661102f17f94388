import {once} from 'node:events'
import {createServer, type Server} from 'node:http'
import type {AddressInfo} from 'node:net'
import {getRequestListener, type HttpBindings} from '@hono/node-server'
import {Hono} from 'hono'
import {cors} from 'hono/cors'
import {seed} from './areas'
import {clock} from './core/clock'
import {offer} from './core/dev'
import {devPage} from './core/devPage'
import {gateway} from './core/gateway'
import {pushServer} from './core/push'
import {site} from './core/site'
import {emptyStore} from './core/store'

export function resetPlatform() {
  pushServer.disconnectSockets(true)
  emptyStore()
  seed()
  clock.settle()
}

offer('Platform', 'Forget everything and seed again', {buttons: {Reset: resetPlatform}})

/** Starts the one platform of this process. Port 0 takes a free one. */
export async function startPlatform(host: string, ports: {http: number; socket: number}) {
  const app = new Hono<{Bindings: HttpBindings}>().route('/dev', devPage).use(cors()).route('/', site).all('*', gateway)
  const http = createServer(getRequestListener(app.fetch, {overrideGlobalObjects: false}))
  const socket = createServer()
  pushServer.attach(socket)
  resetPlatform()

  const listen = async (server: Server, port: number) => {
    await once(server.listen(port, host), 'listening')
    return (server.address() as AddressInfo).port
  }
  const ticking = setInterval(clock.settle, 200)
  return {
    ports: {http: await listen(http, ports.http), socket: await listen(socket, ports.socket)},
    async stop() {
      clearInterval(ticking)
      http.close().closeAllConnections()
      await pushServer.close()
    },
  }
}
