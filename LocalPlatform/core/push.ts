import {Server, type Socket} from 'socket.io'
import {offer} from './dev'
import {table} from './store'

export const pushServer = new Server({transports: ['websocket'], serveClient: false})

const refusals = table<string>()

/** The next handshake is refused, as by a server that is still starting. */
export function refuseNextHandshake(message = '服务暂不可用') {
  refusals.push(message)
}

pushServer.use((_, next) => {
  const refusal = refusals.shift()
  next(refusal ? new Error(refusal) : undefined)
})

/** Serves the connections whose query names this `type`. */
export function onChannel(type: string, serve: (socket: Socket, query: Record<string, string>) => void) {
  pushServer.on('connection', socket => {
    const query = socket.handshake.query as Record<string, string>
    if (query.type === type) serve(socket, query)
  })
}

export function socketsOf(type: string) {
  return [...pushServer.sockets.sockets.values()].filter(socket => socket.handshake.query.type === type)
}

/** Cuts every connection as a bad network would; the apps connect again by themselves. */
export function dropAllSockets() {
  for (const socket of pushServer.sockets.sockets.values()) socket.conn.close()
}

offer('Platform', 'Cut every push connection', {buttons: {Cut: dropAllSockets}})
