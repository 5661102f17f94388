// The kinds of field that know no business. Regions and pictures are in `Components`.

import type {ComponentProps, ReactNode} from 'react'
import type {Form, NameFor} from '@/Data/useForm'
import {Colors} from '@/Theme/Colors'
import {Fonts} from '@/Theme/Fonts'
import {type Code, is} from '@/Utils/codes'
import {joined, type Printable, shown, withUnit} from '@/Utils/words'
import {CheckBox} from './CheckBox'
import {choose, type Option} from './dialogs'
import type {Field} from './Fields'
import {FormBlock, FormRow, InputRow, PickRow} from './Form'
import {Input, type InputProps} from './Input'
import {Row} from './Layout'
import {pickDate} from './pickDate'
import {entry, type Live, type RowOptions, rowField, valueNow} from './rowField'
import {Switch} from './Switch'
import {Text} from './Text'
import {useSecret} from './useSecret'

type Label<Values> = Live<NoInfer<Values>, string>
type TextName<Values> = NameFor<NoInfer<Values>, string>

const textOf = <Values,>(values: Values, name: keyof Values) => shown(values[name] as Printable)

type Keys = Pick<InputProps, 'accept' | 'maxLength' | 'tooLong' | 'inputMode' | 'autoComplete' | 'enterKeyHint'>

export type TextOptions<Values> = RowOptions<Values> &
  Keys & {
    /** "请输入" and the label, unless given. */
    placeholder?: Live<Values, string>
    /** Gives what the field takes for a typed text, or nothing to refuse the key. See `numberInput`. */
    clean?: (text: string, values: Values) => string | undefined
    unit?: Live<Values, Printable>
    /** Follows the input: a button. */
    right?: (form: Form<Values>) => ReactNode
    onBlur?: (form: Form<Values>) => unknown
  }

type InputRowProps = ComponentProps<typeof InputRow>

function typedField<Values>(
  name: keyof Values,
  label: Live<Values, string>,
  options: TextOptions<Values>,
  Look: (props: InputRowProps) => ReactNode,
) {
  const {placeholder, clean = text => text, unit, right, onBlur} = options
  const {accept, maxLength, tooLong, inputMode, autoComplete, enterKeyHint} = options
  return rowField(label, options, {
    watch: values => ({
      value: textOf(values, name),
      prompt: valueNow(placeholder, values),
      after: shown(valueNow(unit, values)),
    }),
    print: values => withUnit(textOf(values, name), valueNow(unit, values)),
    draw: ({value, prompt, after}, {head, locked, form, change}) => (
      <Look
        {...head}
        {...{accept, maxLength, tooLong, inputMode, autoComplete, enterKeyHint}}
        value={value}
        placeholder={prompt ?? `请输入${head.label}`}
        readOnly={locked}
        right={right ? right(form) : after || undefined}
        onBlur={() => onBlur?.(form)}
        onChangeText={text => {
          const taken = clean(text, form.get())
          if (taken !== undefined) change(entry(name, taken))
        }}
      />
    ),
  })
}

export function textField<Values>(
  name: TextName<Values>,
  label: Label<Values>,
  options: TextOptions<NoInfer<Values>> = {},
): Field<Values> {
  return typedField(name, label, options, InputRow)
}

/** A number stays the text that was typed: "0." is on its way to "0.5". */
export function numberField<Values>(
  name: TextName<Values>,
  label: Label<Values>,
  options: TextOptions<NoInfer<Values>> = {},
): Field<Values> {
  return typedField(name, label, {inputMode: 'decimal', ...options}, InputRow)
}

/** A password, with an eye that shows it unless `eye` is false. It is never printed. */
export function maskedField<Values>(
  name: TextName<Values>,
  label: Label<Values>,
  {eye = true, ...options}: TextOptions<NoInfer<Values>> & {eye?: boolean} = {},
): Field<Values> {
  return typedField(name, label, {print: false, ...options}, eye ? RowWithEye : MaskedRow)
}

const MaskedRow = (props: InputRowProps) => <InputRow {...props} secureTextEntry />

