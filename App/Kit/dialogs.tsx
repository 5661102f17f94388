import Check from 'lucide-react-native/icons/check'
import {type ReactNode, use} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {type Answer, failed} from '@/Service/answer'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {type Action, Actions, Button} from './Button'
import {LayerId, LayerTitle} from './LayerTitle'
import {Column} from './Layout'
import {sheet} from './popups'
import {Tap} from './Tap'
import {Text} from './Text'
import {useSaid} from './useSaid'

type Wording = {title?: string; message?: ReactNode; ok?: string}

/** The inside of a centred pop-up. A child that is only a text is drawn as its message. */
export function Dialog({title, actions, children}: {title?: string; actions: Action[]; children?: ReactNode}) {
  return (
    <Column gap={14} style={styles.dialog}>
      {title ? <LayerTitle text={title} /> : null}
      {children ? (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.message}>
          {typeof children === 'string' ? <Message text={children} color={title ? 'gray6' : 'word'} /> : children}
        </ScrollView>
      ) : null}
      <Actions actions={actions} />
    </Column>
  )
}

/** A screen reader says it with the title. */
function Message({text, color}: {text: string; color: 'gray6' | 'word'}) {
  useSaid(text)
  return (
    <Text id={`${use(LayerId)}-message`} size="large" color={color} align="center">
      {text}
    </Text>
  )
}

/** An answer, or whether all went well. */
type Sent = Answer<unknown> | boolean

type Question = Wording & {
  cancel?: string
  /** Puts `ok` on the left. */
  okFirst?: boolean
  /** For what cannot be undone: `ok` is plain and on the left, and the solid button backs out. */
  cautious?: boolean
  /** A tap outside does not close it. */
  modal?: boolean
}

/**
 * A question that stays open while `send` runs, and for another try when that was refused. True once it went through.
 * After a lost answer it makes way too: the record under it tells, and may no longer allow what it asks.
 */
export async function confirmAndSend(question: Question, send: () => Sent | Promise<Sent>) {
  const {title, message, ok = '确定', cancel = '取消', cautious, okFirst = cautious, modal} = question
  const sent = await sheet<true>(
    close => {
      const agree: Action = {
        text: ok,
        look: cautious ? 'plain' : 'solid',
        async run() {
          const sent = await send()
          if (!failed(sent)) return sent !== false && close(true)
          if (sent.lost) close()
        },
      }
      const decline: Action = {text: cancel, look: cautious ? 'solid' : 'plain', run: () => close()}
      return (
        <Dialog title={title} actions={okFirst ? [agree, decline] : [decline, agree]}>
          {message}
        </Dialog>
      )
    },
    {place: 'center', modal},
  )
  return sent === true
}

/** Two buttons; true for `ok`. It is `modal` unless told otherwise. */
export const confirm = ({modal = true, ...question}: Question) => confirmAndSend({...question, modal}, () => true)

/** One button; true when it was tapped, false when the pop-up was left another way. */
export async function notice({title, message, ok = '我知道了', modal = true}: Wording & {modal?: boolean}) {
  const tapped = await sheet<boolean>(
    close => (
      <Dialog title={title} actions={[{text: ok, run: () => close(true)}]}>
        {message}
      </Dialog>
    ),
    {place: 'center', modal},
  )
  return tapped === true
}

export type Option<Value> = {label: string; value: Value; disabled?: boolean}

/** One of several, from a bottom sheet; nothing when the user backs out. */
export function choose<Value>(options: readonly Option<Value>[], given: {title?: string; chosen?: Value} = {}) {
  const {title, chosen} = given
  const state = (value: Value) => 'chosen' in given && ({role: 'radio', 'aria-checked': value === chosen} as const)
  return sheet<Value>(
    close => (
      <>
        <ScrollView>
          {options.map(({label, value, disabled}, index) => (
            <Tap
              key={index}
              {...state(value)}
              disabled={disabled}
              onPress={() => close(value)}
              style={[styles.option, Helpers.lineBelow]}>
              <Text size="large" color={disabled ? 'disabled' : value === chosen ? 'mainTone' : 'word'} lines={2}>
                {label}
              </Text>
              {value === chosen && <Check size={16} color={Colors.mainTone} />}
            </Tap>
          ))}
        </ScrollView>
        {title === undefined && <Button text="取消" look="plain" onPress={() => close()} style={styles.cancel} />}
      </>
    ),
    {title, name: title === undefined ? '请选择' : undefined},
  )
}

/** The inside of a bottom sheet or drawer: scrolling content above its buttons. */
export function SheetBody({actions = [], children}: {actions?: Action[]; children: ReactNode}) {
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        {children}
      </ScrollView>
      <Column style={styles.buttons}>
        <Actions actions={actions} />
      </Column>
    </>
  )
}

const styles = StyleSheet.create({
  dialog: {flexShrink: 1, padding: 20, paddingTop: 24},
  message: {gap: 10, paddingBottom: 4},
  option: {minHeight: 52, paddingHorizontal: 20, gap: 6, flexDirection: 'row', ...Helpers.center},
  cancel: {margin: Metrics.gap},
  body: {paddingHorizontal: 16, paddingVertical: 8, gap: Metrics.gap},
  buttons: {paddingHorizontal: 16, paddingVertical: 10},
})
