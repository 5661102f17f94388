// The request to give up a certification, while its form is open.
import type {FaceCheckMan, OperatorList, QualificationRemoveInfo} from '@/Service/records/qualification'
import type {Check} from '@/Utils/checks'
import {isYes} from '@/Utils/codes'
import {removalState} from './reviewRules'

export type Removal = ReturnType<typeof removalState> & {
  checkDes?: string
  operators: FaceCheckMan[]
  /** Otherwise the first of the operators acts. */
  choosesOperator: boolean
  /**
   * Undefined while none is chosen or the list is empty; removalChecks then fails.
   */
  operator: FaceCheckMan | undefined
  reason: string
  agreed: boolean
}

export function removalOf(info: QualificationRemoveInfo, {operatorList = [], flag}: OperatorList): Removal {
  const {operatorName = '', operatorIdNo = '', removeReason = '', checkDes} = info
  // One of the two entries is enough to count as a choice made earlier; with both empty there is
  // no operator, not a nameless one.
  const named = operatorName || operatorIdNo ? {userBaseName: operatorName, userBaseIdNo: operatorIdNo} : undefined
  return {
    ...removalState(info),
    checkDes,
    operators: operatorList,
    choosesOperator: isYes(flag),
    operator: isYes(flag) ? named : operatorList[0],
    reason: removeReason,
    agreed: false,
  }
}

export const mustAgree = '请务必仔细阅读并同意解除认证须知'

/**
 * Agreement comes before the other two. A demanded removal skips the reason, but it needs an
 * operator like any other.
 */
export const removalChecks = ({agreed, isDemanded, reason, operator}: Removal): Check[] => [
  [!agreed, mustAgree],
  [!isDemanded && !reason, '请输入解除原因'],
  [!operator, '请选择操作人'],
]
