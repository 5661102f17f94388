import {CommonActions, createNavigationContainerRef, useRoute} from '@react-navigation/native'
import type {Params, RouteName} from '@/routes'
import {type Route, type StackEntry, stackAfter} from './route'

export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>()

/** Those of the routes that require a parameter. */
type Requiring<Name extends RouteName> = Name extends unknown
  ? Record<never, never> extends Params<Name>
    ? never
    : Name
  : never

type Given<Name extends RouteName> = Requiring<Name> extends never ? [params?: Params<Name>] : [params: Params<Name>]

/** A route with its parameters, as data: for tables of entries and for `reset`. */
export type Destination = {
  [Name in RouteName]: {name: Name} & ([] extends Given<Name> ? {params?: Params<Name>} : {params: Params<Name>})
}[RouteName]

/** Such data, made as `navigate` takes it. */
export const to = <Name extends RouteName>(name: Name, ...[params]: Given<Name>) => ({name, params}) as Destination

export const tabs = {home: 0, news: 1, today: 2, messages: 3, mine: 4} as const

type Registered = Pick<Route, 'record'> & {fetchCode?: () => unknown}

const registered = new Map<string, Registered>()

/** The root hands the routes in, since their table leads to the pages. */
export function registerRoute(name: string, route: Registered) {
  registered.set(name, route)
}

function show(routes: readonly StackEntry[]) {
  navigationRef.dispatch(state => CommonActions.reset({...state, routes, index: routes.length - 1} as typeof state))
}

/** The keys of the screens that a notice or the like has covered: each may be a begun form. */
const covered = new Set<string | undefined>()

/** Whatever is opened over such a screen may lead back to it, but never past it. Only a tab closes all. */
function stackWith(wanted: StackEntry, stack: readonly StackEntry[], record: Route['record']) {
  if (wanted.name === 'Footer') covered.clear()
  const lastCovered = stack.findLastIndex(({key}) => covered.has(key))
  const floor = Math.max(lastCovered, 0)
  const after = stackAfter(stack.slice(floor), wanted, record)
  return after[0]?.key === stack[floor]?.key ? [...stack.slice(0, floor), ...after] : [...stack, wanted]
}

/** For names that come from outside: one that is not registered opens nothing. */
function openByName(name: string, params?: object) {
  const record = registered.get(name)?.record
  if (!record || !navigationRef.isReady()) return
  const stack = navigator.routes()
  covered.delete(stack.at(-1)?.key)
  show(stackWith({name, params}, stack, record))
}

let markReady: () => void

export const navigator = {
  /** Settles once the tab frame stands. */
  ready: new Promise<void>(resolve => {
    markReady = resolve
  }),

  /** Pushes the screen, or returns to the open one of that name: `routes.ts` says whether that starts anew. */
  navigate: <Name extends RouteName>(name: Name, ...[params]: Given<Name>) => openByName(name, params),

  open: ({name, params}: Destination) => openByName(name, params),

  openByName,

  /**
   * For what comes from outside: the shown screen, perhaps a begun form, is covered, where `navigate` might go back past
   * it. Only another record of the same screen takes its place, and a tab closes all.
   */
  openOver(name: string, params?: object) {
    const stack = navigator.routes()
    if (name === 'Footer' || name === stack.at(-1)?.name) return openByName(name, params)
    if (!registered.has(name)) return
    // Notices by turns would pile up screens: the second of a kind makes way for a third. It stays if the member himself
    // has opened it or gone on from it, for then it belongs to what lies beside it.
    const isPassed = (place: number) => covered.has(stack[place - 1]?.key) && covered.has(stack[place]?.key)
    const [, second] = stack.filter((route, place) => route.name === name && isPassed(place))
    covered.add(stack.at(-1)?.key)
    show([...stack.filter(route => route !== second), {name, params}])
  },

  /** Fetches the code of a screen that is likely to be opened. A failure goes untold: the opening tries again. */
  prepare: (name: RouteName) => void registered.get(name)?.fetchCode?.(),

  goBack() {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack()
  },

  /** Replaces the whole stack, bottom first. Screens alone leave the tab frame as it is; without any it starts anew. */
  reset(...stack: Destination[]) {
    const frame = (stack.length > 0 && navigator.routes()[0]) || {name: 'Footer'}
    if (navigationRef.isReady()) show(stack[0]?.name === 'Footer' ? stack : [frame, ...stack])
  },

  /** Closes everything above the tab frame and shows one of its `tabs`. */
  toTab: (index: number) => openByName('Footer', {index}),

  /** The open screens, bottom first. */
  routes: () => (navigationRef.isReady() ? (navigationRef.getRootState()?.routes ?? []) : []),
}

/** The stack without so many screens at its top; the tab frame stays. */
const without = (stack: readonly StackEntry[], screens: number) => stack.slice(0, Math.max(stack.length - screens, 1))

function screenOf(key?: string) {
  /** The stack below that screen and above it; nothing once it has closed. */
  function around() {
    const stack = navigator.routes()
    const place = stack.findIndex(route => route.key === key)
    return place < 0 ? undefined : {below: stack.slice(0, place), above: stack.slice(place + 1)}
  }

  return {
    key,
    isShown: () => navigator.routes().at(-1)?.key === key,
    /** Whether it was opened from a record's own screen, and not from a list. */
    isAboveRecord() {
      const record = registered.get(around()?.below.at(-1)?.name ?? '')?.record
      return Array.isArray(record) && record.length > 0
    },
    /** Shown or covered. */
    isOpen: () => Boolean(around()),
    /**
     * Closes it, or so many screens with it, at most down to the tab frame. What came on top, such as the login, stays.
     * It passes a `result`: an earlier payment's "支付成功" would read as the outcome of this one.
     */
    leave(screens = 1) {
      const {below, above} = around() ?? {}
      if (!below?.length || !above) return
      const rest = without(below, screens - 1)
      const last = rest.findLastIndex(({name}) => registered.get(name)?.record !== 'result')
      show([...rest.slice(0, Math.max(last, 0) + 1), ...above])
    },
    /**
     * Closes it, or so many screens with it, and opens what follows in their place: nobody meets a form that has been
     * sent on the way back.
     */
    leaveFor(next: Destination, screens = 1) {
      const {below, above} = around() ?? {}
      const record = registered.get(next.name)?.record
      if (below?.length && above && record) show([...stackWith(next, without(below, screens - 1), record), ...above])
    },
  }
}

/** The screen that is shown now. A step that waits takes it first, lest it then act on another screen. */
export const topScreen = () => screenOf(navigator.routes().at(-1)?.key)

/** The screen that draws this component, shown or covered. */
export const useScreen = () => screenOf(useRoute().key)

export const onNavigationReady = () => markReady()

/** The parameters of the screen. Each may be missing: a link can open any route without them. */
export function useParams<Name extends RouteName>() {
  return (useRoute().params ?? {}) as Partial<Params<Name>>
}
