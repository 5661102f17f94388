// Where a contract's detail leads for its delivery plan, and when.

import type {Side} from '@/Service/records/common'
import {type Contract, ContractStatus, hasPlanToConfirm} from '@/Service/records/contract'
import {mayNeedTransfer} from '@/Service/records/pay'
import {type AmountCalendar, ContactSends, DeliveryStatus, PlanStatus} from '@/Service/records/settlePlan'
import type {Destination} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {holder} from '../rights'

/** `type` is the plan screen's mode. */
export const planScreen = (side: Side, {conId, conCode, status}: Contract, type: number): Destination => ({
  name: side === 'buy' ? 'BuyContractDelivery' : 'SaleContractDelivery',
  params: {conId, type, conCode, contractStatus: status},
})

export function contactScreen(side: Side, {conId, conCode, status, confirmStatus, trdOrderId}: Contract): Destination {
  const params = {status: ContactSends.contactOnly, conId, contractStatus: status, confirmStatus, conCode}
  return side === 'buy'
    ? {name: 'BuyContractContacts', params: {...params, trdOrderId}}
    : {name: 'SaleContractContacts', params}
}

/** What the bar under the delivery tab offers. */
export function planOffers(side: Side, contract: Contract, calendar: AmountCalendar | undefined, can: Can) {
  const holds = holder(side, can)
  const open =
    is(contract.status, ContractStatus.delivering) &&
    is(contract.settlePlanConfirmStatus, PlanStatus.confirmed) &&
    Boolean(calendar?.amountCalendars?.length) &&
    is(calendar?.settStatus, DeliveryStatus.running) &&
    holds('getEnterpriseContactList') &&
    (side === 'buy' ? holds('getBuyConPending') : holds('getConPending', 'getRestSettlePlan', 'getRestSetBillCalendar'))
  return {
    contact: open && holds('editSettlePlanContactInfo'),
    plan: open && side === 'buy' && holds('getRestSettlePlan'),
  }
}

/** A buyer who may have to pay by transfer is told how, once no plan is left to agree. */
export const explainsTransfer = (contract: Contract) =>
  mayNeedTransfer(contract) &&
  !is(contract.status, ContractStatus.toStart) &&
  !hasPlanToConfirm(contract) &&
  !is(contract.settlePlanConfirmStatus, PlanStatus.awaitingSeller)
