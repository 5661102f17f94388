// Lays views out with Yoga, as a phone does, and reports what a phone would not draw.
import Yoga, {type Node as Box, Edge, Errata, Gutter, MeasureMode} from 'yoga-layout'
import type {Host} from './host'
import {isDrawing, isInput, isRawText, type ShadowNode, textOf, type View} from './views'

const config = Yoga.Config.create()
config.setErrata(Errata.All) // as React Native
config.setPointScaleFactor(3)

/** Sets a style on a box; false when phones don't know the value. */
type Setter = (box: Box, value: unknown) => boolean

/** The words stand in the order of Yoga's enumeration. */
const word =
  (words: string, set: (box: Box, value: number) => void): Setter =>
  (box, value) => {
    const index = words.split(' ').indexOf(String(value))
    if (index >= 0) set(box, index)
    return index >= 0
  }

const length =
  (set: (box: Box, value: number) => void): Setter =>
  (box, value) => {
    const known = Number.isFinite(value) || (typeof value === 'string' && /^(-?[\d.]+%|auto)$/.test(value))
    if (known) set(box, value as number)
    return known
  }

const spreads = 'space-between space-around space-evenly'
const aligns = `auto flex-start center flex-end stretch baseline ${spreads}`
const setters: Record<string, Setter> = {
  flexDirection: word('column column-reverse row row-reverse', (box, value) => box.setFlexDirection(value)),
  justifyContent: word(`flex-start center flex-end ${spreads}`, (box, value) => box.setJustifyContent(value)),
  alignItems: word(aligns, (box, value) => box.setAlignItems(value)),
  alignSelf: word(aligns, (box, value) => box.setAlignSelf(value)),
  alignContent: word(aligns, (box, value) => box.setAlignContent(value)),
  flexWrap: word('nowrap wrap wrap-reverse', (box, value) => box.setFlexWrap(value)),
  overflow: word('visible hidden scroll', (box, value) => box.setOverflow(value)),
  position: word('static relative absolute', (box, value) => box.setPositionType(value)),
  display: word('flex none contents', (box, value) => box.setDisplay(value)),
  gap: length((box, value) => box.setGap(Gutter.All, value)),
  rowGap: length((box, value) => box.setGap(Gutter.Row, value)),
  columnGap: length((box, value) => box.setGap(Gutter.Column, value)),
  inset: length((box, value) => box.setPosition(Edge.All, value)),
}
const uncapitalised = (name: string) => name[0]!.toLowerCase() + name.slice(1)
const sizes = ['Width', 'Height', 'MinWidth', 'MinHeight', 'MaxWidth', 'MaxHeight', 'AspectRatio'] as const
for (const name of [...sizes, 'Flex', 'FlexGrow', 'FlexShrink', 'FlexBasis'] as const) {
  setters[uncapitalised(name)] = length((box, value) => box[`set${name}`](value))
}
for (const side of ['Left', 'Top', 'Right', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical', ''] as const) {
  const edge = Edge[side || 'All']
  setters[`margin${side}`] = length((box, value) => box.setMargin(edge, value))
  setters[`padding${side}`] = length((box, value) => box.setPadding(edge, value))
  setters[`border${side}Width`] = length((box, value) => box.setBorder(edge, value))
  if (edge <= Edge.End) setters[uncapitalised(side)] = length((box, value) => box.setPosition(edge, value))
}

/** There are no fonts here: a Chinese character is as wide as it is high, any other 0.56 of that. */
function measureText(node: ShadowNode, room: number) {
  const {fontSize = 14, lineHeight = fontSize * 1.2, numberOfLines, text, placeholder, multiline} = node.props
  const sized = (text: string, size: number) => [...text].map(letter => ({letter, size}))
  const lettersOf = (part: ShadowNode, size: number): ReturnType<typeof sized> =>
    isRawText(part.view)
      ? sized(textOf(part), size)
      : part.children.flatMap(child => lettersOf(child, child.props.fontSize ?? size))

  const input = isInput(node.view)
  let [lines, x, width] = [1, 0, 0]
  for (const {letter, size} of input ? sized(text || placeholder || ' ', fontSize) : lettersOf(node, fontSize)) {
    const step = letter === '\n' ? 0 : letter > '\u2e7f' ? size : size * 0.56
    if (letter === '\n' || (x > 0 && x + step > room + 0.5)) [lines, x] = [lines + 1, 0]
    x += step
    width = Math.max(width, x)
  }
  const most = input && !multiline ? 1 : numberOfLines || lines
  return {width: Math.ceil(width), height: Math.min(lines, most) * lineHeight}
}

const flatten = (style: unknown): object =>
  Array.isArray(style) ? Object.assign({}, ...style.map(flatten)) : (style as object) || {}

/** React drops these before the native side sees them, so they are looked up in what the app wrote. */
function ignoredStyles({handle}: View) {
  const {currentProps, viewConfig} = handle?.stateNode?.canonical ?? {}
  const known = viewConfig?.validAttributes.style
  if (!known) return []
  return Object.entries(flatten(currentProps?.style)).filter(([name, value]) => value != null && !(name in known))
}

const holdsText = (view: View) => view.name === 'RCTText' || isInput(view)

function newBox(node: ShadowNode, problem: Host['problem']) {
  const {view, props} = node
  const box = Yoga.Node.create(config)
  for (const [name, value] of Object.entries(props)) {
    if (value != null && setters[name]?.(box, value) === false) problem(`Phones do not know ${name}: ${value}`)
  }
  if (!isDrawing(view)) {
    for (const [name, value] of ignoredStyles(view)) problem(`Phones ignore the style ${name}: ${value}`)
  }
  if (holdsText(view)) {
    box.setMeasureFunc((room, mode) => measureText(node, mode === MeasureMode.Undefined ? Infinity : room))
  }
  return box
}

/** The parts of a text have no boxes, but a touch on one rises to what holds them. */
function adopt({view, children}: ShadowNode) {
  for (const node of children) {
    Object.assign(node.view, {node, parent: view})
    adopt(node)
  }
}

/** Keeps the boxes in step with the tree that React commits. */
export function createLayout({screen, problem}: Host) {
  /** The mounted views that have a box, by tag. */
  const views = new Map<number, View>()
  const innerBoxes = new WeakMap<Box, Box[]>()

  function unmount(view: View) {
    if (!views.delete(view.tag)) return
    for (const child of view.node!.children) unmount(child.view)
    view.box!.free()
    view.box = view.node = undefined
  }

  function mount(node: ShadowNode, parent?: View): Box {
    const {view} = node
    const before = view.node
    if (before === node) return view.box!
    if (before?.props !== node.props || holdsText(view)) {
      view.box?.free()
      view.box = newBox(node, problem)
    }
    views.set(view.tag, Object.assign(view, {node, parent}))
    const box = view.box!
    if (holdsText(view)) adopt(node)
    if (holdsText(view) || isDrawing(view)) return box

    const staying = new Set(node.children.map(child => child.view))
    for (const child of before?.children ?? []) if (!staying.has(child.view)) unmount(child.view)
    const boxes = node.children.flatMap(child => {
      if (!isRawText(child.view)) return mount(child, view)
      problem(`A text stands outside <Text>: "${textOf(child)}"`)
      return []
    })
    const held = innerBoxes.get(box) ?? []
    if (boxes.length !== held.length || boxes.some((inner, index) => inner !== held[index])) {
      while (box.getChildCount() > 0) box.removeChild(box.getChild(0))
      for (const [index, inner] of boxes.entries()) box.insertChild(inner, index)
      innerBoxes.set(box, boxes)
    }
    return box
  }

  /** Gives the views whose frame has changed. */
  function readFrames(view: View): View[] {
    if (!view.box?.hasNewLayout()) return []
    view.box.markLayoutSeen()
    const {left: x, top: y, width, height} = view.box.getComputedLayout()
    const {frame} = view
    const same = frame.x === x && frame.y === y && frame.width === width && frame.height === height
    if (!same) view.frame = {x, y, width, height}
    const inner = view.node!.children.flatMap(child => readFrames(child.view))
    return same ? inner : [view, ...inner]
  }

  function layOut(root: ShadowNode) {
    mount(root).calculateLayout(screen.width, screen.height)
    return readFrames(root.view)
  }

  return {views, layOut, unmount}
}
