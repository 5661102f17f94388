// The buyer asks for more of the same on the same terms; the seller's acceptance places a new order.

import {Contract} from '@/Service/endpoints/Contract'
import type {Side} from '@/Service/records/common'
import {ChangeStatus} from '@/Service/records/contract'
import {RenewalStatus} from '@/Service/records/contractChanges'
import type {Numeric} from '@/Utils/decimal'
import {roundTo} from '@/Utils/decimal'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {sendLetter} from '../letters/letters'
import type {Member} from '../members/members'
import {checkRunning, checkStillHeld, isRunning, logChange, touch} from '../trade/contracts'
import {dealLike} from '../trade/deals'
import {placeOrder} from '../trade/orders'
import type {StoredContract} from '../trade/store'
import {contractLabel, contracts, ownContract, partyOf} from '../trade/store'
import {contractAsked, nextFuncId} from './requests'

function tell({conId, conCode, order}: StoredContract, reader: Side, news: string) {
  sendLetter(partyOf(order, reader), {
    title: '【合同续签】',
    content: `您的合同${conCode}，${news}。`,
    routeLink: `${reader === 'buy' ? 'BuyContractRenewal' : 'SaleContractRenewal'}?params={conId:${conId}}`,
  })
}

export const suggestRenewal = (contract: StoredContract) => tell(contract, 'buy', '可以申请续签')

export function askForRenewal(contract: StoredContract, typed: Numeric) {
  checkRunning(contract)
  checkStillHeld(contract)
  if (contract.renewal) refuse('该合同已申请续签')
  const count = roundTo(typed, 3)
  if (count <= 0) refuse('续签量必须大于0')
  touch(contract).renewal = {funcId: nextFuncId(), count, status: RenewalStatus.asked}
  tell(contract, 'sale', `买方申请续签${count}${contract.order.terms.unitName}`)
}

/** After a refusal the buyer may ask again. */
function answerRenewal(contract: StoredContract, agrees: boolean) {
  const {renewal, order} = contract
  if (renewal?.status !== RenewalStatus.asked) refuse('该申请已处理')
  if (agrees) {
    checkRunning(contract)
    placeOrder({...dealLike(order), price: contract.price, count: renewal.count})
    renewal.status = RenewalStatus.accepted
    contract.events.extensionTagStatus = ChangeStatus.granted
  } else contract.renewal = undefined
  const deed = `卖方${agrees ? '同意' : '拒绝'}续签${renewal.count}${order.terms.unitName}`
  logChange(contract, deed)
  tell(contract, 'buy', agrees ? `${deed}，已生成新订单` : deed)
}

const infoOf = ({renewal}: StoredContract) => ({
  conFuncDTO: {funcId: renewal?.funcId, funcStatus: renewal?.status, extCount: renewal?.count},
})

answer(Contract.getContractExtInfo, ({member, id}) => infoOf(ownContract(member, id, 'buy')))
answer(Contract.getContractExtensionInfo, ({member, id}) => infoOf(ownContract(member, id, 'sale')))

answer(Contract.sendContractExt, ({member, id, values}) => askForRenewal(ownContract(member, id, 'buy'), values[1]), {
  right: 'buy:contractManager',
})

const answering = (agrees: boolean) => (asked: {member: Member; id: number}) => {
  answerRenewal(contractAsked(asked.member, 'renewal', asked.id, 'sale'), agrees)
  return {result: true}
}
answer(Contract.confirmContractExt, answering(true), {right: 'sale:contractManager'})
answer(Contract.rejectContractExt, answering(false), {right: 'sale:contractManager'})

function sendText({conCode, order}: StoredContract) {
  for (const [entId, route] of [
    [order.buyer, 'BuyContractPreview'],
    [order.seller, 'SaleContractPreview'],
  ] as const) {
    const routeLink = `${route}?params={conCode:${conCode}}` as const
    sendLetter(entId, {title: '【合同文本】', content: `合同${conCode}的文本已生成。`, routeLink})
  }
}

offer('Contracts', 'Send a message about a contract', {
  among: () => contracts.filter(isRunning),
  name: contractLabel,
  buttons: {'Suggest a renewal': suggestRenewal, 'Link to its text': sendText},
})
