/*
 * Turns the rights a member holds into yes-or-no answers for the screens.
 */
import type {Can} from '@/State/signedIn'

/**
 * Editing covers both adding and removing, so one right without the other is not enough.
 */
export const mayEditSubscriptions = (can: Can) =>
  can('member:subscription:subThis') && can('member:subscription:delSub')

export const mayEditSms = (can: Can) => can('smsManage:notify:edit')

export const confirmerChangesAllowed = (can: Can) => ({
  add: can('member:tradeConfirmPerson:saveTradeConfirmPerson'),
  assign: can('member:tradeConfirmPerson:allocateProject'),
  delete: can('member:tradeConfirmPerson:deleteConfirmPerson'),
})
