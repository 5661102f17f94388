/** Scheme, host and port of an http(s) address; nothing for any other text. */
export function originOf(address: unknown) {
  if (typeof address !== 'string' || !/^https?:\/\//i.test(address)) return undefined
  try {
    return new URL(address).origin
  } catch {
    return undefined
  }
}

export const isWebAddress = (address: unknown): address is string => originOf(address) !== undefined

/** Of an address, which may go on after the name, or of a name. */
export const isPdf = (address?: string | null) => /\.pdf/i.test(address ?? '')

/** The address with the present time, so that a document that changes under one address is fetched anew. */
export const withTimestamp = (address?: string) =>
  address && `${address}${address.includes('?') ? '&' : '?'}timestamp=${Date.now()}`

/** Blanks and whatever is not ASCII, percent-encoded. What is encoded already stays as it is. */
export const encodedAddress = (address: string) => encodeURI(address).replace(/%25([\da-f]{2})/gi, '%$1')
