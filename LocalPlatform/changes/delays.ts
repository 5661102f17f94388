// Either side asks to move the contract's deadlines by some days; the other accepts or rejects.

import {Contract} from '@/Service/endpoints/Contract'
import type {Side} from '@/Service/records/common'
import {ChangeStatus, ContractStatus} from '@/Service/records/contract'
import {longestDelay} from '@/Service/records/contractChanges'
import {checkSmsConfirmed} from '../confirmations/businessSms'
import {day, dayText} from '../core/clock'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import type {Member} from '../members/members'
import {checkChangeable, checkStillHeld, logChange, touch} from '../trade/contracts'
import {tellOtherSide} from '../trade/notify'
import type {StoredContract} from '../trade/store'
import {ownContract, sideNames} from '../trade/store'
import {contractAsked, nextFuncId} from './requests'

export function askForDelay(contract: StoredContract, by: Side, days: number) {
  checkChangeable(contract)
  checkStillHeld(contract)
  // One request at a time: a new one is possible only after `answerDelay` has cleared the last.
  if (contract.delay) refuse('已有待处理的延期申请')
  // The handler turns the input into a number, so text that is none arrives as NaN and fails
  // `isInteger`. Zero, negative numbers, fractions and anything above `longestDelay` are refused
  // too.
  if (!(Number.isInteger(days) && days > 0 && days <= longestDelay)) refuse('延期天数有误')
  touch(contract).delay = {funcId: nextFuncId(), by, days}
}

function answerDelay(contract: StoredContract, side: Side, agrees: boolean) {
  const {by, days} = found(contract.delay)
  if (by === side) refuse('请等待对方处理')
  if (agrees) {
    // The contract may have changed since the request, so it is checked again, but only for an
    // agreement. A rejection merely clears the request.
    checkChangeable(contract)
    contract.deliverBy += days * day
    contract.events.delayTagStatus = ChangeStatus.granted
    if (contract.status === ContractStatus.overdue) {
      // An overdue contract goes back to where it stood: to delivering if its plan has a status,
      // otherwise to waiting for its start.
      contract.status = contract.plan.status ? ContractStatus.delivering : ContractStatus.toStart
    }
  }
  // `by` and `days` were read out at the top, so the log line below can still name the days after
  // the request is gone.
  contract.delay = undefined
  logChange(contract, `${sideNames[side]}${agrees ? '同意' : '拒绝'}合同延期${days}天`)
}

const endOfDay = (ms: number) => `${dayText(ms)} 23:59:59`

// biome-ignore format: one side a line
const sides = [
  ['buy', Contract.getContractDelayInfo, Contract.sendContractDelay, Contract.confirmContractDelay, Contract.rejectContractDelay],
  ['sale', Contract.getContractDelayInfoSale, Contract.sendContractDelaySale, Contract.confirmContractDelaySale, Contract.rejectContractDelaySale],
] as const

const rights = {
  buy: {
    send: 'buy:contractManager:sendBuyContractDelay',
    agree: 'buy:contractManager:confirmBuyContractDelay',
    refuse: 'buy:contractManager:rejectBuyContractDelay',
  },
  sale: {
    send: 'sale:contractManager:sendContractDelay',
    agree: 'sale:contractManager:confirmContractDelay',
    refuse: 'sale:contractManager:rejectContractDelay',
  },
} as const

for (const [side, info, send, agree, reject] of sides) {
  answer(info, ({member, id}) => {
    const {delay, deliverBy, order} = ownContract(member, id, side)
    // Both deadlines count from the contract, and a delay moves both.
    const {deliverDate, inspectticketDate} = order.terms
    // Only `deliverBy` is stored with the delays in it; the inspection deadline is derived by
    // adding the gap between the two terms. With terms of 10 and 15 days it falls 5 days after
    // `deliverBy`, and a delay of 3 days moves both dates by 3.
    return {
      conFuncDTO: {funcId: delay?.funcId, delayNum: delay?.days, delayTimeOutNum: 0},
      deliverDate: endOfDay(deliverBy),
      inspectTicketDate: endOfDay(deliverBy + (inspectticketDate - deliverDate) * day),
    }
  })

  answer(
    send,
    ({member, body}) => {
      const contract = ownContract(member, body.conId, side)
      checkSmsConfirmed(member, 'askDelay', contract.conCode)
      askForDelay(contract, side, Number(body.delayNum))
      // The days are read back from the contract, so this has to follow `askForDelay`, which
      // stores them.
      tellOtherSide(contract, side, '合同延期', `申请延期${contract.delay?.days}天，请及时处理`)
      return {result: true}
    },
    {right: rights[side].send},
  )

  // Builds the handler for either answer on this side of the loop. The contract is looked up by
  // the id of its pending delay, so the lookup has to come before `answerDelay` removes it. The
  // message goes out last, after the checks have passed.
  const answering = (agrees: boolean) => (asked: {member: Member; id: number}) => {
    const contract = contractAsked(asked.member, 'delay', asked.id, side)
    checkSmsConfirmed(asked.member, agrees ? 'agreeDelay' : 'refuseDelay', contract.conCode)
    answerDelay(contract, side, agrees)
    tellOtherSide(contract, side, '合同延期', `已${agrees ? '同意' : '拒绝'}延期申请`)
    return {result: true}
  }
  answer(agree, answering(true), {right: rights[side].agree})
  answer(reject, answering(false), {right: rights[side].refuse})
}
