/*
 * Allows cancelling to a main account that holds both rights, to apply and to withdraw.
 */
import {isMainAccount} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import type {Can} from '@/State/signedIn'

export const mayCancelAccount = (user: UserInfo | null, can: Can) =>
  isMainAccount(user) && can('member:cancelApply:save') && can('member:cancelApply:deleteCancelApply')
