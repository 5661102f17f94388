// A form is a table: one list of fields draws the form and prints the read-only rows. The kinds are in `fieldKinds`.
import CircleHelp from 'lucide-react-native/icons/circle-question-mark'
import type {ReactNode} from 'react'
import {View} from 'react-native'
import {type Form, partOf, useValue} from '@/Data/useForm'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {Card} from './Layout'
import type {RowData} from './Rows'
import {Tap} from './Tap'
import {Text} from './Text'
import {TitleComp} from './TitleComp'

export type Field<Values> = {
  /** A hidden field keeps its value. */
  when?: (values: Values) => unknown
  /** Runs once, not for each key: what it draws watches the form by itself, with `useValue` or `Watch`. */
  draw: (form: Form<Values>) => ReactNode
  /** Its read-only rows; without it the field is not printed. */
  print?: (values: Values) => RowData[]
  /** Stands on the page by itself. Other fields share a card with their neighbours. */
  alone?: boolean
}

/** Give a table this type, and every name and function in it is checked against the form's values. */
export type Table<Values> = readonly Field<Values>[]

type Props<Values> = {form: Form<Values>; fields: Table<Values>}

const applies = <Values,>({when}: Field<Values>, values: Values) => !when || Boolean(when(values))

/** The places of the fields that apply, in runs that share a card. */
function cardsOf<Values>(fields: Table<Values>, shown: boolean[]) {
  const cards: {alone?: boolean; entries: {field: Field<Values>; place: number}[]; key: number}[] = []
  fields.forEach((field, place) => {
    if (field.alone || cards.at(-1)?.alone !== false) cards.push({alone: field.alone ?? false, entries: [], key: place})
    if (shown[place]) cards.at(-1)?.entries.push({field, place})
  })
  return cards.filter(card => card.entries.length > 0)
}

function useShown<Values>({form, fields}: Props<Values>) {
  return useValue(form, values => fields.map(field => applies(field, values)))
}

function Drawn<Values>({form, field}: {form: Form<Values>; field: Field<Values>}) {
  return field.draw(form)
}

/** The form in its cards, for a `<Page scroll>`. */
export function Fields<Values>({form, fields}: Props<Values>) {
  return cardsOf(fields, useShown({form, fields})).map(({alone, entries, key}) => {
    const rows = entries.map(({field, place}) => <Drawn key={place} form={form} field={field} />)
    return alone ? (
      rows[0]
    ) : (
      <Card rows key={key}>
        {rows}
      </Card>
    )
  })
}

/** The rows without a card, for a sheet or a card of the screen's own. */
export function FieldRows<Values>({form, fields}: Props<Values>) {
  const shown = useShown({form, fields})
  return fields.map((field, place) => shown[place] && <Drawn key={place} form={form} field={field} />)
}

/** The table's read-only rows, for `Rows` and `Section`. */
export const rowsOf = <Values,>(fields: Table<Values>, values: Values) =>
  fields.flatMap(field => (applies(field, values) && field.print?.(values)) || [])

type WatchProps<Values, Seen> = {
  form: Form<Values>
  select: (values: Values) => Seen
  children: (seen: Seen) => ReactNode
}

/** `useValue` without a component of one's own: draws its child again when what was selected has changed. */
export function Watch<Values, Seen>({form, select, children}: WatchProps<Values, Seen>) {
  return children(useValue(form, select))
}

type When<Values> = Pick<Field<Values>, 'when'>

/** A card of its own, under a title unless that is empty. `note` stands beside the title; a tap on it runs `explain`. */
export function section<Values>(
  title: string,
  fields: Table<NoInfer<Values>>,
  {note, explain, when}: When<NoInfer<Values>> & {note?: string; explain?: () => unknown} = {},
): Field<Values> {
  const beside = note ? (
    <Text size="small" color="gray9">
      {note}
    </Text>
  ) : null
  return {
    when,
    alone: true,
    print: values => rowsOf(fields, values),
    draw: form => (
      <Card rows>
        {title ? (
          <View style={{paddingTop: Metrics.padding, paddingBottom: 4}}>
            {explain ? (
              <Tap onPress={explain} hitSlop={12}>
                <TitleComp text={title} right={<CircleHelp size={16} color={Colors.gray9} />} />
              </Tap>
            ) : (
              <TitleComp text={title} right={beside} />
            )}
          </View>
        ) : null}
        <FieldRows form={form} fields={fields} />
      </Card>
    ),
  }
}

/** Rows that come and go together. */
export function group<Values>(fields: Table<NoInfer<Values>>, {when}: When<NoInfer<Values>>): Field<Values> {
  return {when, draw: form => <FieldRows form={form} fields={fields} />, print: values => rowsOf(fields, values)}
}

/** The fields of an inner record. */
export function within<Values, Name extends keyof Values>(
  name: Name,
  fields: Table<NoInfer<Values[Name]>>,
): Field<Values> {
  return {
    draw: form => <FieldRows form={partOf(form, name)} fields={fields} />,
    print: values => rowsOf(fields, values[name]),
  }
}
