// The buyer passes what is left of a contract on to another enterprise, if the seller agrees.

import {Contract} from '@/Service/endpoints/Contract'
import {TransferStatus, transfersToRepeat} from '@/Service/records/contract'
import type {ChangeGoodsInst} from '@/Service/records/contractChanges'
import {OrderStatus} from '@/Service/records/order'
import {hasEnteredMarket, hasTradingPermission, isEnterprise, isMainAccount} from '@/Service/records/standing'
import {Flag, is} from '@/Utils/codes'
import {sumQuantities} from '@/Utils/decimal'
import {checkSmsConfirmed} from '../confirmations/businessSms'
import {clock, timeText} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {counter} from '../core/store'
import {lotCode} from '../lots/lot'
import {enterprise, members} from '../members/members'
import {checkChangeable, logChange, makeContract, touch} from '../trade/contracts'
import {dealLike} from '../trade/deals'
import {annulUnpaidBills} from '../trade/endings'
import {tellOtherSide} from '../trade/notify'
import {transferStatusOf} from '../trade/requestViews'
import type {StoredContract, StoredOrder} from '../trade/store'
import {contractLabel, contracts, isParty, orders, ownContract} from '../trade/store'
import {deliveredCountOf, hasBillsUnderWay} from '../trade/sums'
import {contractView} from '../trade/views'
import {contractAsked, nextFuncId} from './requests'

const nextOrderId = counter(26_001)

function newBuyerNamed(name: string, {order}: StoredContract) {
  const member = members.find(row => row.entName === name && isMainAccount(row))
  const qualifies = member && isEnterprise(member) && hasEnteredMarket(member) && hasTradingPermission(member)
  return qualifies && !isParty(member, order) ? member : refuse('新买方会员必须为完成入市且有买方权限的企业会员')
}

export function askForTransfer(contract: StoredContract, newBuyerEntName: string, applyReason: string) {
  checkChangeable(contract)
  if (!is(transferStatusOf(contract), TransferStatus.none, ...transfersToRepeat)) refuse('当前合同不可申请转挂牌')
  if (!applyReason) refuse('请输入申请原因')
  const {entId} = newBuyerNamed(newBuyerEntName, contract)
  touch(contract).transfer = {funcId: nextFuncId(), status: TransferStatus.asked, entId, applyReason}
}

const restOf = (contract: StoredContract) => sumQuantities([contract.order.count, -deliveredCountOf(contract)])

/** The margins stay with the first contract, and are let go when this one ends. */
function completeTransfer(contract: StoredContract) {
  const {transfer, order} = contract
  if (transfer?.status !== TransferStatus.agreed) refuse('卖方尚未同意转挂牌')
  checkChangeable(contract)
  if (hasBillsUnderWay(contract)) refuse('合同尚有未完成的提单')
  if (restOf(contract) <= 0) refuse('合同已交收完毕')
  annulUnpaidBills(contract)
  const trdOrderId = nextOrderId()
  const passedOn: StoredOrder = {
    ...dealLike(order),
    trdOrderId,
    trdOrderCode: lotCode('DD', trdOrderId),
    gmtCreate: timeText(),
    status: OrderStatus.contracted,
    payBy: clock.now(),
    buyer: transfer.entId,
    count: restOf(contract),
  }
  orders.push(passedOn)
  const successor = Object.assign(makeContract(passedOn), {predecessor: contract, price: contract.price})
  passedOn.conId = successor.conId
  transfer.status = TransferStatus.done
  contract.events.changeGoodsInstContractStatus = Flag.yes
  logChange(contract, `合同转挂牌给${enterprise(transfer.entId).entName}`, transfer.applyReason)
  logChange(successor, `由合同${contract.conCode}转挂牌生成`)
  tellOtherSide(successor, 'sale', '转挂牌', '已同意将其转挂牌给您')
}

function failTransfer(contract: StoredContract) {
  found(contract.transfer).status = TransferStatus.failed
  logChange(contract, '转挂牌失败')
}

/** With trucks still on their way, completing it is left to the platform's staff. */
export function answerTransfer(contract: StoredContract, agrees: boolean, opinion = '') {
  const {transfer} = contract
  if (transfer?.status !== TransferStatus.asked) refuse('该申请已处理')
  if (agrees) checkChangeable(contract)
  Object.assign(transfer, {status: agrees ? TransferStatus.agreed : TransferStatus.rejected, opinion})
  logChange(contract, `卖方${agrees ? '同意' : '拒绝'}转挂牌申请`, opinion)
  if (agrees && !hasBillsUnderWay(contract) && restOf(contract) > 0) completeTransfer(contract)
}

function transferView({transfer, conId, conCode}: StoredContract): ChangeGoodsInst {
  const {funcId: id, status, entId, applyReason, opinion} = found(transfer, '该合同没有转挂牌申请')
  return {id, conId, conCode, status, applyReason, rejectReason: opinion, newBuyerEntName: enterprise(entId).entName}
}

answer(Contract.changeGoodsInstDetailBuyer, ({member, body}) => transferView(ownContract(member, body.conId, 'buy')))
answer(Contract.changeGoodsInstDetail, ({member, body}) => transferView(ownContract(member, body.conId, 'sale')))

const applying = {right: 'buy:contractManager:sendChangeGoodsInst'} as const

answer(
  Contract.goodsInstChangeConfirm,
  ({member, id}) => {
    ownContract(member, id, 'buy').events.changeGoodsInstConfirmStatus = Flag.yes
  },
  applying,
)

answer(
  Contract.sendChangeGoodsInst,
  ({member, body}) => {
    const contract = ownContract(member, body.conId, 'buy')
    askForTransfer(contract, body.newBuyerEntName, body.applyReason)
    tellOtherSide(contract, 'buy', '转挂牌', '申请转挂牌，请及时处理')
  },
  applying,
)

answer(
  Contract.confirmChangeGoodsInst,
  ({member, body}) => {
    const contract = contractAsked(member, 'transfer', body.id, 'sale')
    const agrees = is(body.status, TransferStatus.agreed)
    if (!isMainAccount(member)) checkSmsConfirmed(member, agrees ? 'agreeTransfer' : 'refuseTransfer', contract.conCode)
    answerTransfer(contract, agrees, body.rejectReason)
    tellOtherSide(contract, 'sale', '转挂牌', `已${agrees ? '同意' : '拒绝'}转挂牌申请`)
  },
  {right: 'sale:contractManager:confirmChangeGoodsInst'},
)

answer(
  Contract.getChangeConDetail,
  ({member, id}) => {
    const contract = ownContract(member, id, 'buy')
    const successor = contracts.find(({predecessor}) => predecessor === contract)
    return contractView(found(successor, '该合同未转挂牌'), 'buy')
  },
  {right: 'buy:contractManager:getGoodsInstChangeConDetail'},
)

offer('Contracts', 'Decide a transfer that the seller has agreed to', {
  waiting: () => contracts.filter(({transfer}) => transfer?.status === TransferStatus.agreed),
  name: contractLabel,
  buttons: {Complete: completeTransfer, Fail: failTransfer},
})
