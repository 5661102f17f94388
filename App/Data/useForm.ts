import {useState, useSyncExternalStore} from 'react'
import {shallow} from 'zustand/shallow'
import {type Answer, failed} from '@/Service/answer'
import {showToast} from '@/State/feedback'
import {isPresent} from '@/Utils/absent'
import {useLoad} from './useLoad'

/** A `Check` that may also change entries when it fails: `[count > most, '数量输入有误', {count: ''}]`. */
export type FormCheck<Values> = readonly [fails: unknown, toast: string, changes?: Partial<Values>]

/** A form's checks in their order. `uploading` is for those that have a toast of their own for a file on its way. */
export type Checks<Values> = (values: Values, uploading: ReadonlySet<PropertyKey>) => readonly FormCheck<Values>[]

/** The entries of a form. They live outside React: a key redraws those who watch its entry, and nobody else. */
export type Form<Values> = {
  /** For handlers. What is drawn reads through `useValue`. */
  get(): Values
  set(changes: Partial<Values>): void
  subscribe(listener: () => void): () => void
  /** The entries that differ from those it began with, or from the last `stored`; nothing when none does. */
  changes(): Partial<Values> | undefined
  /** To be called when a draft has been saved, or for entries that came from the record after the others. */
  stored(entries?: Partial<Values>): void
  /** Whether it was begun with just this record. */
  isOf(record: unknown): boolean
  /** Tells how its record reads since a draft was saved. */
  follow(record: unknown): void
  /** The names of the entries for which a file is still on its way. */
  uploading: Set<PropertyKey>
  /** Those for which one has failed, and is neither removed nor sent again. */
  unsent: Set<PropertyKey>
}

/** The names of the entries that can hold such a value. */
export type NameFor<Values, Value> = {
  [Name in keyof Values]-?: [Value] extends [Values[Name]] ? Name : never
}[keyof Values]

export function createForm<Values extends object>(initial: Values): Form<Values> {
  let values = initial
  let kept = initial
  let begun = JSON.stringify(initial)
  const listeners = new Set<() => void>()
  return {
    get: () => values,
    set(changes) {
      values = merged(values, changes)
      for (const listener of listeners) listener()
    },
    subscribe(listener) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    changes() {
      const names = Object.keys(values) as (keyof Values)[]
      const changed = names.filter(name => JSON.stringify(values[name]) !== JSON.stringify(kept[name]))
      if (changed.length === 0) return undefined
      return Object.fromEntries(changed.map(name => [name, values[name]])) as Partial<Values>
    },
    stored(entries) {
      kept = entries ? merged(kept, entries) : values
    },
    isOf: record => JSON.stringify(record) === begun,
    follow(record) {
      begun = JSON.stringify(record)
    },
    uploading: new Set(),
    unsent: new Set(),
  }
}

const merged = <Values>(values: Values, changes: Partial<Values>): Values =>
  Array.isArray(values) ? Object.assign([], values, changes) : {...values, ...changes}

/** Changes the entry whose name is in a variable. */
export const setEntry = <Values>(form: Form<Values>, name: keyof Values, value: unknown) =>
  form.set({[name]: value} as Partial<Values>)

const keep = (names: Set<PropertyKey>, name: PropertyKey, on: boolean) =>
  void (on ? names.add(name) : names.delete(name))

export function markUploading<Values>(form: Form<Values>, name: keyof Values, underWay: boolean, hasFailed = false) {
  keep(form.uploading, name, underWay)
  keep(form.unsent, name, hasFailed)
}

/** An inner record as a form of its own. */
export function partOf<Values, Name extends keyof Values>(form: Form<Values>, name: Name): Form<Values[Name]> {
  const get = () => form.get()[name]
  const changes = () => form.changes()?.[name]
  return {
    ...form,
    get,
    set: changes => setEntry(form, name, merged(get(), changes)),
    changes,
    stored: () => form.stored(),
  }
}

/** A form that lasts as long as its screen. The screen itself is not drawn again when an entry changes. */
export function useForm<Values extends object>(initial: Values) {
  const [form] = useState(() => createForm(initial))
  return form
}

type LoadOptions<Values> = {
  /** A form that was left. It goes on if the record still is the one that it was begun with. */
  left?: Form<Values>
  load: () => Promise<Answer<Values>>
  enabled?: boolean
  quiet?: boolean
  /** 'focus' starts the form anew at each return. */
  on?: 'mount' | 'focus'
  /** Reads the record anew at each return and on `reread`; what was typed and not saved outlasts that. */
  keepsTyped?: boolean
}

/**
 * The form of a stored record, as the `data` of a load. It is loaded once, so entries outlast a look at another
 * screen; and there is no form until the record has come, so a failed load cannot be saved over it.
 */
export function useLoadedForm<Values extends object>({load, left, keepsTyped, ...options}: LoadOptions<Values>) {
  async function loadForm() {
    const answer = await load()
    if (failed(answer)) return answer
    const before = keepsTyped ? loaded.data : left
    if (before?.isOf(answer)) return before
    const form = createForm<Values>(answer)
    if (keepsTyped) form.set(before?.changes() ?? {})
    return form
  }
  const on = keepsTyped ? 'focus' : 'mount'
  const loaded = useLoad<Form<Values>>({on, ...options, typed: !keepsTyped, load: loadForm})
  return loaded
}

/** Something of the entries, to draw. Draws again only when that has changed; a record or list is compared flatly. */
export function useValue<Values, Seen>(form: Form<Values>, select: (values: Values) => Seen) {
  return useSyncExternalStore(form.subscribe, reader(form, select))
}

/** All the entries, for a small form in which nearly everything drawn follows from them. */
export const useValues = <Values>(form: Form<Values>) => useValue(form, values => values)

function reader<Values, Seen>(form: Form<Values>, select: (values: Values) => Seen) {
  let last: {values: Values; seen: Seen} | undefined
  return () => {
    const values = form.get()
    if (last && last.values === values) return last.seen
    const seen = select(values)
    last = {values, seen: last && shallow(last.seen, seen) ? last.seen : seen}
    return last.seen
  }
}

/** The properties that tie an input of any look to one text of a form. */
export function useEntry<Values>(form: Form<Values>, name: NameFor<Values, string>) {
  const value = useValue(form, values => String(values[name] ?? ''))
  return {value, onChangeText: (text: string) => setEntry(form, name, text)}
}

/**
 * The entries when they pass their checks and no file is on its way. Otherwise nothing, and the first
 * failure's toast shows.
 */
export function checked<Values>(form: Form<Values>, checks?: Checks<Values>) {
  const values = form.get()
  const {uploading, unsent} = form
  const all: FormCheck<Values>[] = [
    ...(checks?.(values, uploading) ?? []),
    [uploading.size > 0, '文件正在上传中...'],
    [unsent.size > 0, '有文件上传失败，请重新上传或删除'],
  ]
  const failure = all.find(([fails]) => fails)
  if (!failure) return values
  const [, toast, changes] = failure
  showToast(toast)
  if (changes) form.set(changes)
  return undefined
}

/** A blank form with what the record has of it. Where the blank holds a text, a number becomes one. */
export function filled<Values extends object>(blank: Values, record?: {[Name in keyof Values]?: unknown}): Values {
  const entries = Object.entries(blank).map(([name, empty]) => {
    const value = record?.[name as keyof Values]
    if (!isPresent(value)) return [name, empty]
    return [name, typeof empty === 'string' ? String(value) : value]
  })
  return Object.fromEntries(entries)
}
