import type {Side} from '@/Service/records/common'
import type {Can} from '@/State/signedIn'

export const mayListEndRequests = (can: Can) => can('sale:contractManager:getSellerContractCloseIds')

export const maySeeDays = (side: Side, can: Can) => side === 'buy' || can('sale:contractManager:getRestSetBillCalendar')

export const mayAddBills = (can: Can) => can('buy:contractManager:getRestSetBillCalendar')

export const maySeeInvoices = (side: Side, can: Can) => side === 'buy' || can('sale:contractManager:getSettInsTicket')

export const mayIssueInvoices = (side: Side, can: Can) =>
  side === 'sale' && maySeeInvoices(side, can) && can('sale:contractManager:saveSettInsTicket')

export const mayChangePrice = (can: Can) => can('sale:contractManager:addAccomPanyMarket')

export const maySeePriceRecord = (can: Can) => can('sale:contractManager:getAccomPanyMarketList')
