import {readDeepLink, readRouteLink} from '@/Utils/links'
import {sendsEnded} from './feedback'
import {navigator} from './navigator'

/**
 * Opens the screen that something outside the app names: a notice, a message, an address. It comes on top of what is
 * open, and waits until nothing is being sent: the step that waits for an answer would else lead on from it.
 */
async function openFromOutside(route?: {name: string; params?: object}) {
  if (!route) return
  await navigator.ready
  await sendsEnded()
  navigator.openByName(route.name, route.params)
}

export const openRouteLink = (link: string) => openFromOutside(readRouteLink(link))

/** The address that opened the app, or called it back. */
export function openAddress(url?: string | null) {
  const id = url && readDeepLink(url)
  return openFromOutside(id ? {name: 'AuctionCenterDetails', params: {id}} : undefined)
}
