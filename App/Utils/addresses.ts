/** Where each service lies behind the gateway. */
const gatewayPaths = {
  userUrl: 'user/api/',
  tradeUrl: 'trade/api/',
  trade_url_anon: 'trade/api/anon/',
  payUrl: 'pay/api/',
  riskUrl: 'risk/api/',
  tradataUrl: 'tradata/api/',
  thirdUrl: 'third/api/',
}

/** The keys of `Config` that an endpoint's path can follow. */
export type Base = keyof typeof gatewayPaths | 'articleUrl' | 'SYPUrl'

/** The hosts of one environment, each as scheme and host without a closing slash. */
export type Hosts = {
  gateway: string
  socket: string
  web: string
  /** The web host over plain http, where the test and pre-release sites are served. */
  plainWeb: string
  content: string
  partner: string
}

const environments = ['1', '2', '3', '4', '5'] as const
export type Environment = (typeof environments)[number]

export const localPorts = {http: 6688, socket: 9988}

/** The local platform plays every host. */
export function localHosts(host: string): Hosts {
  const origin = `http://${host}:${localPorts.http}`
  return {gateway: origin, socket: `ws://${host}`, web: origin, plainWeb: origin, content: origin, partner: origin}
}

/** A host that is not set must fail, not turn into an address relative to the page. */
export const unset = 'https://not-configured.invalid'

export function remoteHosts(given: Partial<Hosts>): Hosts {
  const hosts = {gateway: unset, socket: unset, web: unset, content: unset, partner: unset, ...given}
  return {plainWeb: hosts.web.replace(/^https:/, 'http:'), ...hosts}
}

const sites = {
  '1': {h5: 'h5-dev', business: 'sjh5', port: '9988'},
  '2': {h5: 'h5-dev', business: 'sjh5', port: '9988'},
  '3': {h5: 'h5-dev', business: 'czh5', port: '9988'},
  '4': {h5: 'h5-pre', business: 'czh5', port: '443'},
  '5': {h5: 'h5', business: 'sjh5', port: '443'},
}

export function addresses(environment: Environment, hosts: Hosts) {
  const site = sites[environment]
  /** Plain http in the environments up to that one. */
  const webUpTo = (lastPlain: number) => (Number(environment) <= lastPlain ? hosts.plainWeb : hosts.web)
  const services = Object.entries(gatewayPaths).map(([base, path]) => [base, `${hosts.gateway}/${path}`])
  return {
    ...(Object.fromEntries(services) as typeof gatewayPaths),
    articleUrl: `${hosts.content}/api/`,
    SYPUrl: `${hosts.partner}/sg-asset-union/asset-union-ifc/`,
    url_webScoket: hosts.socket,
    port_webScoket: site.port,
    imageUrl: `${hosts.web}/`,
    h5Url: `${webUpTo(4)}/${site.h5}/`,
    h5HttpsUrl: `${webUpTo(3)}/${site.h5}/`,
    sjh5Url: `${webUpTo(4)}/${site.business}/`,
  }
}

/** The first of the candidates that names an environment; production when none does. */
export function chooseEnvironment(...candidates: unknown[]): Environment {
  return (candidates.map(String).find(text => environments.includes(text as Environment)) as Environment) ?? '5'
}
