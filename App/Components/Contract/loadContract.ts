import {withDynamicCode} from '@/Components/Confirm/withDynamicCode'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Id, Side} from '@/Service/records/common'
import {withNumericCodes} from '@/Service/records/contract'

/** A contract as one side reads it. The seller may first be asked for a dynamic code. */
export async function loadContract(side: Side, conId?: Id, {isAsset = false} = {}) {
  const sellers = isAsset ? Api.Contract.getAssetConDetail : Api.Contract.getConDetailSeller
  const answer = await (side === 'buy' ? Api.Contract.getConDetailBuyer(conId) : withDynamicCode(() => sellers(conId)))
  return failed(answer) ? answer : withNumericCodes(answer)
}
