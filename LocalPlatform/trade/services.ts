/*
 * Loads the modules that answer for trades, for their side effects: `signing`, for one, registers
 * its endpoints and its page as it is loaded. It then registers answers for the contract detail of
 * each side and for a single bill. Each of these first finds the record through `ownContract` or
 * `ownBill`, which refuse one that is not the member's on that side, and then hands it to a view
 * built for that side.
 */
import './billServices'
import './contractDetail'
import './calendarServices'
import './contractLists'
import './orderServices'
import './planServices'
import './signing'

import {Bill} from '@/Service/endpoints/Bill'
import {Contract} from '@/Service/endpoints/Contract'
import {AuctionOf} from '@/Service/records/auction'
import {BillReader} from '@/Service/records/bill'
import {behindDynamicCode} from '../confirmations/dynamicCodes'
import {answer} from '../core/handlers'
import type {Member} from '../members/members'
import {billView} from './deliveryViews'
import {ownBill, ownContract} from './store'
import {contractView} from './views'

answer(Contract.getConDetailBuyer, ({member, id}) => contractView(ownContract(member, id, 'buy'), 'buy'), {
  right: 'buy:contractManager:getBuyV2ConDetail',
})

/** An asset contract is guarded by a dynamic code, whichever endpoint asks for it. */
function sellersContract({member, id}: {member: Member; id: number}) {
  const view = contractView(ownContract(member, id, 'sale'), 'sale', member)
  return view.assetAucStatus === AuctionOf.asset ? behindDynamicCode(member, () => view) : view
}

answer([Contract.getConDetailSeller, Contract.getAssetConDetail], sellersContract, {
  right: ['sale:contractManager:getConDetailById', 'sale:assectContractManage:getAssetConDetail'],
})

answer(
  Bill.getRestSetBill,
  ({member, body}) => {
    // Whatever is not the buyer's code, a missing value included, is read as the sale side;
    // `ownBill` then refuses a member who is not the seller.
    const side = Number(body.billApplicant) === BillReader.buy ? 'buy' : 'sale'
    return billView(ownBill(member, body.billId, side), side)
  },
  {right: ['buy:contractManager:getRestSetBill', 'sale:contractManager:getRestSetBill']},
)
