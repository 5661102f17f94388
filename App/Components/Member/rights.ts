/*
 * Limits automatic review to a main account with the right and traders; an undefined `hasTraders`
 * is derived from the user.
 */
import {isMainAccount, managesTraders} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import type {Can} from '@/State/signedIn'

export const maySetAutomaticReview = (user: UserInfo | null, can: Can, hasTraders = managesTraders(user)) =>
  can('base:permissions:setAutoCheck') && isMainAccount(user) && hasTraders
