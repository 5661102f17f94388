import {type ComponentProps, type ReactNode, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {type Checks, checked, type Form, useLoadedForm} from '@/Data/useForm'
import {type Answer, failed} from '@/Service/answer'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {TextButton} from './Button'
import {Fields, type Table} from './Fields'
import {leaveForm} from './leaveForm'
import {Page} from './Page'
import {Placeholder} from './Placeholder'
import {type Live, valueNow} from './rowField'
import {NewStepBar} from './StepBar'

/** `Carried` is the little that passes from step to step, such as the record's identifier. */
type Plan<Carried, Values, Saved> = {
  label: Live<Carried, string>
  /** Runs each time the step is entered, and not when the member comes back from another screen. */
  load: (carried: Carried, carry: (changes: Partial<Carried>) => void) => Promise<Answer<Values>>
  /** As a function it may read what is carried, and change that before any save. */
  fields: Table<Values> | ((carried: Carried, carry: (changes: Partial<Carried>) => void) => Table<Values>)
  checks?: Checks<Values>
  /** Sends with `run`, and may ask the user before or after. A failure, false or nothing keeps the step as it is. */
  save: (values: Values, carried: Carried) => Promise<Answer<Saved> | undefined>
  /** Gives the step "保存草稿", which skips the checks and stays. */
  draft?: (values: Values, carried: Carried) => Promise<Answer<Saved> | undefined>
  /** What is carried on from a save or a draft, so that the next one names the same record. */
  keep?: (saved: Saved, values: Values) => Partial<Carried>
  /** The buttons that the member's rights allow; each shows unless it is false. */
  may?: {draft?: boolean; back?: boolean; next?: boolean}
}

type Stage<Carried> = {
  carried: Carried
  carry: (changes: Partial<Carried>) => void
  title: string
  header: ReactNode
  Frame: (props: ComponentProps<typeof Page>) => ReactNode
  /** Leaves the step's form for the way on, where it is `left`. */
  back?: (form?: Form<object>) => void
  left?: Form<object>
  /** Closes the wizard, unless something typed into any of its steps would be lost. */
  leave: (form?: Form<object>) => unknown
  nextText: string
  next: (changes: Partial<Carried>) => unknown
}

export type Step<Carried> = {label: Live<Carried, string>; draw: (stage: Stage<Carried>, key: number) => ReactNode}

/** One step of a `Wizard`. Each has values of its own. */
export function step<Carried, Values extends object, Saved>(plan: Plan<Carried, Values, Saved>): Step<Carried> {
  return {label: plan.label, draw: (stage, key) => <StepPage key={key} plan={plan} {...stage} />}
}

type Props<Carried> = {
  title: string
  steps: readonly Step<Carried>[]
  start: Carried
  /** The last step's button; `run` follows its save. */
  finish: {text: string; run: (carried: Carried) => unknown}
  /** In the place of `NewStepBar`. */
  Bar?: typeof NewStepBar
  /** In the place of `Page`, with its properties. */
  Frame?: Stage<Carried>['Frame']
}

/** A screen that fills one record in steps. Only the shown step exists; "上一步" keeps what was typed into it. */
export function Wizard<Carried>({title, steps, start, finish, Bar = NewStepBar, Frame = Page}: Props<Carried>) {
  const [index, setIndex] = useState(0)
  const [carried, setCarried] = useState(start)
  const [forms, setForms] = useState<Record<number, Form<object> | undefined>>({})
  const left = forms[index]
  const isLast = index === steps.length - 1
  const carry = (changes: Partial<Carried>) => setCarried(now => ({...now, ...changes}))

  function next(changes: Partial<Carried>) {
    carry(changes)
    setForms({...forms, [index]: undefined})
    return isLast ? finish.run({...carried, ...changes}) : setIndex(index + 1)
  }

  const withShown = (form = left) => ({...forms, [index]: form})

  function back(form?: Form<object>) {
    setForms(withShown(form))
    setIndex(index - 1)
  }

  const stage: Stage<Carried> = {
    carried,
    carry,
    title,
    header: (
      <View style={styles.bar}>
        <Bar stepData={steps.map(({label}) => valueNow(label, carried))} stepStatus={index} />
      </View>
    ),
    Frame,
    back: index > 0 ? back : undefined,
    left,
    leave: form => leaveForm(...Object.values(withShown(form))),
    nextText: isLast ? finish.text : '下一步',
    next,
  }
  return steps[index]?.draw(stage, index)
}

function StepPage<Carried, Values extends object, Saved>(props: Stage<Carried> & {plan: Plan<Carried, Values, Saved>}) {
  const {plan, title, header, Frame, carried, carry, back, left, leave, next, nextText} = props
  const {fields, checks, save, draft, keep, may = {}} = plan
  const loaded = useLoadedForm({load: () => plan.load(carried, carry), left: left as Form<Values> | undefined})
  const form = loaded.data

  async function send(how: typeof save, values: Values | undefined, then: (changes: Partial<Carried>) => unknown) {
    if (!values) return
    const saved = await how(values, carried)
    if (saved !== undefined && saved !== false && !failed(saved)) await then(keep?.(saved, values) ?? {})
  }

  const goOn = () => send(save, form && checked(form, checks), next)

  function afterDraft(changes: Partial<Carried>) {
    form?.stored()
    carry(changes)
    // Nobody waits for it, and what is carried may have changed by then.
    plan.load({...carried, ...changes}, () => {}).then(record => failed(record) || form?.follow(record))
  }

  const draftButton = form && draft && may.draft !== false && (
    <TextButton text="保存草稿" onPress={() => send(draft, form.get(), afterDraft)} />
  )
  const actions = [
    {text: '上一步', when: back && may.back !== false, look: 'hollow', run: () => back?.(form), harmless: true},
    {text: nextText, when: form && may.next !== false, run: goOn},
  ] as const

  return (
    <Frame
      title={title}
      onBack={() => leave(form)}
      header={header}
      right={draftButton}
      scroll={Boolean(form)}
      actions={actions}>
      {form ? (
        <Fields form={form} fields={typeof fields === 'function' ? fields(carried, carry) : fields} />
      ) : (
        <Placeholder of={loaded} />
      )}
    </Frame>
  )
}

const styles = StyleSheet.create({bar: {paddingVertical: Metrics.padding, backgroundColor: Colors.white}})
