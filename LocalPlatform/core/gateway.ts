import type {HttpBindings} from '@hono/node-server'
import {RESPONSE_ALREADY_SENT} from '@hono/node-server/utils/response'
import type {Context} from 'hono'
import {memberOfToken} from '../members/members'
import {recognise} from './addressBook'
import {clock} from './clock'
import {watchingDeeds} from './deeds'
import {report, takeFault, traffic} from './faults'
import {type Asked, handlers} from './handlers'
import {Refusal, refuse} from './refuse'
import {onWire} from './wire'

/** Takes every request for an endpoint: finds its handler and puts the envelope around what that gives. */
export async function gateway(context: Context<{Bindings: HttpBindings}>) {
  const request = context.req.raw
  const url = new URL(request.url)
  const endpoint = recognise(request.method, url.pathname)
  if (!endpoint) {
    if (url.pathname.includes('/api/')) report(`Unknown address: ${request.method} ${url.pathname}`)
    return context.text('Not found', 404)
  }

  const {address, values} = endpoint
  const asked: Asked = {
    body: await readBody(request),
    query: url.searchParams,
    values,
    id: Number(values[0]),
    headers: request.headers,
    viewer: memberOfToken(request.headers.get('Authorization')?.replace(/^Bearer /, '')),
  }
  traffic.push({...asked, address})
  if (traffic.length > 5000) traffic.shift()

  const fault = takeFault(address)
  if (fault?.kind === 'fail') return Response.json(fault.envelope)
  if (fault?.kind === 'drop') return breakOff(context.env)
  const response = await carryOut(endpoint, handlers.get(address), asked)
  if (fault?.kind === 'lose') return breakOff(context.env)
  if (fault?.kind === 'hang') await fault.until
  return response
}

/** Half an answer: a browser silently repeats a request whose connection closes before the first byte. */
function breakOff({outgoing}: HttpBindings) {
  outgoing.writeHead(200, {'Content-Length': 1000}).write('{', () => outgoing.destroy())
  return RESPONSE_ALREADY_SENT
}

async function readBody(request: Request) {
  if (request.headers.get('Content-Type')?.startsWith('multipart/')) return request.formData()
  return (await request.json().catch(() => null)) ?? {}
}

async function carryOut(
  {name, address}: {name: string; address: string},
  handle: ((asked: Asked) => unknown) | undefined,
  asked: Asked,
) {
  try {
    clock.settle()
    if (!handle) {
      report(`No answer for ${name}`)
      refuse(`本地平台未提供 ${name}`, {resCode: 404})
    }
    const data = await watchingDeeds(address, name, () => handle(asked))
    return data instanceof Response ? data : Response.json({resCode: 200, resData: onWire(data)})
  } catch (error) {
    if (error instanceof Refusal) {
      return Response.json({resCode: error.resCode, errorCode: error.errorCode, message: error.message})
    }
    report(`${name} threw ${error instanceof Error ? error.stack : error}`)
    return Response.json({resCode: 500, message: '系统异常'})
  }
}
