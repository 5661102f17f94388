// A section of an application is one table: the wizard edits it, and the detail prints it, here and there in other words.
import {regionField} from '@/Components/Region/regionField'
import type {NameFor} from '@/Data/useForm'
import type {Field} from '@/Kit/Fields'
import {choiceField, customField, dateField, type TextOptions, textField} from '@/Kit/fieldKinds'
import type {Printable} from '@/Utils/words'
import {type CodeList, labelIn} from './codeLists'

type Printing<Values> = {
  /** The detail's label, where it is another; `false` leaves the row out. */
  as?: string | false
  /** What the detail prints, where that is not the entry or its label. */
  reads?: (values: Values) => Printable
}

/** The kinds of row for one section's values. Each is starred unless it says otherwise. */
export function rowKinds<Values>() {
  type Name = NameFor<Values, string>
  type Options = TextOptions<Values> & Printing<Values>

  const printed = (field: Field<Values>, {as, reads}: Required<Printing<Values>>): Field<Values> => ({
    ...field,
    print: values => (as ? [{label: as, value: reads(values)}] : []),
  })

  const row = (name: Name, label: string, {as, reads}: Printing<Values>, field: Field<Values>) =>
    printed(field, {as: as ?? label, reads: reads ?? (values => values[name] as string)})

  return {
    printed,

    /** Stands in the detail alone. */
    detailOnly: (as: string, reads: (values: Values) => Printable) =>
      printed(
        customField(() => null),
        {as, reads},
      ),

    typed: (name: Name, label: string, options: Options = {}) =>
      row(name, label, options, textField<Values>(name, label, {required: true, ...options})),

    day: (name: Name, label: string, options: Printing<Values> & {placeholder: string}) =>
      row(name, label, options, dateField<Values>(name, label, {required: true, ...options})),

    region: (name: Name, label: string, options: {codeTo: Name; placeholder?: string}) =>
      row(name, label, {}, regionField<Values>(name, label, {required: true, ...options})),

    coded(name: Name, label: string, list: CodeList, options: Options & {title?: string; placeholder?: string} = {}) {
      const reads = (values: Values) => labelIn(list, values[name] as string)
      const field = choiceField<Values, keyof Values>(name, label, list as never, {required: true, ...options})
      return row(name, label, {reads, ...options}, field)
    },
  }
}

/** A blank form of so many texts. */
export const texts = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, ''])) as Record<Name, string>

/** A stored figure of 0 counts as not given. */
export const withoutZeros = <Stored extends object>(record?: Stored) =>
  Object.fromEntries(Object.entries(record ?? {}).filter(([, value]) => value !== 0)) as Partial<Stored>
