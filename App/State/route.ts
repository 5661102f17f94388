// What a line of `routes.ts` can say, and what opening its route then does to the stack of screens.

type Load = () => Promise<object>

export type Route<Params = unknown> = {
  /** Fetches the screen's code when it is first opened. The module exports the screen under the route's name. */
  load: Load
  /** The parameters that name the screen's record, or how it serves only once. */
  record: readonly string[] | 'fresh' | 'result'
  /** Only carries the type. */
  params?: Params
}

/** A parameter, or a field of one: 'id', 'item.entId'. */
type Path<Params> = {
  [Key in keyof Params & string]-?:
    | Key
    | (NonNullable<Params[Key]> extends object ? `${Key}.${keyof NonNullable<Params[Key]> & string}` : never)
}[keyof Params & string]

/** A screen without parameters. */
export function screen(load: Load): Route<Record<string, never>>
/** A screen with parameters says which of them name its record: one, several, or `[]` for none. */
export function screen<Params>(record: Path<Params> | Path<Params>[], load: Load): Route<Params>
export function screen(...line: [Load] | [string | string[], Load]): Route {
  return line.length === 1 ? {load: line[0], record: []} : {load: line[1], record: [line[0]].flat()}
}

/** A screen that serves once, as a payment does: `navigate` never returns to it. */
export const fresh = <Params = Record<string, never>>(load: Load): Route<Params> => ({load, record: 'fresh'})

/** As `fresh`, and tells how something ended: `leave` passes it, lest it read as the end of what is left. */
export const result = <Params = Record<string, never>>(load: Load): Route<Params> => ({load, record: 'result'})

/** An entry without a `key` is a screen that starts anew. */
export type StackEntry = {key?: string; name: string; params?: object}

/** As text, for a link gives "7" where a list gives 7. */
function valueAt(params: object | undefined, path: string) {
  const value = path.split('.').reduce<unknown>((within, key) => (within as Record<string, unknown>)?.[key], params)
  if (value === undefined || value === null) return undefined
  return typeof value === 'object' ? JSON.stringify(value) : String(value)
}

/** The stack, bottom first, once `wanted` has been opened. */
export function stackAfter(stack: readonly StackEntry[], wanted: StackEntry, record: Route['record']): StackEntry[] {
  const place = stack.findLastIndex(({name}) => name === wanted.name)
  const open = stack[place]
  const servesOnce = typeof record === 'string'
  if (!open || (servesOnce && open !== stack.at(-1))) return [...stack, wanted]

  const differs = (path: string) => ![undefined, valueAt(open.params, path)].includes(valueAt(wanted.params, path))
  const below = stack.slice(0, place)
  if (servesOnce || record.some(differs)) return [...below, wanted]
  return [...below, wanted.params ? {...open, params: {...open.params, ...wanted.params}} : open]
}
