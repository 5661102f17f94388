import {readRouteLink} from '@/Utils/links'
import {navigator} from './navigator'

/** Opens the screen that a push notice or a message names, once the tab frame stands. */
export async function openRouteLink(link: string) {
  await navigator.ready
  const route = readRouteLink(link)
  if (route) navigator.openByName(route.name, route.params)
}
