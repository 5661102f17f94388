// Requests and sockets are real: they go to the local platform.
import type {Host} from './host'

type FormPart = {fieldName: string; string?: string; uri?: string; name?: string}
type Body = {string?: string; formData?: FormPart[]}
type Call = {method: string; url: string; headers: Record<string, string>; data: Body; responseType: string}

export type Network = ReturnType<typeof createNetwork>

const toBase64 = (bytes: ArrayBuffer) =>
  btoa(Array.from(new Uint8Array(bytes), byte => String.fromCharCode(byte)).join(''))

export function createNetwork(host: Host, emit: (name: string, event: unknown) => void) {
  /** The phone's files, by address. */
  const files = new Map<string, Blob>()
  const requests = new Map<number, AbortController>()
  const sockets = new Map<number, WebSocket>()
  let [lastId, underWay, socketEvents] = [0, 0, 0]

  /** Settles only when the whole answer has come. */
  async function load(url: string, init?: RequestInit) {
    underWay++
    try {
      const answer = await fetch(host.locate(url), init)
      const {ok, status, headers} = answer
      const bytes = await answer.arrayBuffer()
      return {ok, status, headers: Object.fromEntries(headers), bytes, text: new TextDecoder().decode(bytes)}
    } finally {
      underWay--
    }
  }

  function bodyOf({data, headers}: Call) {
    if (host.os === 'android' && data.string != null && !new Headers(headers).has('content-type')) {
      host.problem('Android refuses a body without a Content-Type')
    }
    if (!data.formData) return data.string
    const form = new FormData()
    for (const {fieldName, string = '', uri, name} of data.formData) {
      if (uri) form.append(fieldName, files.get(uri)!, name)
      else form.append(fieldName, string)
    }
    return form
  }

  async function request(id: number, call: Call) {
    const {method, url, headers, responseType} = call
    const {signal} = requests.set(id, new AbortController()).get(id)!
    try {
      const answer = await load(url, {method, headers, body: bodyOf(call), signal})
      emit('didReceiveNetworkResponse', [id, answer.status, answer.headers, url])
      emit('didReceiveNetworkData', [id, responseType === 'base64' ? toBase64(answer.bytes) : answer.text])
      emit('didCompleteNetworkResponse', [id, null])
    } catch (error) {
      if (!signal.aborted) emit('didCompleteNetworkResponse', [id, String(error), false])
    }
    requests.delete(id)
  }

  const sendRequest = {
    ios(call: Call, tellId: (id: number) => void) {
      tellId(++lastId)
      request(lastId, call)
    },
    android: (method: string, url: string, id: number, headers: string[][], data: Body, responseType: string) =>
      request(id, {method, url, headers: Object.fromEntries(headers), data, responseType}),
  }

  function connect(url: string, _protocols: unknown, _options: unknown, id: number) {
    const socket = new WebSocket(host.locate(url))
    const tell = (name: string, event: object) => {
      socketEvents++
      emit(name, {id, ...event})
    }
    socket.onopen = () => tell('websocketOpen', {protocol: ''})
    socket.onmessage = ({data}) => tell('websocketMessage', {type: 'text', data})
    // 1006: closed without a word from the other side.
    socket.onclose = ({code, reason}) =>
      tell(code === 1006 ? 'websocketFailed' : 'websocketClosed', {code, reason, message: reason})
    sockets.set(id, socket)
  }

  return {
    files,
    load,
    modules: {
      Networking: {sendRequest: sendRequest[host.os], abortRequest: (id: number) => requests.get(id)?.abort()},
      WebSocketModule: {
        connect,
        send: (text: string, id: number) => sockets.get(id)?.send(text),
        close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
      },
    },
    isBusy: () => underWay > 0 || [...sockets.values()].some(({readyState}) => readyState === WebSocket.CONNECTING),
    socketEvents: () => socketEvents,
    cut() {
      for (const request of requests.values()) request.abort()
      for (const socket of sockets.values()) Object.assign(socket, {onclose: null, onmessage: null}).close()
    },
  }
}
