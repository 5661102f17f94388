import type {Side} from '@/Service/records/common'
import type {ActionOf, InterfaceCode} from '@/Service/records/rightCodes'
import type {Can} from '@/State/signedIn'

type ContractRight = ActionOf<`${Side}:contractManager`>

/** Whether the user holds all these rights of a side's contract management. */
export const holder =
  (side: Side, can: Can) =>
  (...rights: ContractRight[]) =>
    rights.every(right => can(`${side}:contractManager:${right}` as InterfaceCode))

export const mayListEndRequests = (can: Can) => can('sale:contractManager:getSellerContractCloseIds')

export const maySeeDays = (side: Side, can: Can) => side === 'buy' || can('sale:contractManager:getRestSetBillCalendar')

export const mayAddBills = (can: Can) => can('buy:contractManager:getRestSetBillCalendar')

export const maySeeInvoices = (side: Side, can: Can) => side === 'buy' || can('sale:contractManager:getSettInsTicket')

export const mayIssueInvoices = (side: Side, can: Can) =>
  side === 'sale' && maySeeInvoices(side, can) && can('sale:contractManager:saveSettInsTicket')

export const mayChangePrice = (can: Can) => can('sale:contractManager:addAccomPanyMarket')

export const maySeePriceRecord = (can: Can) => can('sale:contractManager:getAccomPanyMarketList')
