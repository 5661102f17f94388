import type {Socket} from 'socket.io-client'
import {Config} from '@/State/Config'
import {withoutNulls} from '@/Utils/absent'
import {randomUuid} from '@/Utils/ids'
import {logChannelFailure} from './log'

export type Channel = {emit: (event: string, payload: unknown) => void; close: () => void}

/**
 * A connection to the push server that reconnects until it is closed. It belongs to whoever opened it:
 * open it in an effect and close it in the clean-up. "connect" fires on every reconnection too: ask there for
 * what may have been missed. What is emitted while it is down is dropped.
 */
export function openChannel(
  query: Record<string, string | number>,
  events: Record<string, (payload: never) => void>,
): Channel {
  let socket: Socket | undefined
  let closed = false

  async function connect() {
    const {io} = await import('socket.io-client')
    if (closed) return
    socket = io(`${Config.url_webScoket}:${Config.port_webScoket}`, {
      transports: ['websocket'],
      forceNew: true,
      reconnectionDelay: 500,
      query: {clientId: randomUuid(), ...query},
    })
    for (const [event, listener] of Object.entries(events))
      socket.on(event, payload => listener(withoutNulls(payload) as never))
    // The client gives up by itself when the server, as in a restart, ends the connection.
    socket.on('disconnect', reason => reason === 'io server disconnect' && retry())
    // So it does when the server refuses the handshake.
    socket.on('connect_error', error => {
      logChannelFailure(String(query.type), error.message)
      if (!socket?.active) retry()
    })
  }

  function retry() {
    setTimeout(() => closed || (socket ? socket.connect() : connect().catch(retry)), 500)
  }

  connect().catch(retry)
  return {
    emit: (event, payload) => void (socket?.connected && socket.emit(event, payload)),
    close() {
      closed = true
      socket?.off().close()
    },
  }
}
