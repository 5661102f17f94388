// A contract's document, and the page of the e-signing service on which each side seals it.

import {randomUUID} from 'node:crypto'
import {html} from 'hono/html'
import {Contract} from '@/Service/endpoints/Contract'
import type {Side} from '@/Service/records/common'
import {ContractStatus} from '@/Service/records/contract'
import {ContractSignStatus, type ContractText} from '@/Service/records/contractDetail'
import {EsignType} from '@/Service/records/lot'
import {EsignStatus} from '@/Service/records/user'
import {time2timestamp} from '@/Utils/dates'
import {publicHosts} from '../core/addressBook'
import {clock, day, hour, minute} from '../core/clock'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {site} from '../core/site'
import {lookup} from '../core/store'
import {documentUrl} from '../files/documents'
import {service} from '../h5/parts'
import {shell} from '../h5/shell'
import {enterprise} from '../members/members'
import {logChange} from './contracts'
import {tellOtherSide} from './notify'
import {ownContract, readableContract, type StoredContract, sideNames} from './store'

const codeOf = ({conCode}: StoredContract) => `${conCode}-01`

/**
 * Three days from the contract's creation, never below zero: 70 hours after it 2 hours are left,
 * after 80 hours 0.
 */
const timeLeft = ({gmtCreate}: StoredContract) => Math.max(time2timestamp(gmtCreate) + 3 * day - clock.now(), 0)

/**
 * The order of the tests matters. Two signatures come first, so a contract signed in time stays
 * complete after it has ended or the three days have run out. An ended contract is void even while
 * time is left.
 */
function stateOf(contract: StoredContract, side: Side): {status: number; text: string} {
  const {buy, sale} = contract.signed
  if (buy && sale) return {status: ContractSignStatus.complete, text: '签约完成'}
  if (contract.status === ContractStatus.ended) return {status: ContractSignStatus.void, text: '已作废'}
  if (timeLeft(contract) === 0) return {status: ContractSignStatus.lapsed, text: '电子签已过期'}
  // The text is the same for both sides, while the status below depends on the side. Once only the
  // buyer has signed, both read that the seller is awaited, but the buyer's status is `signed` and
  // the seller's `toSign`.
  const text = buy ? '待卖方签约' : sale ? '待买方签约' : '待双方签约'
  return {status: contract.signed[side] ? ContractSignStatus.signed : ContractSignStatus.toSign, text}
}

/**
 * `toSign` already implies that this side has not signed, that the contract has not ended and that
 * time is left, so only the kind of signature needs its own test.
 */
const maySign = (contract: StoredContract, side: Side) =>
  contract.order.terms.esignType === EsignType.electronic &&
  stateOf(contract, side).status === ContractSignStatus.toSign

function documentOf(contract: StoredContract): ContractText {
  // The countdown runs only while at least one side can still sign. Otherwise it is 0, also for a
  // contract completed within its three days.
  const left = maySign(contract, 'buy') || maySign(contract, 'sale') ? timeLeft(contract) : 0
  // The remaining time is split into whole hours and the minutes beyond them: 90 minutes give
  // `hour` 1 and `min` 30.
  return {
    conId: contract.conId,
    conGenCode: codeOf(contract),
    conGenTypeStr: '购销合同',
    fileUrl: documentUrl(`购销合同${contract.conCode}`),
    esignType: contract.order.terms.esignType,
    conGenBuyerSignStatus: stateOf(contract, 'buy').status,
    conGenSellerSignStatus: stateOf(contract, 'sale').status,
    conGenSignStatusStr: stateOf(contract, 'buy').text,
    hour: Math.floor(left / hour),
    min: Math.floor((left % hour) / minute),
  }
}

answer(Contract.getConTextList, ({member, id}) => [documentOf(readableContract(member, id))])

/** The signing pages that have been handed out, by the secret in their address. */
const invitations = lookup<string, {contract: StoredContract; side: Side; until: number}>()

for (const [side, line, right] of [
  ['buy', Contract.buyerDealESign, 'buy:contractManager:buyerDealESign'],
  ['sale', Contract.sellerDealESign, 'sale:contractManager:sellerDealESign'],
] as const) {
  answer(
    line,
    ({member, body}) => {
      const contract = ownContract(member, body.conId, side)
      if (member.esignStatus !== EsignStatus.opened) refuse('电子签功能未开通')
      // The code sent must be that of this very contract, and the side must still be able to sign,
      // before an address is handed out.
      if (body.conGenCode !== codeOf(contract) || !maySign(contract, side)) refuse('该文本当前不可签约')
      const secret = randomUUID()
      // The contract and side are kept under the secret because the page's request names neither.
      // The address holds for one hour, apart from the three days that the contract itself allows.
      invitations.set(secret, {contract, side, until: clock.now() + hour})
      return {url: `${publicHosts.web}/esign/${secret}`}
    },
    {right},
  )
}

/**
 * Does not check whether the side may sign; the caller must have asked `maySign` first.
 */
function sign(contract: StoredContract, side: Side) {
  contract.signed[side] = true
  logChange(contract, `${sideNames[side]}完成电子签约`)
  tellOtherSide(contract, side, '签约通知', '已完成电子签约')
}

function signingPage(contract: StoredContract, side: Side) {
  const {buyer, seller, terms, price, count} = contract.order
  const points = {
    '甲方（卖方）': enterprise(seller).entName,
    '乙方（买方）': enterprise(buyer).entName,
    合同标的: `${terms.goodsName} ${count}${terms.unitName}，单价 ${price} 元`,
  }
  // After a successful POST the mark is already set, so the same function shows the confirmation
  // without a form.
  if (contract.signed[side]) return service('签署成功', '请返回合同详情查看', points)
  // Without an `action` the form posts to the address it was opened at, and so carries the secret
  // back.
  const form = html`<form method="post" style="display: grid"><button>确认签署</button></form>`
  return service('签署购销合同', `编号：${codeOf(contract)}`, points, form)
}

site.on(['GET', 'POST'], '/esign/:secret', context => {
  const invitation = invitations.get(context.req.param('secret'))
  const lapsed = () => context.html(shell(service('链接已失效', '请返回合同详情重新发起签约', {})))
  if (!invitation || clock.now() > invitation.until) return lapsed()
  const {contract, side} = invitation
  // The state is tested again because it may have changed since the address was handed out. A form
  // sent twice finds the side signed, so the change is logged and the other side told only once.
  if (context.req.method === 'POST' && maySign(contract, side)) sign(contract, side)
  // A side that has signed can still open its confirmation until the hour is over. One that can no
  // longer sign gets the same page as for an unknown secret.
  return contract.signed[side] || maySign(contract, side) ? context.html(shell(signingPage(contract, side))) : lapsed()
})
