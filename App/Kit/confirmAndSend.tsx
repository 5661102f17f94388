import type {ReactNode} from 'react'
import type {Action} from './Button'
import {Dialog} from './dialogs'
import {sheet} from './popups'

type Question = {
  title: string
  message?: ReactNode
  ok: string
  cancel: string
  /** Puts `ok` on the left. */
  okFirst?: boolean
  /** A tap outside does not close it. */
  modal?: boolean
}

/** A question that stays open while `send` runs, and until it gives true. False when the user backs out. */
export async function confirmAndSend(
  {title, message, ok, cancel, okFirst, modal}: Question,
  send: () => Promise<boolean>,
) {
  const sent = await sheet<true>(
    close => {
      const agree: Action = {text: ok, look: 'solid', run: async () => (await send()) && close(true)}
      const decline: Action = {text: cancel, look: 'plain', run: () => close()}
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
