import type {Destination} from '@/State/navigator'
import type {Base} from '@/Utils/addresses'
import type {Side} from './records/common'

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

/**
 * What a send does, as the member is told. Lines of one deed share their doubt, such as a first payment and a later one;
 * under the last four words, which say little, each has its own.
 */
export type Deed =
  '支付' | '提现' | '还款' | '下单' | '报名' | '洽谈' | '开票' | '创建提单' | '申请' | '添加' | '提交' | '保存'

/**
 * Marks the line whose call creates something or moves money. Until its answer is there, also after a restart, the
 * next call of that deed first tells the member that the last may have gone through, and fails unsent unless they go
 * on. "先去核实" opens the `list` that holds it, where there is one. Screens do nothing for it. Where a face check
 * confirms the deed, the line before it stays unmarked: `applyWithFace` and `confirmBySmsAndFace` name the deed.
 */
export const once = <Data, Args extends unknown[], Body>(
  deed: Deed,
  line: Endpoint<Data, Args, Body>,
  list?: (...args: NoInfer<Args>) => Destination,
): Endpoint<Data, Args, Body> => ({...line, deed, list})

const ordersOf = {buy: 'OrderManagement', sale: 'SaleOrderManagement'} as const

/** `once` for a line that makes an order, on which side the member then finds it. */
export const onceOrdered = <Data, Args extends unknown[], Body>(side: Side, line: Endpoint<Data, Args, Body>) =>
  once('下单', line, () => ({name: ordersOf[side]}))

/** `once` for a line that saves a new or a stored record: a body that names its record by `recordKey` may be repeated. */
export const onceIfNew = <Data, Args extends unknown[], Body>(
  recordKey: string,
  line: Endpoint<Data, Args, Body>,
  list?: (...args: NoInfer<Args>) => Destination,
): Endpoint<Data, Args, Body> => ({
  ...once('保存', line, list),
  recordKey,
})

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
