import {Server, type Socket} from 'socket.io'
import {offer} from './dev'

export const pushServer = new Server({transports: ['websocket'], serveClient: false})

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
