/*
 * Ties marking all messages as read to a single right.
 */
import type {Can} from '@/State/signedIn'

export const mayMarkAllRead = (can: Can) => can('member:myLetter:setAllMessageReaded')
