import {Bank, type BankType, bankNames} from '@/Service/records/funds'
import {enterprise} from '../members/members'
import {accountNoOf, balanceOf} from '../money/accounts'
import {creditOf} from '../money/credit'
import type {StoredOrder} from './store'

/** What a bill's pay information adds for a payment at 稠州银行. The buyer's means are read when it is asked for. */
export const partnerBankInfo = ({buyer, seller}: StoredOrder, sellerBank: BankType) => ({
  get gullMoney() {
    return creditOf(buyer)
  },
  get avaMoney() {
    return balanceOf(buyer, Bank.chouzhou).availableAmount
  },
  sellerEntId: seller,
  oppBankName: `${bankNames[sellerBank]}营业部`,
  oppBankNo: sellerBank === Bank.pingAn ? '307584000001' : '313338700001',
  oppAccountName: enterprise(seller).entName,
  oppAccountNo: accountNoOf(seller),
})
