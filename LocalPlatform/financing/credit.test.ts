import {expect, test} from 'vitest'
import {Bank} from '@/Service/records/funds'
import {sumMoney} from '@/Utils/decimal'
import {listingById} from '../lots/listings'
import {inst} from '../lots/seed/spot'
import {ent} from '../members/seed'
import {balanceOf} from '../money/accounts'
import {creditOf} from '../money/credit'
import {pay} from '../money/payables'
import {resetPlatform} from '../platform'
import {cancelBill, goodsPayableOf} from '../trade/bills'
import {listingDeal} from '../trade/deals'
import {agreePlan, contractOn, sendTruck} from '../trade/steps'
import {repay} from './repayments'
import {allProjects} from './store'

test('a cancelled bill pays off only what is still owed of its credit', () => {
  resetPlatform()
  const bill = sendTruck(agreePlan(contractOn(listingDeal(listingById(inst.heavy), ent.buyer, 30))), 10)
  const standing = () => [balanceOf(ent.buyer, Bank.chouzhou).totalAmount, creditOf(ent.buyer)]
  const [money, credit] = standing()
  pay(goodsPayableOf(bill)!, {bankType: Bank.chouzhou, onCredit: 8000})
  const {application, project} = allProjects().find(one => one.project.billNo === bill.billNo)!
  repay(application, project, 3000)
  cancelBill(bill)
  expect(standing()).toEqual([sumMoney([money, -0.5]), credit])
})
