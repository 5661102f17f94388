/*
 * Builds a form row for an SMS code: a text field with `SmsCodeButton` at its right end. The
 * button lives inside a `Watch` on the form, so that `send` and `checks` work on the values as
 * they are now, such as a phone number typed a moment ago.
 */
import type {ComponentProps} from 'react'
import type {NameFor} from '@/Data/useForm'
import {type Field, Watch} from '@/Kit/Fields'
import {type TextOptions, textField} from '@/Kit/fieldKinds'
import type {Check} from '@/Utils/checks'
import {SmsCodeButton} from './SmsCodeButton'

type Options<Values> = TextOptions<Values> &
  Pick<ComponentProps<typeof SmsCodeButton>, 'onlyWhenSent' | 'text'> & {
    /** "短信验证码" unless given. */
    label?: string
    /** Follows the seconds of the count-down. */
    secondsUnit?: string
    send: (values: Values) => unknown
    checks?: (values: Values) => readonly Check[]
  }

/** The row of an SMS code, with the button that has it sent. */
export function smsCodeField<Values>(
  name: NameFor<NoInfer<Values>, string>,
  {label = '短信验证码', send, checks, onlyWhenSent, text, secondsUnit, ...options}: Options<NoInfer<Values>>,
): Field<Values> {
  // The caller's options come after the defaults and may replace them, `required` included.
  // `right` comes last, so the button stays whatever they hold.
  return textField<Values>(name, label, {
    required: true,
    inputMode: 'numeric',
    autoComplete: 'one-time-code',
    print: false,
    ...options,
    // `checks` is worked out while rendering, not on the tap, so the button has to render again
    // whenever a value changes.
    right: form => (
      <Watch form={form} select={values => values}>
        {values => (
          <SmsCodeButton
            send={() => send(values)}
            checks={checks?.(values)}
            onlyWhenSent={onlyWhenSent}
            text={text}
            unit={secondsUnit}
          />
        )}
      </Watch>
    ),
  })
}
