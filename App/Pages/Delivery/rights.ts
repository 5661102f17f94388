import type {Side} from '@/Service/records/common'
import type {Can} from '@/State/signedIn'

export const mayCancelBill = (can: Can) => can('buy:contractManager:buyerCancelSetBill')

export const mayIssueBills = (can: Can) => can('buy:contractManager:addRestSettleBill')

export const mayEditBill = (can: Can) => can('buy:contractManager:editRestSettleBill')

/** With a change of the plan the contact person is sent as a part of that. */
export const maySendContact = (side: Side, withPlanChange: boolean, can: Can) =>
  can(`${side}:contractManager:${withPlanChange ? 'editRestSettlePlan' : 'editSettlePlanContactInfo'}`)
