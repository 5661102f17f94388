import {NavigationRouteContext} from '@react-navigation/native'
import {type ReactNode, use, useId, useLayoutEffect} from 'react'
import {Keyboard} from 'react-native'
import {create} from 'zustand'
import {navigator, topScreen} from '@/State/navigator'

type SheetOptions = {
  /** What a screen reader calls it, where it draws no title. */
  name?: string
  /** With a title the sheet also gets a close button. */
  title?: string
  /** Marks the title with a red star: what the sheet asks for may not be left empty. */
  required?: boolean
  /** 'free' is centred without a panel; 'full' covers the screen. */
  place?: 'bottom' | 'center' | 'right' | 'free' | 'full'
  /** A tap beside it does not close it. */
  modal?: boolean
  /** Neither does the back key: for what the user must answer. */
  locked?: boolean
  /** Asked before the member closes it with ✕, a tap beside it or the back key. */
  mayClose?: () => boolean | Promise<boolean>
  /** It belongs to no screen, and stays whichever is opened or closed under it. */
  everywhere?: boolean
}

export type Popup = SheetOptions & {
  id: string
  routeKey?: string
  content: ReactNode
  dismiss: () => void
}

/** For whatever the member closes a pop-up with. */
export async function leavePopup({dismiss, mayClose}: Popup) {
  if (!mayClose || (await mayClose())) dismiss()
}

/** What `PopupHost` draws, bottom first. A pop-up belongs to its screen: it hides under another and ends with it. */
export const usePopups = create<{popups: Popup[]; topRouteKey?: string}>(() => ({popups: []}))

export const popupsOver = (screen: string | undefined, popups: Popup[]) =>
  popups.filter(({routeKey}) => !routeKey || routeKey === screen)

/** Lets the shown screen's records be seen, unless the member keeps a sheet in which much is typed. */
export async function leavePopups() {
  const {popups, topRouteKey} = usePopups.getState()
  for (const popup of popups.filter(({routeKey}) => routeKey && routeKey === topRouteKey)) await leavePopup(popup)
}

function put(popup: Popup) {
  // The keyboard would stay up and go on writing into the field that is now covered.
  if (!usePopups.getState().popups.some(({id}) => id === popup.id)) Keyboard.dismiss()
  usePopups.setState(({popups}) => ({
    popups: popups.some(({id}) => id === popup.id)
      ? popups.map(open => (open.id === popup.id ? popup : open))
      : [...popups, popup],
  }))
}

const remove = (id: string) => usePopups.setState(({popups}) => ({popups: popups.filter(open => open.id !== id)}))

/** To be called whenever the stack of screens has changed. */
export function followStack() {
  const routes = navigator.routes()
  usePopups.setState({topRouteKey: routes.at(-1)?.key})
  for (const {routeKey, dismiss} of usePopups.getState().popups) {
    if (routeKey && !routes.some(({key}) => key === routeKey)) dismiss()
  }
}

/** Closes a sheet with its answer. Not to be handed to an event as it is. */
export type Close<Result> = (result?: Result) => void

let opened = 0

/** Shows something over the page. Gives what it was closed with, or nothing when it was dismissed. */
export function sheet<Result = void>(content: (close: Close<Result>) => ReactNode, options: SheetOptions = {}) {
  return new Promise<Result | undefined>(resolve => {
    const id = `sheet-${++opened}`
    const close: Close<Result> = result => {
      remove(id)
      resolve(result)
    }
    const routeKey = options.everywhere ? undefined : topScreen().key
    put({...options, id, routeKey, content: content(close), dismiss: () => close()})
  })
}

/** A sheet that is open while it is drawn, for content that must follow its screen's state. */
export function Sheet({onClose, children, ...options}: SheetOptions & {onClose: () => void; children: ReactNode}) {
  const id = useId()
  const routeKey = use(NavigationRouteContext)?.key
  useLayoutEffect(() => {
    put({...options, id, routeKey: routeKey ?? topScreen().key, content: children, dismiss: onClose})
  })
  useLayoutEffect(() => () => remove(id), [id])
  return null
}
