// The platform's own records of the seeded buyer's deals, to compare with what the screens show.
import {memberNamed} from '../../LocalPlatform/members/members'
import {ownBill, ownContract, ownOrder} from '../../LocalPlatform/trade/store'

export const storedOrder = (trdOrderId: number) => ownOrder(memberNamed('buyer'), trdOrderId)
export const storedContract = (conId: number) => ownContract(memberNamed('buyer'), conId)
export const storedBill = (billId: number) => ownBill(memberNamed('buyer'), billId)
