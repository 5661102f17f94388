import {leadsAway, readDeepLink, readRouteLink} from '@/Utils/links'
import {originOf} from '@/Utils/webAddress'
import {Config} from './Config'
import {sendsEnded} from './feedback'
import {reread} from './focus'
import {navigator, topScreen} from './navigator'

/**
 * Opens the screen that something outside the app names: a notice, a message, an address. It comes on top of what is
 * open, and waits until nothing is being sent: the step that waits for an answer would else lead on from it.
 */
async function openFromOutside(route?: {name: string; params?: object}) {
  if (!route) return
  await navigator.ready
  await sendsEnded()
  const {isShown} = topScreen()
  navigator.openOver(route.name, route.params)
  // It was open already, and tells of the time before the notice.
  if (isShown()) await reread()
}

const pictureScreens = ['SaleCertificateImages', 'CertificateImages']

/** Opens nothing for a web address that is not the platform's. */
export function openRouteLink(link: string) {
  const route = readRouteLink(link)
  const {officeViewerUrl, obsServerUrl, ...settings} = Config
  const own = Object.values(settings).map(originOf)
  const storage = route && pictureScreens.includes(route.name) ? obsServerUrl : undefined
  const away = Object.values(route?.params ?? {}).some(value => leadsAway(value, own, storage))
  return openFromOutside(away ? undefined : route)
}

/** The address that opened the app, or called it back. */
export function openAddress(url?: string | null) {
  const id = url && readDeepLink(url)
  return openFromOutside(id ? {name: 'AuctionCenterDetails', params: {id}} : undefined)
}
