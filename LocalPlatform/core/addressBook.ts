import {type AnyEndpoint, placeholder, post} from '@/Service/endpoint'
import {groups} from '@/Service/groups'
import {addresses, localHosts} from '@/Utils/addresses'

/** Where the app reaches this platform; a phone needs the machine's address in the network. */
export const publicHosts = localHosts(process.env.EXPO_PUBLIC_LOCAL_HOST || 'localhost')
export const publicAddresses = addresses('1', publicHosts)

/** "POST /trade/api/order/detail/*". Endpoints of several groups may share one address. */
export function addressOf({method, base, path}: AnyEndpoint) {
  const [route = ''] = path.split(/\{?\?/)
  return `${method} ${new URL(publicAddresses[base]).pathname}${route.replace(placeholder, '*')}`
}

/** What only the pages of the H5 site call. */
export const Site = {openSeal: post<object, []>('userUrl', 'stamp/addEsignInfo')}

const known = Object.entries({...groups, Site})
  .flatMap(([group, lines]) =>
    Object.entries<AnyEndpoint>(lines).map(([name, endpoint]) => {
      const address = addressOf(endpoint)
      return {
        name: `${group}.${name}`,
        address,
        pattern: new RegExp(`^${encodeURI(address).replaceAll('*', '([^/]*)')}$`),
      }
    }),
  )
  .sort((a, b) => Number(a.address.includes('*')) - Number(b.address.includes('*')))

/** The endpoint that a request is for, with the values in its path. */
export function recognise(method: string, pathname: string) {
  const line = `${method}%20${pathname}`
  const entry = known.find(({pattern}) => pattern.test(line))
  return entry && {...entry, values: entry.pattern.exec(line)!.slice(1).map(decodeURIComponent)}
}
