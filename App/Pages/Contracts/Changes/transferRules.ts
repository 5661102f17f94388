import type {StateLook} from '@/Components/Deal/DealCard'
import type {Contract} from '@/Service/records/contract'
import {TransferStatus, transfersToRepeat} from '@/Service/records/contract'
import type {ChangeGoodsInst} from '@/Service/records/contractChanges'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {mayApplyForTransfer} from './moreRules'

export const transferStates: Record<number, StateLook> = {
  [TransferStatus.asked]: {text: '(待卖方确认)', color: 'red'},
  [TransferStatus.agreed]: {text: '(卖方已同意)', color: 'green'},
  [TransferStatus.rejected]: {text: '(卖方已拒绝)', color: 'red'},
  [TransferStatus.done]: {text: '(转挂牌已完成)', color: 'green'},
  [TransferStatus.failed]: {text: '(转挂牌已失败)', color: 'gray9'},
}

export const hasTransferRequest = ({changeGoodsInstStatus: status}: Contract) => Number(status) > TransferStatus.none

/** Nothing for a reason that is short enough to be shown whole. */
export const shortReasonOf = (reason: string) => (reason.length > 50 ? `${reason.slice(0, 40)}...` : undefined)

export const mayApplyAgain = ({status}: ChangeGoodsInst, can: Can) =>
  is(status, ...transfersToRepeat) && mayApplyForTransfer(can)

export const mayAnswerTransfer = ({status}: ChangeGoodsInst, can: Can) =>
  is(status, TransferStatus.asked) && can('sale:contractManager:confirmChangeGoodsInst')
