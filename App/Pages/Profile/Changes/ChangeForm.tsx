import type {ReactNode} from 'react'
import {type RunOptions, resultTrue, run} from '@/Data/run'
import {type Checks, checked, useForm} from '@/Data/useForm'
import {Fields, type Table} from '@/Kit/Fields'
import {Page} from '@/Kit/Page'
import {Text} from '@/Kit/Text'
import {type Answer, errorCode, failed} from '@/Service/answer'
import type {Outcome} from '@/Service/records/common'
import {showToast} from '@/State/feedback'

type Props<Values> = {
  title: string
  /** Above the form: a line of text, or anything else. */
  lead?: ReactNode
  blank: Values
  fields: Table<Values>
  checks?: Checks<Values>
  button: string
  submit: (values: Values) => unknown
  /** Below the form. */
  children?: ReactNode
}

/** A page of one or two entries and their button. */
export function ChangeForm<Values extends object>(props: Props<Values>) {
  const {title, lead, blank, fields, checks, button, submit, children} = props
  const form = useForm(blank)

  function press() {
    const values = checked(form, checks)
    return values && submit(values)
  }

  return (
    <Page title={title} scroll actions={[{text: button, run: press}]}>
      {typeof lead === 'string' ? (
        <Text color="gray6" style={{paddingHorizontal: 4, paddingTop: 4}}>
          {lead}
        </Text>
      ) : (
        lead
      )}
      <Fields form={form} fields={fields} />
      {children}
    </Page>
  )
}

/** As `accepted`, but it also tells of the refusal on which the request layer keeps silent. */
export async function taken(send: () => Promise<Answer<Outcome>>, options?: RunOptions<Outcome>) {
  const answer = await run(send, {...options, ok: resultTrue})
  if (failed(answer) && answer.errorCode === errorCode.ownDialog && answer.message) showToast(answer.message)
  return !failed(answer)
}

/** For a change that holds at once. After a lost answer the member information tells whether it does. */
export const changeNow = (send: () => Promise<Answer<Outcome>>) =>
  taken(send, {done: '修改成功', leaveFor: {name: 'CertificationType'}, orLost: true})
