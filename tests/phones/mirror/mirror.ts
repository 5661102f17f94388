// Keeps one element for each native view, and turns what the browser does to it into the phone's events.
import type {Renderer} from '../native/renderer'
import {
  isCovered,
  isDrawing,
  isInnerText,
  isInput,
  isRawText,
  isScroller,
  type ShadowNode,
  takesEvents,
  type View,
} from '../native/views'
import {dress, svgTagOf} from './dress'

export function createMirror(renderer: Renderer, root: HTMLElement) {
  const elements = new WeakMap<View, Node>()
  const viewsOfElements = new WeakMap<Node, View>()
  const looks = new WeakMap<View, unknown[]>()

  function createInput({view, props}: ShadowNode) {
    const input = document.createElement(props.multiline ? 'textarea' : 'input')
    let eventCount = 0
    input.oninput = () => renderer.emit(view, 'topChange', {text: input.value, eventCount: ++eventCount}, true)
    // Not at once: React may be the one who is moving the focus.
    input.onfocus = () => queueMicrotask(() => renderer.emit(view, 'topFocus'))
    input.onblur = () => queueMicrotask(() => renderer.emit(view, 'topBlur'))
    input.onkeydown = ({key}) => {
      if (key === 'Enter' && !props.multiline) renderer.emit(view, 'topSubmitEditing', {text: input.value}, true)
    }
    return input
  }

  function create(node: ShadowNode): Node {
    const {view} = node
    if (isRawText(view)) return new Text()
    if (isDrawing(view)) return document.createElementNS('http://www.w3.org/2000/svg', svgTagOf(view))
    if (isInput(view)) return createInput(node)
    const element = document.createElement(isInnerText(view) ? 'span' : 'div')
    if (isScroller(view)) element.onscroll = () => renderer.scroll(view, {x: element.scrollLeft, y: element.scrollTop})
    return element
  }

  function elementOf(node: ShadowNode) {
    const element = elements.get(node.view) ?? create(node)
    elements.set(node.view, element)
    viewsOfElements.set(element, node.view)
    return element
  }

  /** `deaf`: a view above lets no touch through to this one. */
  function draw(node: ShadowNode, deaf: boolean) {
    const {view} = node
    const element = elementOf(node)
    if (element instanceof Text) {
      if (element.data !== node.props.text) element.data = String(node.props.text)
      return
    }
    const {pointerEvents, content} = node.props
    const state = {deaf: deaf || pointerEvents === 'none', covered: isCovered(view)}
    const look = [node.props, view.frame, view.moved, state.deaf, state.covered]
    if (look.some((part, index) => part !== looks.get(view)?.[index])) dress(element as HTMLElement, node, state)
    looks.set(view, look)
    if (!content) drawChildren(node, element, state.deaf || pointerEvents === 'box-only')
  }

  function drawChildren({children}: ShadowNode, element: Node, deaf: boolean) {
    const wanted = children.map(elementOf)
    for (const old of [...element.childNodes]) if (!wanted.includes(old)) old.remove()
    for (const [index, child] of wanted.entries()) {
      if (element.childNodes[index] !== child) element.insertBefore(child, element.childNodes[index] ?? null)
    }
    for (const child of children) draw(child, deaf)
  }

  renderer.onCommand = (view, name, args) =>
    // After the drawing that is due.
    queueMicrotask(() => {
      const element = elements.get(view) as HTMLInputElement | undefined
      if (name === 'scrollTo') element?.scrollTo(Number(args[0]), Number(args[1]))
      else if (name === 'scrollToEnd') element?.scrollTo(element.scrollWidth, element.scrollHeight)
      else if (name === 'focus' || name === 'blur') element?.[name]()
      else if (name === 'setTextAndSelection' && element && args[1] != null) element.value = String(args[1])
    })

  let touched: View | undefined
  addEventListener('pointerdown', event => {
    touched = event
      .composedPath()
      .map(target => viewsOfElements.get(target as Node))
      .find(view => view?.handle && takesEvents(view))
    if (touched) renderer.touch(touched, 'Start', event)
  })
  addEventListener('pointermove', event => touched && renderer.touch(touched, 'Move', event))
  addEventListener('pointerup', event => {
    if (touched) renderer.touch(touched, 'End', event)
    touched = undefined
  })
  // As on a phone, a tap beside a field does not end its focus by itself.
  addEventListener('mousedown', event => (event.target as Element).matches('input, textarea') || event.preventDefault())

  let isDue = false
  return {
    drawSoon() {
      if (isDue) return
      isDue = true
      queueMicrotask(() => {
        isDue = false
        drawChildren(renderer.root.node!, root, false)
      })
    },
  }
}
