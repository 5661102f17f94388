// What the two buttons under a request to end a contract do, in each capacity.

import {askReason} from '@/Components/Confirm/askReason'
import {confirmBySms} from '@/Components/Confirm/confirmBySms'
import {loadContract} from '@/Components/Contract/loadContract'
import {ifAsShown} from '@/Data/ifAsShown'
import {run} from '@/Data/run'
import type {Loaded} from '@/Data/useLoad'
import {SheetBody} from '@/Kit/dialogs'
import {sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {Answer} from '@/Service/answer'
import {failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {CloseStatus} from '@/Service/records/contract'
import {Decision} from '@/Service/records/contractChanges'
import {allowsInstalments} from '@/Service/records/pay'
import {navigator, topScreen} from '@/State/navigator'
import {inYuan} from '@/Utils/format'
import type {EndRole} from './endRules'

const {Contract: Lines} = Api

type Ways = {
  agree: (id?: Id) => Promise<Answer<unknown>>
  refuse: (id: Id | undefined, reason: string) => Promise<Answer<unknown>>
  /** A review inside the enterprise has other words, and needs no SMS code. */
  reviews?: true
  whenEmpty?: string
}

const refusal = (id: Id | undefined, rejectReason: string) => ({id, result: CloseStatus.traderRefused, rejectReason})

const ways: Record<EndRole, Ways> = {
  buyer: {
    agree: id => Lines.confirmContractClose4NewBuyer(id),
    refuse: (id, reason) => Lines.rejectContractClose4NewBuyer(refusal(id, reason)),
  },
  seller: {
    agree: id => Lines.confirmContractClose4NewSeller(id),
    refuse: (id, reason) => Lines.rejectContractClose4NewSeller(refusal(id, reason)),
  },
  trader: {
    agree: id => Lines.dealContractCloseUnAuthSeller({id, result: CloseStatus.traderAgreed, rejectReason: ''}),
    refuse: (id, reason) => Lines.dealContractCloseUnAuthSeller(refusal(id, reason)),
  },
  requestReviewer: {
    reviews: true,
    agree: id => Lines.applicantContractCloseApprovalPass({result: Decision.agree, remark: ''}, id),
    refuse: (id, remark) => Lines.applicantContractCloseApprovalReject({result: Decision.refuse, remark}, id),
  },
  answerReviewer: {
    reviews: true,
    whenEmpty: '请填写驳回原因',
    agree: id => Lines.confirmContractCloseApproval({result: Decision.agree}, id),
    refuse: (id, remark) => Lines.rejectContractCloseApproval({result: Decision.refuse, remark}, id),
  },
}

async function remindOfRefund({conId, conCode}: Contract, isShown: () => boolean) {
  const refund = await Api.Pay.getRefundPayMent({conCode})
  if (failed(refund) || !Number(refund.paymentAmount) || !isShown()) return
  const goes = await sheet<true>(
    close => (
      <SheetBody actions={[{text: '去合同管理退款', run: () => close(true)}]}>
        <Text
          size="large"
          color="word"
          align="center">{`该合同有${inYuan(refund.paymentAmount)}剩余货款待退回买方`}</Text>
      </SheetBody>
    ),
    {title: '退款'},
  )
  if (goes) navigator.navigate('SaleContractDetail', {conId})
}

type Reload = Loaded<readonly [Contract, unknown]>['reload']

export function endActions(role: EndRole, contract: Contract, id: Id | undefined, reload: Reload) {
  const {agree, refuse, reviews, whenEmpty = '请填写拒绝原因'} = ways[role]
  const [no, yes] = reviews ? ['驳回', '通过'] : ['拒绝', '同意']

  async function send(deed: 'agreeEnd' | 'refuseEnd', work: () => Promise<Answer<unknown>>) {
    if (!reviews && !(await confirmBySms(deed, contract.conCode))) return false
    return !failed(await run(work, {done: '操作成功'}))
  }

  async function sayYes() {
    const screen = topScreen()
    const now = () => loadContract(role === 'buyer' ? 'buy' : 'sale', contract.conId)
    // It tells also whether the trader who is reviewed has agreed or refused.
    const asked = {shown: contract, now, terms: ({contractCloseStatus}: Contract) => contractCloseStatus}
    if (!(await send('agreeEnd', () => ifAsShown(asked, () => agree(id))))) return
    const owesRefund = (role === 'seller' || role === 'trader') && allowsInstalments(contract.paymentType)
    await Promise.all([reload(), owesRefund && remindOfRefund(contract, screen.isShown)])
  }

  async function sayNo() {
    const question = {title: `${no}原因`, most: 150, whenEmpty, returnEnds: true}
    const asks = ([now]: readonly [Contract, unknown]) => now.contractCloseStatus === contract.contractCloseStatus
    const sendRefusal = (reason: string) => send('refuseEnd', () => refuse(id, reason))
    if (await askReason({...question, send: sendRefusal, about: {reload, asks}})) await reload()
  }

  return [
    {text: no, run: sayNo},
    {text: yes, run: sayYes},
  ]
}
