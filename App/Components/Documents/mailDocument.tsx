import {run} from '@/Data/run'
import {checked, useForm} from '@/Data/useForm'
import {SheetBody} from '@/Kit/dialogs'
import {Watch} from '@/Kit/Fields'
import {InputRow} from '@/Kit/Form'
import {sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {email} from '@/Utils/validators'

export type Mailing = {
  /** Of the sheet. */
  title: string
  /** Under which the document is sent. */
  fileName: string
  /** The keyboard's done key sends too. */
  returnSends?: boolean
}

/** Asks for a mailbox, and has the platform send the document there. */
export function mailDocument(fileUrl: string, {title, ...mailing}: Mailing) {
  return sheet(close => <MailForm fileUrl={fileUrl} {...mailing} onSent={() => close()} />, {title, modal: true})
}

function MailForm({
  fileUrl,
  fileName,
  returnSends,
  onSent,
}: Omit<Mailing, 'title'> & {fileUrl: string; onSent(): void}) {
  const form = useForm({emailAddr: ''})

  async function send() {
    const values = checked(form, ({emailAddr}) => [[!email(emailAddr), '邮箱错误，请输入正确邮箱']])
    if (!values) return
    const mail = () => Api.MemberInfo.sendMessage({fileUrl, fileName, ...values})
    if (!failed(await run(mail, {loading: '提交中...', done: '发送成功'}))) onSent()
  }

  return (
    <SheetBody actions={[{text: '发送至邮箱', run: send}]}>
      <Watch form={form} select={values => values.emailAddr}>
        {value => (
          <InputRow
            label="邮箱地址"
            placeholder="请输入"
            value={value}
            onChangeText={emailAddr => form.set({emailAddr})}
            maxLength={50}
            inputMode="email"
            enterKeyHint="done"
            onSubmitEditing={returnSends ? send : undefined}
          />
        )}
      </Watch>
    </SheetBody>
  )
}
