import {phrase} from '@/Utils/words'

/** The last day of the premium membership, which the platform gives with its time. */
export const validUntil = (member?: {memberExpireTime?: string} | null) =>
  phrase('有效期至：', member?.memberExpireTime?.split(' ')[0])