function RowWithEye(props: InputRowProps) {
  const secret = useSecret()
  // The eye leaves a long placeholder too little room.
  const cramped = !props.value && (props.placeholder?.length ?? 0) > 14
  return <InputRow {...props} {...secret} style={cramped && {fontSize: Fonts.small}} />
}

/** Several lines with a counter, under the label; an empty label leaves only the box. */
export function countedField<Values>(
  name: TextName<Values>,
  label: Label<Values>,
  options: TextOptions<NoInfer<Values>> & {
    maxLength: number
    /** The counter only advises: a longer text is taken. */
    lenient?: boolean
    /** Blanks at its ends are not counted. */
    trims?: boolean
  },
): Field<Values> {
  const {lenient, trims} = options
  return typedField(name, label, options, lenient ? UncutBlock : trims ? TrimmedBlock : CountedBlock)
}

const TrimmedBlock = (props: InputRowProps) => <CountedBlock {...props} trims />

const UncutBlock = (props: InputRowProps) => <CountedBlock {...props} uncut />

function CountedBlock({
  label,
  required,
  hint,
  explain,
  right,
  uncut,
  trims,
  maxLength,
  ...input
}: InputRowProps & {uncut?: boolean; trims?: boolean}) {
  return (
    <FormBlock label={label} required={required} hint={hint} explain={explain}>
      <Input
        multiline
        aria-label={label || input.placeholder}
        aria-required={required}
        maxLength={uncut ? undefined : maxLength}
        style={input.readOnly && {color: Colors.gray6}}
        {...input}
      />
      <Text size="small" color="gray9" align="right">
        {(trims ? input.value?.trim() : input.value)?.length}/{maxLength}
      </Text>
    </FormBlock>
  )
}

/** A value that is only shown, as "--" while there is none. */
export function shownField<Values>(
  label: Label<Values>,
  value: Live<NoInfer<Values>, Printable>,
  options: RowOptions<NoInfer<Values>> & {placeholder?: string} = {},
): Field<Values> {
  return rowField(label, options, {
    watch: values => ({text: shown(valueNow(value, values))}),
    print: values => valueNow(value, values),
    draw: ({text}, {head}) => <PickRow {...head} value={text} placeholder={options.placeholder ?? '--'} />,
  })
}

export type PickOptions<Values> = RowOptions<Values> & {
  /** "请选择" unless given. */
  placeholder?: string
  /** What the row reads, where that is not the value itself: "长期" for a last day. */
  text?: (values: Values) => Printable
}

/** A row that opens any picker. `pick` gives the changes, or nothing when the user backs out. */
export function pickField<Values>(
  label: Label<Values>,
  options: PickOptions<NoInfer<Values>> & {
    text: (values: NoInfer<Values>) => Printable
    /** Stands before the text. */
    tag?: (values: NoInfer<Values>) => string | undefined
    pick: (values: NoInfer<Values>) => Promise<Partial<NoInfer<Values>> | undefined>
  },
): Field<Values> {
  const {text, pick, placeholder = '请选择'} = options
  return rowField(label, options, {
    watch: values => ({value: shown(text(values)), tag: options.tag?.(values)}),
    print: text,
    draw: ({value, tag}, {head, locked, form, change}) => {
      async function open() {
        const changes = await pick(form.get())
        if (changes) await change(changes)
      }
      return <PickRow {...head} value={value} tag={tag} placeholder={placeholder} onPress={locked ? undefined : open} />
    },
  })
}

const optionFor = <Value,>(options: readonly Option<Value>[], value: unknown) =>
  options.find(option => is(value as Code, option.value as Code))

/** One of a list, from a sheet. The form holds the code, and its label follows from it. */
export function choiceField<Values, Name extends keyof Values>(
  name: Name,
  label: Label<Values>,
  choices: Live<NoInfer<Values>, readonly Option<NoInfer<Values[Name]>>[]>,
  options: PickOptions<NoInfer<Values>> & {
    /** Of the sheet: "选择" and the label, unless given. */
    title?: string
    /** The entry that takes the chosen label, where the platform wants that too. */
    labelTo?: TextName<Values>
  } = {},
): Field<Values> {
  const {title, labelTo} = options
  const chosen = (values: Values) => optionFor(valueNow(choices, values), values[name])
  return pickField<Values>(label, {
    text: values => chosen(values)?.label ?? (labelTo && textOf(values, labelTo)),
    ...options,
    async pick(values) {
      const offered = valueNow(choices, values)
      const heading = title ?? `选择${valueNow(label, values)}`
      const picked = optionFor(offered, await choose(offered, {title: heading, chosen: chosen(values)?.value}))
      return picked && {...entry<Values>(name, picked.value), ...(labelTo && entry<Values>(labelTo, picked.label))}
    },
  })
}

