import {isEnterprise, isPerson} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {WithdrawalStatus} from '@/Service/records/withdrawal'
import type {Can} from '@/State/signedIn'
import {type Code, is} from '@/Utils/codes'

/** Paying in is offered with the right to pay out. */
export const mayMoveMoney = (can: Can) => can('fund:outcome:realAmountSubmit')

export const maySeeWithdrawals = (can: Can) => can('fund:balPay:appFindPayOutAccountInfoQuery')

export const mayReview = (status: Code, can: Can) =>
  is(status, WithdrawalStatus.awaitsMainAccount) && can('fund:outcome:approveRealAmount')

/** At 稠州银行. */
export const mayConfirmBySms = (status: Code, can: Can) =>
  is(status, WithdrawalStatus.approved) && can('base:permissions:czcbOutAmount')

export const mayBindCard = (can: Can) => can('base:permissions:czcbBindBank')

export const mayUnbindCard = (can: Can) => can('base:permissions:deleteCzcbBindBank')

/** The default card is part of the account at 稠州银行. */
export const mayChangeAccount = (can: Can) => can('base:permissions:accountmodify')

/** For opening the account, and for changing it once it is open. */
export function maySubmitAccount(user: UserInfo | null, isOpen: boolean, can: Can) {
  if (isOpen) return mayChangeAccount(can)
  return (
    (isEnterprise(user) && can('base:permissions:czcbaccComSubmit')) ||
    (isPerson(user) && can('base:permissions:czcbaccPersonalFaceCheck'))
  )
}
