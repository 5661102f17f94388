import {originOf} from './webAddress'

/** The fields of an address's query, not decoded. */
function getUrlQuery(url: string): Record<string, string | undefined> {
  const pieces = url.slice(url.indexOf('?') + 1).split('&')
  return Object.fromEntries(pieces.map(piece => piece.split('=')))
}

/** How notices and messages name a screen: "Name" or "Name?params={key:value}". Nothing for any other form. */
export function readRouteLink(link: string) {
  const [, name, pair] = /^(\w+)(?:\?params=\{(.*)\})?$/.exec(link) ?? []
  if (!name) return undefined
  const [, key, value] = /^([^:]*):?(.*)$/.exec(pair ?? '') ?? []
  return {name, params: key ? {[key]: value || undefined} : undefined}
}

const namesAddress = /^\s*([a-z][\w+.-]*:|[\\/]{2})/i

/**
 * Whether a link's value leads away from the given origins: another's page would show under a title of ours. A picture
 * may also lie in a bucket of the object `storage`.
 */
export function leadsAway(value: string | undefined, own: (string | undefined)[], storage?: string) {
  if (!value || !namesAddress.test(value)) return false
  const origin = originOf(value)
  return !origin || !(own.includes(origin) || (storage && origin.endsWith(storage.replace(/^https?:\/\//, '.'))))
}

/** The auction that an address opening the app names. */
export function readDeepLink(url: string) {
  const {type, id} = getUrlQuery(url)
  return type === '1' && id ? id : undefined
}
