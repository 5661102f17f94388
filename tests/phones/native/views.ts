import type {Node as Box} from 'yoga-layout'
import type {Size} from './host'

/** As the native side gets them: the style is spread among the rest, and colours are numbers. */
export type Props = {
  [name: string]: unknown
  text?: string
  placeholder?: string
  fontSize?: number
  lineHeight?: number
  numberOfLines?: number
}

/** React's fiber of a view, as far as it is read here. */
export type Handle = {
  stateNode?: {canonical?: {currentProps: {style?: unknown}; viewConfig: {validAttributes: {style?: object}}}}
}

/** One state of a view. React never changes a committed node: it commits a clone. */
export type ShadowNode = {view: View; props: Props; children: ShadowNode[]}

/** What lasts from commit to commit. */
export type View = {
  tag: number
  /** The native component: RCTView, RCTText, RNSScreen, … */
  name: string
  handle?: Handle
  /** As last committed. */
  node?: ShadowNode
  parent?: View
  /** Only while it is mounted, and never inside a text or a drawing. */
  box?: Box
  frame: Size & {x: number; y: number}
  scroll: {x: number; y: number}
  /** Set past React, by an animation. */
  moved?: Props
}

export const newView = (tag: number, name: string, handle?: Handle): View => ({
  tag,
  name,
  handle,
  frame: {x: 0, y: 0, width: 0, height: 0},
  scroll: {x: 0, y: 0},
})

export const isInput = ({name}: View) => name.includes('TextInput')
export const isScroller = ({name}: View) => name.endsWith('ScrollView')
export const isDrawing = ({name}: View) => name.startsWith('RNSVG')
export const isInnerText = ({name}: View) => name === 'RCTVirtualText'
/** A shape has no box, and its touches go to its drawing. A text in a text has none either, but may be a link. */
export const takesEvents = (view: View) => Boolean(view.box) || isInnerText(view)
export const isRawText = ({name}: View) => name === 'RCTRawText'

export const textOf = ({view, props, children}: ShadowNode): string =>
  isRawText(view) ? String(props.text) : children.map(textOf).join('')

/** A native stack shows its last screen only. */
export const isCovered = (view: View) =>
  view.parent?.name === 'RNSScreenStack' && view.parent.node?.children.at(-1)?.view !== view

/** The views that hold it, from the root on, and itself. */
export const pathTo = (view: View): View[] => [...(view.parent ? pathTo(view.parent) : []), view]

/** Its upper left corner on the screen. */
export function placeOf({parent, frame}: View): {x: number; y: number} {
  if (!parent) return {x: 0, y: 0}
  const {x, y} = placeOf(parent)
  return {x: x + frame.x - parent.scroll.x, y: y + frame.y - parent.scroll.y}
}
