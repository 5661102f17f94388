/*
 * Decides by one permission code whether 立即更新 is offered.
 */
import type {Can} from '@/State/signedIn'

export const mayUpdateNow = (can: Can) => can('member:certInfo:removeRepeatNotify')
