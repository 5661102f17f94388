/** The fields of an address's query, not decoded. */
function getUrlQuery(url: string): Record<string, string | undefined> {
  const pieces = url.slice(url.indexOf('?') + 1).split('&')
  return Object.fromEntries(pieces.map(piece => piece.split('=')))
}

/** How notices and messages name a screen: "Name" or "Name?params={key:value}". Nothing for any other form. */
export function readRouteLink(link: string) {
  const [, name, pair] = /^(\w+)(?:\?params=\{(.*)\})?$/.exec(link) ?? []
  if (!name) return undefined
  const [key, value] = pair?.split(':') ?? []
  return {name, params: key ? {[key]: value} : undefined}
}

/** The auction that an address opening the app names. */
export function readDeepLink(url: string) {
  const {type, id} = getUrlQuery(url)
  return type === '1' && id ? id : undefined
}
