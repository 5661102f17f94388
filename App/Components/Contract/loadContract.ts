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

/** For a buyer who knows only its number. */
export async function loadContractNumbered(conCode: string) {
  const found = await Api.Contract.getConListBuyer({conCode}, {page: 1, size: 10})
  return failed(found) ? found : loadContract('buy', found.content?.find(row => row.conCode === conCode)?.conId)
}
