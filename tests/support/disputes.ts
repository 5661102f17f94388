// The platform's own records of what goes wrong between `mill` and `yard`.

import {sumMoney} from '@/Utils/decimal'
import {troubled} from '../../LocalPlatform/changes/seed'
import {ownBreach} from '../../LocalPlatform/disputes/store'
import {memberNamed} from '../../LocalPlatform/members/members'
import {balanceOf, platformEntId} from '../../LocalPlatform/money/accounts'
import {ownContract} from '../../LocalPlatform/trade/store'

export const millsContract = (conId: number) => ownContract(memberNamed('mill'), conId)
export const millsBreach = (id: number) => ownBreach(memberNamed('mill'), breach => breach.id === id)

/** Gives, whenever it is called, what the buyer, the seller and the platform have gained since. */
export function watchBalances() {
  const totals = () => [troubled.mill, troubled.yard, platformEntId].map(entId => balanceOf(entId).totalAmount)
  const before = totals()
  return () => totals().map((total, index) => sumMoney([total, -before[index]!]))
}
