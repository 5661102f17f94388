import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {
  mayAddBills,
  mayChangePrice,
  mayIssueInvoices,
  mayListEndRequests,
  maySeeDays,
  maySeeInvoices,
  maySeePriceRecord,
} from './rights'

// biome-ignore format: one case a line
test.each<RightCase>([
  ['去处理', can => mayListEndRequests(can), ['sale:contractManager:getSellerContractCloseIds']],
  ['the days, for the buyer', can => maySeeDays('buy', can), []],
  ['the days, for the seller', can => maySeeDays('sale', can), ['sale:contractManager:getRestSetBillCalendar']],
  ['添加提单', can => mayAddBills(can), ['buy:contractManager:getRestSetBillCalendar']],
  ['invoices, for the buyer', can => maySeeInvoices('buy', can), []],
  ['invoices, for the seller', can => maySeeInvoices('sale', can), ['sale:contractManager:getSettInsTicket']],
  ['开票, for the buyer', can => mayIssueInvoices('buy', can), 'never'],
  ['开票', can => mayIssueInvoices('sale', can), ['sale:contractManager:getSettInsTicket', 'sale:contractManager:saveSettInsTicket']],
  ['修改价格', can => mayChangePrice(can), ['sale:contractManager:addAccomPanyMarket']],
  ['查看记录', can => maySeePriceRecord(can), ['sale:contractManager:getAccomPanyMarketList']],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
