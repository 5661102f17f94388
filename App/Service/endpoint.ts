import type {Destination} from '@/State/navigator'
import type {Base} from '@/Utils/addresses'
import type {Id} from './records/common'

/**
 * One line of an endpoint table. The app calls it through `Api`; the local platform answers it.
 *
 * A path may hold placeholders for the call's arguments:
 *
 *     {1} {2}      the first or second argument
 *     {id}         that field of the first argument
 *     {2.page}     that field of the second argument
 *     {?1} {?2}    that argument's fields as the query; a list repeats its key
 */
export type Endpoint<Data = unknown, Args extends unknown[] = unknown[], Body = unknown> = {
  method: 'GET' | 'POST'
  base: Base
  path: string
  /** Which argument is sent as the body. */
  body?: 1 | 2
  /** The answer is a picture, not an envelope. */
  picture?: true
  /** See `once`. */
  deed?: Deed
  of?(...args: Args): Subject
  list?(...args: Args): Destination
  /** See `untold`. */
  untold?: true
  /** See `onceIfNew`. */
  recordKey?: string
  /** Carries the types only; never set. */
  types?: {data: Data; args: Args; body: Body}
}

/** The arguments of a line that has not been given its types: nothing fits them, so it cannot be called. */
type Untyped = [typeThisLineFirst: never, never]
export type AnyEndpoint = Endpoint<unknown, unknown[]>

/** POST with the first argument as the body. */
export function post<Data = unknown, Args extends unknown[] = Untyped>(base: Base, path: string) {
  return {method: 'POST', base, path, body: 1} as Endpoint<Data, Args, Args[0]>
}

/** POST with the second argument as the body. */
export function postSecond<Data = unknown, Args extends unknown[] = Untyped>(base: Base, path: string) {
  return {method: 'POST', base, path, body: 2} as Endpoint<Data, Args, Args[1]>
}

/** POST without a body: the arguments only fill the path. */
export function postBare<Data = unknown, Args extends unknown[] = Untyped>(base: Base, path: string) {
  return {method: 'POST', base, path} as Endpoint<Data, Args, undefined>
}

export function get<Data = unknown, Args extends unknown[] = Untyped>(base: Base, path: string) {
  return {method: 'GET', base, path} as Endpoint<Data, Args, undefined>
}

/** POST that answers a picture; the caller gets it as a `data:` address. */
export function postImg<Args extends unknown[] = Untyped>(base: Base, path: string) {
  return {method: 'POST', base, path, body: 1, picture: true} as Endpoint<string, Args, Args[0]>
}

/** What such a deed made or changed shows as soon as its screen is opened anew. */
export const shownDeeds = ['申请', '添加', '提交', '保存'] as const
type ShownDeed = (typeof shownDeeds)[number]

/** What a send does, as the member is told. */
export type Deed = ShownDeed | '注册' | '支付' | '提现' | '还款' | '下单' | '报名' | '洽谈' | '开票' | '创建提单'

/** A record by the name and value of its number, for two tables may number theirs alike. */
export type Subject = Record<string, Id | undefined>

type Traces<Args extends unknown[]> = {
  /** What the deed is about; `{}` when there is only one such thing. */
  of: (...args: Args) => Subject
  /** The screen on which the member sees whether it went through. */
  list?: Destination | ((...args: Args) => Destination)
}

/**
 * Marks the line whose call creates something or moves money. Until its answer is there, also after a restart, the
 * next call of that deed about the same record first tells the member that the last may have gone through, and fails
 * unsent unless they go on. "先去核实" opens the `list`, where there is one. Screens do nothing for it. A deed that names
 * no record is asked about only while its screen stays open. Where a face check confirms the deed, the line before it
 * stays unmarked: `applyWithFace` and `confirmBySmsAndFace` name the deed.
 */
export function once<Data, Args extends unknown[], Body>(
  deed: ShownDeed,
  line: Endpoint<Data, Args, Body>,
  traces?: NoInfer<Partial<Traces<Args>>>,
): Endpoint<Data, Args, Body>
export function once<Data, Args extends unknown[], Body>(
  deed: Deed,
  line: Endpoint<Data, Args, Body>,
  traces: NoInfer<Traces<Args>>,
): Endpoint<Data, Args, Body>
export function once(deed: Deed, line: AnyEndpoint, {of, list}: Partial<Traces<unknown[]>> = {}) {
  return {...line, deed, of, list: typeof list === 'object' ? () => list : list}
}

/** `once` for a line that saves a new or a stored record: a body that names its record by `recordKey` may be repeated. */
export const onceIfNew = <Data, Args extends unknown[], Body>(
  recordKey: string,
  line: Endpoint<Data, Args, Body>,
  list?: Destination,
): Endpoint<Data, Args, Body> => ({...once('保存', line, {list}), recordKey})

/** Marks a line whose failure is nobody's concern, or which is asked again: no toast tells of it. */
export const untold = <Line extends object>(line: Line): Line => ({...line, untold: true})

/** A line whose body is a form may take this as its second argument. */
export type Progress = (sent: number, total: number) => void

export const placeholder = /\{([^}]+)\}/g

/** The path with its placeholders filled. This is the one place where values are percent-encoded. */
export function fillPath(path: string, args: unknown[]) {
  return path.replace(/[\u4e00-\u9fff]+/g, encodeURIComponent).replace(placeholder, (_, name: string) => {
    if (name.startsWith('?')) return queryText(args[Number(name.slice(1)) - 1])
    const [, position = '1', field] = /^(\d)?\.?(\w+)?$/.exec(name) ?? []
    const argument = args[Number(position) - 1]
    return pathValue(field ? (argument as Record<string, unknown> | undefined)?.[field] : argument)
  })
}

function pathValue(value: unknown) {
  const text = encodeURIComponent(String(value ?? ''))
  // "." and ".." climb the path however they are encoded once, so their points are encoded twice.
  return /^\.{1,2}$/.test(text) ? text.replaceAll('.', '%252E') : text
}

/** "?page=1&sort=status&sort=gmtCreate,desc", or "" when there is nothing to say. */
export function queryText(fields: unknown) {
  const encode = (value: unknown) => encodeURIComponent(String(value)).replaceAll('%2C', ',')
  const pairs = Object.entries(fields ?? {}).flatMap(([key, values]) =>
    [values].flat().flatMap(value => (value == null ? [] : `${encode(key)}=${encode(value)}`)),
  )
  return pairs.length > 0 ? `?${pairs.join('&')}` : ''
}
