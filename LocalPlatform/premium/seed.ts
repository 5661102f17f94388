/*
 * Gives the buying enterprise three paid premium orders a year apart and takes two of them through
 * the invoice steps. Each order is added with its code, time and paid status given, because
 * `requestTicket` refuses an unpaid one. The ticket is then fetched by the order's code and
 * finished as failed or posted. `settlePremiumOrder` is not called, so these orders do not extend
 * the membership.
 */
import {InvoiceHeader, InvoiceKind, IssueWay, PremiumPayStatus} from '@/Service/records/premium'
import {clock, day, timeText} from '../core/clock'
import {enterprise} from '../members/members'
import {ent} from '../members/seed'
import {failTicket, postTicket, premiumTickets, requestTicket} from './invoices'
import {addPremiumOrder} from './membership'

/** The buyer's three years: the last without an invoice, one whose invoice failed, one whose was posted. */
export function seedPremium() {
  const buyer = enterprise(ent.buyer)
  // The position in the list is also the number of years back: 0 has no outcome, 1 fails, 2 is
  // posted.
  for (const [years, outcome] of [undefined, failTicket, postTicket].entries()) {
    // The orders lie 65, 430 and 795 days before the present clock.
    const gmtCreate = timeText(clock.now() - (65 + 365 * years) * day)
    // An order made on 2025-12-30 gets HY2025123060001. The fixed ending is enough, since the
    // three dates differ.
    const premiumOrderCode = `HY${gmtCreate.slice(0, 10).replaceAll('-', '')}60001`
    const {memberPayPrice} = addPremiumOrder(buyer, {premiumOrderCode, gmtCreate, payStatus: PremiumPayStatus.paid})
    if (!outcome) continue
    // The amount has to equal the order's price, so it is taken from the order just added.
    requestTicket(buyer, {
      premiumOrderCode,
      invoiceAmount: memberPayPrice,
      invoiceItem: '渡鸥高级会员服务费',
      invoiceTitle: InvoiceHeader.company,
      invoiceTitleType: InvoiceKind.ordinary,
      companyName: buyer.entName,
      taxpayerIdentificationNumber: '91130200MA07K3X21B',
      registeredTel: buyer.phone,
      registeredAddr: '',
      bankName: '',
      accountNumber: '',
      mailedAddr: '河北省唐山市丰南区临港经济开发区兴业路8号',
      receptionEmail: '',
      ticketMakeOutWay: IssueWay.offline,
    })
    // `requestTicket` has just stored this ticket under the code, so the `!` holds.
    outcome(premiumTickets.get(premiumOrderCode)!)
  }
}
