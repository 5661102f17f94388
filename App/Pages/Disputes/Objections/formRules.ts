import type {Side} from '@/Service/records/common'
import {otherSide, SideCode} from '@/Service/records/common'
import {ObjectionKind} from '@/Service/records/contract'
import type {NewObjection, ObjectionTarget} from '@/Service/records/objection'
import {AtFault} from '@/Service/records/objection'
import type {Check} from '@/Utils/checks'
import type {Code} from '@/Utils/codes'
import {Flag, is} from '@/Utils/codes'

export type ObjectionParams = ObjectionTarget & {changeGoodsInstContractStatus?: Code}

/** The amount is missing until its field has been touched. */
export type Claim = {breakPrice?: string; dissentDesc: string; closeContractFlag: number}

export const blankClaim: Claim = {dissentDesc: '', closeContractFlag: Flag.no}

const isOnContract = ({dissentType}: Partial<ObjectionParams>) => is(dissentType, ObjectionKind.contract)

/** A contract that has been passed on cannot be ended by an objection. */
export const asksToEnd = (params: Partial<ObjectionParams>) =>
  isOnContract(params) && is(Number(params.changeGoodsInstContractStatus) || Flag.no, Flag.no)

export const claimChecks = (params: Partial<ObjectionParams>, {breakPrice, dissentDesc}: Claim): Check[] => [
  [!isOnContract(params) && !Number(breakPrice), '赔付金额不得为空'],
  [!dissentDesc.trim(), '异议说明不得为空'],
]

export function objectionOf(side: Side, params: Partial<ObjectionParams>, claim: Claim): NewObjection {
  const {dissentType, dissentRelId, conNo, settPlanNo = side === 'sale' ? '' : undefined} = params
  return {
    ...{dissentType, dissentRelId, conNo, settPlanNo},
    breakPerson: `${SideCode[side]}`,
    dissentApplicant: `${SideCode[side]}`,
    endType: `${AtFault[otherSide(side)]}`,
    breakPrice: claim.breakPrice ?? 0,
    dissentDesc: claim.dissentDesc.trim(),
    closeContractFlag: claim.closeContractFlag,
  }
}
