// What "更多操作" offers on a contract.

import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {CloseStatus, ContractStatus, isPassedOn, TransferStatus, transfersToRepeat} from '@/Service/records/contract'
import type {Can} from '@/State/signedIn'
import {applicable} from '@/Utils/checks'
import {is, isYes} from '@/Utils/codes'
import {holder} from '../rights'

export type MoreEntry = '合同延期' | '结束合同' | '合同异议' | '转挂牌合同详情' | '转挂牌申请'

const rights = {
  buy: {delay: 'getBuyContractDelayInfo', end: ['getBuyContractCloseInfo4New', 'getBuyContractCloseInfo4NewUnAuth']},
  sale: {delay: 'getContractDelayInfo', end: ['getContractCloseInfo4New', 'getContractCloseInfo4NewUnAuth']},
} as const

export const mayApplyForTransfer = (can: Can) => can('buy:contractManager:sendChangeGoodsInst')

/** Without an entry there is no button either. */
export function moreEntriesOf(side: Side, contract: Partial<Contract>, can: Can) {
  const holds = holder(side, can)
  const mayDelay = holds(rights[side].delay)
  const mayEnd = holds('checkApprovalAuth') && rights[side].end.some(right => holds(right))
  const mayObject = can(`${side}:dissentManager:addRestDisManage`)
  const buys = side === 'buy'
  const runs = is(contract.status, ContractStatus.toStart, ContractStatus.delivering, ContractStatus.overdue)
  if (!runs && !(buys && is(contract.status, ContractStatus.completed))) return []
  if (!mayDelay && !mayEnd && !mayObject) return []

  const endable =
    is(contract.contractCloseStatus, CloseStatus.rejected, CloseStatus.withdrawn, CloseStatus.none) &&
    (isYes(contract.canShowEndButton) || isPassedOn(contract))
  const transferable = is(contract.changeGoodsInstStatus, TransferStatus.none, ...transfersToRepeat)
  return applicable<{text: MoreEntry}>([
    {text: '合同延期', when: runs && mayDelay && isYes(contract.delayButtonStatus)},
    {text: '结束合同', when: runs && mayEnd && endable},
    {text: '合同异议', when: runs && mayObject},
    {text: '转挂牌合同详情', when: buys && isPassedOn(contract) && holds('getGoodsInstChangeConDetail')},
    {text: '转挂牌申请', when: runs && buys && transferable && mayApplyForTransfer(can)},
  ]).map(({text}) => text)
}
