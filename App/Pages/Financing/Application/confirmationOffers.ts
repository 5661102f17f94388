import {ApplyStatus, type FinancingApplyDetail} from '@/Service/records/financing'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'

/** Without the right, the phone and the code still show. */
export function confirmationOffers(detail: FinancingApplyDetail | undefined, isBtn: boolean | undefined, can: Can) {
  const area = Boolean(isBtn) && is(detail?.baseDetailInfoRespDTO?.applyStatus, ApplyStatus.toConfirm)
  return {area, button: area && can('base:permissions:financingApplyComfirmFinancingApply')}
}
