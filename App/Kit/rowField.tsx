// What every labelled kind of field has in common. For those who make a new kind.
import type {ReactNode} from 'react'
import type {Form} from '@/Data/useForm'
import {isAbsent} from '@/Utils/absent'
import {type Field, Watch} from './Fields'
import type {Labelled} from './Form'

/** Given once, or following the form's values. */
export type Live<Values, Value> = Value | ((values: Values) => Value)

export const valueNow = <Values, Value>(live: Live<Values, Value>, values: Values) =>
  typeof live === 'function' ? (live as (values: Values) => Value)(values) : live

export type RowOptions<Values> = Pick<Labelled, 'hint' | 'explain'> & {
  when?: (values: Values) => unknown
  /** Draws the star. What is refused, and in which order, is said by the form's checks. */
  required?: Live<Values, boolean>
  /** Shown, but not to be changed. */
  locked?: Live<Values, boolean>
  /** After the user has changed it: to empty what depended on it, to ask the platform. */
  onChange?: (form: Form<Values>) => unknown
  /** Its read-only value, where that is not what the form shows; `false` leaves the row out. */
  print?: false | ((values: Values) => ReactNode)
}

type Drawing<Values> = {
  head: Labelled
  locked: boolean
  form: Form<Values>
  /** What the user has entered. */
  change: (changes: Partial<Values>) => unknown
}

type Kind<Values, Seen> = {
  /** All that `draw` needs of the values, as a flat record. */
  watch: (values: Values) => Seen
  draw: (seen: Seen, drawing: Drawing<Values>) => ReactNode
  print: (values: Values) => ReactNode
}

export function rowField<Values, Seen extends object>(
  label: Live<Values, string>,
  {when, required = false, locked = false, hint, explain, onChange, print}: RowOptions<Values>,
  kind: Kind<Values, Seen>,
): Field<Values> {
  const select = (values: Values) => ({
    ...kind.watch(values),
    label: valueNow(label, values),
    required: valueNow(required, values),
    locked: valueNow(locked, values),
  })

  function draw(form: Form<Values>) {
    function change(changes: Partial<Values>) {
      form.set(changes)
      return onChange?.(form)
    }
    return (
      <Watch form={form} select={select}>
        {seen => {
          const head = {label: seen.label, required: seen.required, hint, explain}
          return kind.draw(seen, {head, locked: seen.locked, form, change})
        }}
      </Watch>
    )
  }

  function rows(values: Values) {
    const value = (print || kind.print)(values)
    return [{label: valueNow(label, values), value: isAbsent(value) ? '--' : value}]
  }

  return {when, draw, print: print === false ? undefined : rows}
}

/** The change of one entry. */
export const entry = <Values,>(name: keyof Values, value: unknown) => ({[name]: value}) as Partial<Values>
