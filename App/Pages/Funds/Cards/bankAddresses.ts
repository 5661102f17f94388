import {originOf} from '@/Utils/webAddress'

/** The addresses of the bank's pages hold identity numbers, so they travel encrypted; but for those of the local platform. */
export function isSafeBankPage(address: unknown, localOrigin?: string) {
  const origin = originOf(address)
  return origin !== undefined && (origin.startsWith('https:') || origin === localOrigin)
}
