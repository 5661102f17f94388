import {CommonActions, createNavigationContainerRef, StackActions, useRoute} from '@react-navigation/native'
import type {Params} from '@/routes'
import type {RouteName} from './routeNames'

export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>()

/** A route with its parameters, as data: for tables of entries and for `reset`. */
export type Destination = {[Name in RouteName]: {name: Name; params?: Params<Name>}}[RouteName]

export const tabs = {home: 0, news: 1, today: 2, messages: 3, mine: 4} as const

const isRegistered = (name: string) =>
  navigationRef.isReady() && navigationRef.getRootState()?.routeNames.includes(name)

const paymentScreens: RouteName[] = ['OnLinePay', 'OnLineBillPay', 'OffLinePay', 'AllPay', 'PayResult', 'PayResultNew']

/** Such a screen belongs to one payment: the next never returns to it, nor inherits its parameters. */
export const isPaymentScreen = (name: string) => paymentScreens.includes(name as RouteName)

/** For names that come from outside: one that is not registered opens nothing. */
function openByName(name: string, params?: object) {
  const returns = !isPaymentScreen(name)
  if (isRegistered(name)) navigationRef.dispatch(CommonActions.navigate(name, params, {pop: returns, merge: returns}))
}

let markReady: () => void

export const navigator = {
  /** Settles once the tab frame stands. */
  ready: new Promise<void>(resolve => {
    markReady = resolve
  }),

  /** Returns to the open screen of that name and merges the parameters, or else pushes a new one. */
  navigate: <Name extends RouteName>(name: Name, params?: Params<Name>) => openByName(name, params),

  open: ({name, params}: Destination) => openByName(name, params),

  openByName,

  /** Puts another screen in the place of the top one. */
  replace<Name extends RouteName>(name: Name, params?: Params<Name>) {
    if (isRegistered(name)) navigationRef.dispatch(StackActions.replace(name, params))
  },

  goBack() {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack()
  },

  /** Replaces the whole stack, bottom first; without arguments by a new tab frame. */
  reset(...stack: Destination[]) {
    const routes = stack.filter(route => isRegistered(route.name))
    if (routes[0]?.name !== 'Footer') routes.unshift({name: 'Footer'})
    navigationRef.resetRoot({index: routes.length - 1, routes})
  },

  /** Closes everything above the tab frame and shows one of its `tabs`. */
  toTab: (index: number) => openByName('Footer', {index}),

  /** The open screens, bottom first. */
  routes: () => (navigationRef.isReady() ? (navigationRef.getRootState()?.routes ?? []) : []),
}

/** Tells one opening of a screen from any other. A step that has waited compares it, lest it act on another screen. */
export const topScreen = () => navigator.routes().at(-1)?.key

export const onNavigationReady = () => markReady()

/** The parameters of the screen. Each may be missing: a link can open any route without them. */
export function useParams<Name extends RouteName>() {
  return (useRoute().params ?? {}) as Partial<Params<Name>>
}
