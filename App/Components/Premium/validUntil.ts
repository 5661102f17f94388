import {shown} from '@/Utils/words'

/** The last day of the premium membership, which the platform gives with its time. */
export const validUntil = (member?: {memberExpireTime?: string} | null) =>
  `有效期至：${shown(member?.memberExpireTime?.split(' ')[0])}`
