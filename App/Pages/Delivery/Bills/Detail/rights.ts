import type {SettleBill} from '@/Service/records/bill'
import type {Can} from '@/State/signedIn'
import {isCancelAsked} from './detailRules'

export const mayObjectAsSeller = (can: Can) => can('sale:dissentManager:addRestDisManage')

export const mayShip = (can: Can) => can('sale:contractManager:deliverCargo')

export const mayAnswerCancellation = (bill: SettleBill, can: Can) =>
  isCancelAsked(bill) && can('sale:contractManager:sellerCancelSetBill')
