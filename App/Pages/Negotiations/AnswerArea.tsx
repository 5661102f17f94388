import {useState} from 'react'
import {confirmBySms} from '@/Components/Confirm/confirmBySms'
import {ifAsShown} from '@/Data/ifAsShown'
import {hasData, run} from '@/Data/run'
import {checked, useForm} from '@/Data/useForm'
import {Actions} from '@/Kit/Button'
import {confirmAndSend} from '@/Kit/dialogs'
import {Fields, type Table} from '@/Kit/Fields'
import {passes} from '@/Kit/Form'
import {numberField} from '@/Kit/fieldKinds'
import {digit, digitThree, settlement} from '@/Kit/numberInput'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import {desks, type HistoryRow, type NegotiationDetail, type NegotiationKind} from '@/Service/records/negotiation'
import {showToast} from '@/State/feedback'
import {useCan} from '@/State/signedIn'
import {wait} from '@/Utils/wait'
import {answersAllowed, isOpenOffer, replyChecks, sides} from './rules'

export type Viewed = {side: Side; kind: NegotiationKind; negotiation: NegotiationDetail; reload: () => Promise<unknown>}

function typedPrice(text: string) {
  const {type: wellFormed, msg} = settlement(text)
  return passes([[!wellFormed, msg]]) ? digit(text) : undefined
}

const keys = {placeholder: '请输入', enterKeyHint: 'done'} as const

const replyFields = (kind: NegotiationKind): Table<{price: string; count: string}> => [
  numberField('price', '洽谈单价', {...keys, clean: typedPrice}),
  numberField('count', '洽谈数量', {...keys, clean: digitThree, locked: kind === 'purchase'}),
]

/** What the side whose turn it is can do with the open offer. */
export function AnswerArea({offer, side, kind, negotiation, reload}: Viewed & {offer: HistoryRow}) {
  const allowed = answersAllowed(side, kind, useCan())
  const [replying, setReplying] = useState(false)
  const [answered, setAnswered] = useState(false)
  const form = useForm({price: '', count: kind === 'purchase' ? String(offer.count) : ''})
  const desk = desks[side][kind]
  const {commId, commCode} = negotiation
  const asked = {
    shown: negotiation,
    now: () => Api.Negotiation[desk.detail]({commId}),
    terms({detailsForApp, status}: NegotiationDetail) {
      const open = detailsForApp?.find(row => isOpenOffer(row, status, side))
      return [open?.price, open?.count]
    },
  }

  /** The platform takes a moment to show an answer; until then the offer cannot be answered again. */
  async function rereadAfter(ms: number) {
    setAnswered(true)
    await wait(ms)
    await reload()
    setAnswered(false)
  }

  async function send() {
    const reply = checked(form, values => replyChecks(negotiation, values))
    if (!reply) return
    const counter = {commId, presentCount: reply.count, presentPrice: reply.price}
    if (!failed(await run(() => ifAsShown(asked, () => Api.Negotiation[desk.send](counter)), {done: sides[side].sent})))
      await rereadAfter(1000)
  }

  async function agree() {
    if (side === 'sale' && !(await confirmBySms('agreeNegotiation', commCode))) return
    const question = {title: '同意洽谈', message: '您是否确认同意洽谈？', ok: '确认同意', cancel: '暂不同意'}
    const sendAgreement = () =>
      run(() => ifAsShown(asked, () => Api.Negotiation[desk.agree]({commId})), {ok: hasData, done: '操作成功'})
    if (!(await confirmAndSend({...question, okFirst: true}, sendAgreement))) return
    await rereadAfter(1500)
  }

  async function cancel() {
    const question = {title: '取消洽谈', cancel: '暂不取消', ...sides[side].cancelling}
    const sent = await confirmAndSend({...question, okFirst: true}, async () => {
      const answer = await run(() => ifAsShown(asked, () => Api.Negotiation[desk.cancel]({commId})))
      if (failed(answer)) return answer
      showToast(hasData(answer) ? '操作成功' : '操作失败')
      return true
    })
    if (sent) await rereadAfter(1500)
  }

  if (!replying) {
    return (
      <Actions
        small
        actions={[
          {text: '取消洽谈', look: 'plain', when: allowed.cancel, disabled: answered, run: cancel},
          {text: '回复', look: 'plain', when: allowed.reply, disabled: answered, run: () => setReplying(true)},
          {text: '同意', look: 'solid', when: allowed.agree, disabled: answered, run: agree},
        ]}
      />
    )
  }
  return (
    <>
      <Fields form={form} fields={replyFields(kind)} />
      <Actions
        small
        actions={[
          {text: '返回', look: 'plain', run: () => setReplying(false)},
          {text: '发送', look: 'solid', when: allowed.send, disabled: answered, run: send},
        ]}
      />
    </>
  )
}
