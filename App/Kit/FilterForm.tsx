import {type ReactNode, useState} from 'react'
import {StyleSheet} from 'react-native'
import type {Filter} from '@/Data/useFilter'
import {Colors} from '@/Theme/Colors'
import {applicable} from '@/Utils/checks'
import {Chips} from './Chips'
import {DayRange, type DayRules} from './DayRange'
import {type Option, SheetBody} from './dialogs'
import {Input, type InputProps} from './Input'
import {Column} from './Layout'
import {sheet} from './popups'
import {Text} from './Text'

type Change<Values> = (changes: Partial<Values>) => void

/** A text, a row of choices, a range of days, or a control of the list's own. */
export type FilterField<Values> = {label: string; when?: unknown} & (
  | ({name: keyof Values} & Pick<InputProps, 'placeholder' | 'accept' | 'inputMode' | 'maxLength'>)
  // A `sticky` choice is only taken back by "重置".
  | {name: keyof Values; options: readonly Option<unknown>[]; sticky?: boolean}
  | ({from: keyof Values; to: keyof Values} & DayRules)
  | {draw: (values: Values, change: Change<Values>) => ReactNode}
)

type Props<Values> = {
  fields: readonly FilterField<Values>[]
  value: Values
  empty: Values
  onSubmit: (values: Values) => void
  /** Runs after the form has emptied itself. */
  onReset: () => void
}

/** The inside of a filter drawer. It starts from `value` and keeps its entries to itself until "确定". */
function FilterForm<Values extends object>({fields, value, empty, onSubmit, onReset}: Props<Values>) {
  const [values, setValues] = useState(value)

  const change = (changes: Partial<Values>) => setValues(now => ({...now, ...changes}))

  function reset() {
    setValues(empty)
    onReset()
  }

  function control(field: FilterField<Values>) {
    const set = (name: keyof Values, entry: unknown) => change({[name]: entry ?? empty[name]} as Partial<Values>)
    const text = (name: keyof Values) => String(values[name] ?? '')
    if ('draw' in field) return field.draw(values, change)
    if ('options' in field) {
      const {name, options, sticky} = field
      const unchosen = sticky ? values[name] : undefined
      return <Chips options={options} value={values[name]} onChange={chosen => set(name, chosen ?? unchosen)} />
    }
    if ('from' in field) {
      return (
        <DayRange
          {...field}
          from={text(field.from)}
          to={text(field.to)}
          onChange={({from, to}) => change({[field.from]: from, [field.to]: to} as Partial<Values>)}
        />
      )
    }
    const {label, name, when, ...input} = field
    return (
      <Input
        aria-label={label}
        placeholder="请输入"
        value={text(name)}
        onChangeText={typed => set(name, typed)}
        style={styles.input}
        {...input}
      />
    )
  }

  return (
    <SheetBody
      actions={[
        {text: '重置', run: reset},
        {text: '确定', run: () => onSubmit(values)},
      ]}>
      {applicable(fields).map(field => (
        <Column key={field.label} role="group" aria-label={field.label} gap={6}>
          <Text color="word" bold>
            {field.label}
          </Text>
          {control(field)}
        </Column>
      ))}
    </SheetBody>
  )
}

/**
 * Opens a list's filter drawer, from the right, with what is in force. With `resetStaysOpen` "重置" only empties the
 * form, and the list keeps its filter until "确定".
 */
export function openFilter<Values extends object>(
  filter: Filter<Values>,
  fields: readonly FilterField<Values>[],
  resetStaysOpen = false,
) {
  return sheet(
    close => (
      <FilterForm
        fields={fields}
        value={filter.values}
        empty={filter.empty}
        onSubmit={values => {
          close()
          filter.apply(values)
        }}
        onReset={() => {
          if (resetStaysOpen) return
          close()
          filter.reset()
        }}
      />
    ),
    {title: '筛选', place: 'right'},
  )
}

const styles = StyleSheet.create({
  input: {paddingHorizontal: 12, borderRadius: 8, fontSize: 14, backgroundColor: Colors.ground},
})
