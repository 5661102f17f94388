import {socketsOf} from '../core/push'

/** The connections that follow a lot, by the name that its channel gives it. */
export const watchersOf = (aucId: number | string) =>
  socketsOf('sbid').filter(socket => socket.handshake.query.aucId === String(aucId))
