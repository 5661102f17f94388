// The native half of React Native's renderer: keeps the tree that React commits, and sends it events.
import {guarded, type Host} from './host'
import {createLayout} from './layout'
import {type Handle, newView, type Props, pathTo, placeOf, type ShadowNode, takesEvents, type View} from './views'

type Dispatch = (handle: Handle | undefined, type: string, event: object) => void
type Numbers = (...values: number[]) => void

export type Renderer = ReturnType<typeof createRenderer>

export function createRenderer(host: Host) {
  const root = newView(1, 'Root')
  const {views, layOut, unmount} = createLayout(host)
  let dispatch: Dispatch
  let priority = 0

  /** React draws the outcome of a `discrete` event (a touch, a key) at once. */
  function emit(view: View, type: string, event = {}, discrete = false) {
    priority = discrete ? 1 : 0
    if (takesEvents(view)) guarded(host, dispatch)(view.handle, type, {target: view.tag, ...event})
    priority = 0
  }

  /** Null takes back all that was set. */
  function move(tag: number, props: Props | null) {
    const view = views.get(tag)
    if (!view) return
    view.moved = props ? {...view.moved, ...props} : undefined
    host.changed()
  }

  function commit(children: ShadowNode[]) {
    for (const view of layOut({view: root, props: host.screen, children})) {
      if (view.node?.props.onLayout) host.timers.start(() => emit(view, 'topLayout', {layout: view.frame}), 0, false)
    }
    host.changed()
  }

  function clone(node: ShadowNode, props: Props | undefined, children: ShadowNode[]): ShadowNode {
    // A commit overrides what an animation has set.
    for (const name in props) delete node.view.moved?.[name]
    return {view: node.view, props: props ? {...node.props, ...props} : node.props, children}
  }

  const renderer = {
    root,
    views,
    emit,
    move,
    /** What the app tells a view to do: focus, scrollTo, … */
    onCommand(_view: View, _name: string, _args: unknown[]) {},

    touch(view: View, phase: 'Start' | 'Move' | 'End', at = placeOf(view), timestamp = performance.now()) {
      const corner = placeOf(view)
      const place = {pageX: at.x, pageY: at.y, locationX: at.x - corner.x, locationY: at.y - corner.y}
      const touch = {identifier: 0, target: view.tag, timestamp, ...place}
      emit(view, `topTouch${phase}`, {...touch, changedTouches: [touch], touches: phase === 'End' ? [] : [touch]}, true)
    },

    scroll(view: View, contentOffset: View['scroll']) {
      view.scroll = contentOffset
      const contentSize = view.node?.children.at(-1)?.view.frame
      emit(view, 'topScroll', {contentOffset, contentSize, layoutMeasurement: view.frame})
    },

    /** Yoga's boxes are not collected as garbage. */
    free: () => unmount(root),
  }

  function rectOf({view}: ShadowNode, from = {x: 0, y: 0}) {
    const {x, y} = placeOf(view)
    return [x - from.x, y - from.y, view.frame.width, view.frame.height]
  }

  const measuring = {
    measure({view}: ShadowNode, done: Numbers) {
      const [{x, y, width, height}, place] = [view.frame, placeOf(view)]
      done(x, y, width, height, place.x, place.y)
    },
    measureInWindow: (node: ShadowNode, done: Numbers) => done(...rectOf(node)),
    measureLayout(node: ShadowNode, {view}: ShadowNode, fail: () => void, done: Numbers) {
      let above = node.view.parent
      while (above && above !== view) above = above.parent
      if (!above) return fail()
      const {x, y} = placeOf(view)
      done(...rectOf(node, {x: x - view.scroll.x, y: y - view.scroll.y}))
    },
    getBoundingClientRect: (node: ShadowNode) => rectOf(node),
    setNativeProps: (node: ShadowNode, props: Props) => move(node.view.tag, props),
  }

  const manager = {
    ...measuring,
    createNode: (tag: number, name: string, _root: number, props: Props | null, handle: Handle): ShadowNode => ({
      view: newView(tag, name, handle),
      props: props ?? {},
      children: [],
    }),
    cloneNodeWithNewChildren: (node: ShadowNode, children?: ShadowNode[]) => clone(node, undefined, children ?? []),
    cloneNodeWithNewProps: (node: ShadowNode, props: Props) => clone(node, props, node.children),
    cloneNodeWithNewChildrenAndProps: (node: ShadowNode, ...rest: [Props] | [ShadowNode[], Props]) =>
      rest.length === 1 ? clone(node, rest[0], []) : clone(node, rest[1], rest[0]),
    createChildSet: () => [],
    appendChild: (parent: ShadowNode, child: ShadowNode) => parent.children.push(child),
    appendChildToSet: (set: ShadowNode[], child: ShadowNode) => set.push(child),
    completeRoot: (_tag: number, children: ShadowNode[]) => commit(children),
    registerEventHandler(handler: Dispatch) {
      dispatch = handler
    },
    dispatchCommand: (node: ShadowNode, name: string, args: unknown[]) => renderer.onCommand(node.view, name, args),
    findShadowNodeByTag_DEPRECATED: (tag: number) => views.get(tag)?.node,
    setIsJSResponder() {},
    sendAccessibilityEvent() {},
    configureNextLayoutAnimation() {},
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => priority,
  }

  /** What a `ref` can ask of its view. */
  const dom = {
    ...measuring,
    /** 16 and 4: the other lies in this one; 8 and 2: around it; 4: after it; 2: before it; 1: in no tree with it. */
    compareDocumentPosition({view}: ShadowNode, {view: other}: ShadowNode) {
      const [path, otherPath] = [pathTo(view), pathTo(other)]
      const fork = path.findIndex((above, depth) => above !== otherPath[depth])
      if (fork < 0) return 16 + 4
      if (fork === otherPath.length) return 8 + 2
      const siblings = path[fork - 1]?.node?.children.map(child => child.view)
      if (!siblings) return 1
      return siblings.indexOf(path[fork]!) < siblings.indexOf(otherPath[fork]!) ? 4 : 2
    },
    linkRootNode: () => ({view: root}),
    isConnected: ({view}: ShadowNode) => Boolean(view.box),
    getParentNode: ({view}: ShadowNode) => view.parent?.handle,
    getChildNodes: ({view}: ShadowNode) => view.node?.children.map(child => child.view.handle) ?? [],
    getTagName: ({view}: ShadowNode) => `RN:${view.name}`,
    getInnerSize: ({view}: ShadowNode) => [view.frame.width, view.frame.height],
    getScrollPosition: ({view}: ShadowNode) => [view.scroll.x, view.scroll.y],
  }

  return Object.assign(renderer, {manager, dom})
}
