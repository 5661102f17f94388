import type {ReactNode} from 'react'
import {useState} from 'react'
import type {Loaded} from '@/Data/useLoad'
import {SheetBody} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Input} from '@/Kit/Input'
import {Column} from '@/Kit/Layout'
import {type Close, sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {failed} from '@/Service/answer'

type Question<Data> = {
  title: string
  /** The most characters that can be typed. */
  most?: number
  initial?: string
  /** Makes the reason required: the toast for an empty one. */
  whenEmpty?: string
  ok?: string
  /** The text of a second button, which backs out. */
  cancel?: string
  /** The return key confirms, where otherwise it begins a new line. */
  returnSends?: boolean
  /** The return key only puts the keyboard away. */
  returnEnds?: boolean
  /** Blanks at its ends are neither counted nor given. */
  trims?: boolean
  /** Stands under the field. */
  note?: ReactNode
  /** Runs while the sheet is still open; the sheet stays, with what was typed, when it gives a failure or false. */
  send?: (reason: string) => Promise<unknown>
  /** What it is about, read anew after a failure: once that no longer `asks` for a reason, the sheet makes way. */
  about?: {reload: Loaded<Data>['reload']; asks: (now: Data) => boolean}
}

/** Asks for a few words in a bottom sheet. Gives them as typed, or nothing when the user backs out. */
export function askReason<Data>(question: Question<Data>) {
  const options = {title: question.title, required: Boolean(question.whenEmpty)}
  return sheet<string>(close => <ReasonForm {...question} close={close} />, options)
}

function ReasonForm<Data>(props: Question<Data> & {close: Close<string>}) {
  const {title, most = 50, initial = '', whenEmpty, ok = '确认', cancel = '', returnSends, send, about, close} = props
  const [typed, setTyped] = useState(initial)
  const reason = props.trims ? typed.trim() : typed

  async function submit() {
    if (whenEmpty && !passes([[!reason, whenEmpty]])) return
    const sent = await send?.(reason)
    if (sent !== false && !failed(sent)) return close(reason)
    // Not awaited, so that a reason which was refused can be sent again at once.
    about?.reload({quiet: true}).then(now => now && !about.asks(now) && close())
  }

  return (
    <SheetBody
      actions={[
        {text: cancel, when: cancel, look: 'plain', run: () => close()},
        {text: ok, run: submit},
      ]}>
      <Column gap={6}>
        <Input
          aria-label={title}
          placeholder="请输入"
          value={typed}
          onChangeText={setTyped}
          maxLength={most}
          multiline
          // `blurOnSubmit` until react-native-web knows `submitBehavior`.
          {...((returnSends || props.returnEnds) && {
            returnKeyType: 'done',
            submitBehavior: 'blurAndSubmit',
            blurOnSubmit: true,
            onSubmitEditing: returnSends ? submit : undefined,
          })}
        />
        <Text size="small" color="gray9" align="right">
          {`${reason.length}/${most}`}
        </Text>
      </Column>
      {props.note}
    </SheetBody>
  )
}
