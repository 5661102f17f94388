import {errorCode} from '@/Service/answer'
import type {AnyEndpoint, Endpoint} from '@/Service/endpoint'
import type {RightCode} from '@/Service/records/rightCodes'
import {hasRight, type Member} from '../members/members'
import {addressOf} from './addressBook'
import {refuse} from './refuse'

export type Asked<Body = unknown> = {
  /** The JSON body, `{}` when none came; for an upload a `FormData`. */
  body: Body
  query: URLSearchParams
  /** The values in the path, in order, and the first of them as a number. */
  values: string[]
  id: number
  headers: Headers
  /** Who asks; nobody without a valid token. */
  viewer?: Member
}

/** A handler gives the data, or a whole `Response` for what has no envelope. It fails by `refuse`. */
type Handler<Data, Context> = (asked: Context) => Data | Response | Promise<Data | Response>
type Lines<Data, Body> = Endpoint<Data, unknown[], Body> | Endpoint<Data, unknown[], Body>[]

export const handlers = new Map<string, (asked: Asked) => unknown>()

function register(lines: AnyEndpoint | AnyEndpoint[], handle: (asked: never) => unknown) {
  for (const address of new Set([lines].flat().map(addressOf))) {
    if (handlers.has(address)) throw new Error(`${address} is answered twice`)
    handlers.set(address, handle as (asked: Asked) => unknown)
  }
}

function signedIn({viewer}: Asked, code: number) {
  return viewer ?? refuse('登录已失效，请重新登录', {resCode: 401, errorCode: code})
}

/** Answers an endpoint for members only. With `right`, the member needs that permission code, or one of them. */
export function answer<Data, Body>(
  lines: Lines<Data, Body>,
  handle: Handler<NoInfer<Data>, Asked<Body> & {member: Member}>,
  {right}: {right?: RightCode | readonly RightCode[]} = {},
) {
  register(lines, (asked: Asked<Body>) => {
    const member = signedIn(asked, errorCode.loginEnded)
    if (right && ![right].flat().some(code => hasRight(member, code))) refuse('没有操作权限', {resCode: 403})
    return handle({...asked, member})
  })
}

/** Answers an endpoint that needs no login. */
export function answerOpen<Data, Body>(lines: Lines<Data, Body>, handle: Handler<NoInfer<Data>, Asked<Body>>) {
  register(lines, handle)
}

/** Answers a members' endpoint and its open twin, which sees everyone as a guest unless it `readsToken`. */
export function answerTwins<Data, Body>(
  forMembers: Endpoint<Data, unknown[], Body>,
  open: AnyEndpoint,
  handle: Handler<NoInfer<Data>, Asked<Body>>,
  {readsToken = false} = {},
) {
  register(forMembers, (asked: Asked<Body>) => handle({...asked, viewer: signedIn(asked, errorCode.askAnonymously)}))
  register(open, (asked: Asked<Body>) => handle({...asked, viewer: readsToken ? asked.viewer : undefined}))
}