/** A day as YYYY-MM-DD. `min` and `max` are read when the picker opens. */
export function dateField<Values>(
  name: TextName<Values>,
  label: Label<Values>,
  options: PickOptions<NoInfer<Values>> & {
    min?: Live<NoInfer<Values>, Date | string | undefined>
    max?: Live<NoInfer<Values>, Date | string | undefined>
    /** Follows the day in the entry: "23:59:59". */
    time?: string
  } = {},
): Field<Values> {
  return pickField<Values>(label, {
    text: values => textOf(values, name),
    ...options,
    async pick(values) {
      const [min, max] = [valueNow(options.min, values), valueNow(options.max, values)]
      const day = await pickDate({value: textOf(values, name), min, max})
      return day ? entry<Values>(name, joined(' ', day, options.time)) : undefined
    },
  })
}

export const yesOrNo = [
  {label: '是', value: 1},
  {label: '否', value: 2},
] as const

/** One of a few, all in sight: beside the label when they are short, else under it. */
export function radioField<Values, Name extends keyof Values>(
  name: Name,
  label: Label<Values>,
  offered: Live<NoInfer<Values>, readonly Option<NoInfer<Values[Name]>>[]>,
  options: RowOptions<NoInfer<Values>> & {
    /** A tap on the chosen one counts as a change too. */
    repeats?: boolean
  } = {},
): Field<Values> {
  const chosenIn = (values: Values) => optionFor(valueNow(offered, values), values[name])
  return rowField(label, options, {
    watch: values => ({choices: valueNow(offered, values), chosen: chosenIn(values)?.label}),
    print: values => chosenIn(values)?.label,
    draw: ({choices, chosen}, {head, locked, change}) => {
      const width = choices.reduce((letters, choice) => letters + choice.label.length + 3, 0)
      const radios = (
        <Row wrap role="radiogroup" aria-label={head.label} gap={0} style={{columnGap: 16, flexShrink: 1}}>
          {choices.map(choice => (
            <CheckBox
              key={choice.label}
              radio
              title={choice.label}
              checked={choice.label === chosen}
              disabled={locked || choice.disabled}
              onChange={() => (options.repeats || choice.label !== chosen) && change(entry(name, choice.value))}
            />
          ))}
        </Row>
      )
      if (width > 15) return <FormBlock {...head}>{radios}</FormBlock>
      return (
        <FormRow {...head} narrow={width < 10}>
          {radios}
        </FormRow>
      )
    },
  })
}

/** A switch between two values. */
export function switchField<Values, Name extends keyof Values>(
  name: Name,
  label: Label<Values>,
  options: RowOptions<NoInfer<Values>> & {on: NoInfer<Values[Name]>; off: NoInfer<Values[Name]>},
): Field<Values> {
  const isOn = (values: Values) => is(values[name] as Code, options.on as Code)
  return rowField(label, options, {
    watch: values => ({on: isOn(values)}),
    print: values => (isOn(values) ? '是' : '否'),
    draw: ({on}, {head, locked, change}) => (
      <FormRow {...head}>
        <Switch
          label={head.label}
          on={on}
          onChange={() => locked || change(entry(name, on ? options.off : options.on))}
        />
      </FormRow>
    ),
  })
}

/** Anything else. What it draws watches the form by itself, and may stand in a `FormRow` or `FormBlock`. */
export function customField<Values>(
  draw: Field<NoInfer<Values>>['draw'],
  options: Omit<Field<NoInfer<Values>>, 'draw'> = {},
): Field<Values> {
  return {draw, ...options}
}
