/*
 * Ties subscribing to one right, asked of the `can` passed in.
 */
import type {Can} from '@/State/signedIn'

export const maySubscribe = (can: Can) => can('member:subscription:subThis')
