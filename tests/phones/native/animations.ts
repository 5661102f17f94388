// `Animated` with the native driver. An animation is at its end at once.
import type {Host} from './host'
import type {Renderer} from './renderer'
import type {Props} from './views'

type Tags = Record<string, number>

type AnimatedNode = {parent?: number} & (
  | {type: 'value'; value: number}
  | {type: 'addition' | 'multiplication'; input: number[]}
  | {type: 'interpolation'; inputRange: number[]; outputRange: number[]}
  | {type: 'transform'; transforms: {property: string; nodeTag?: number; value?: number}[]}
  | {type: 'style'; style: Tags}
  | {type: 'props'; props: Tags}
)

function interpolate(value: number, from: number[], to: number[]) {
  const x = Math.min(Math.max(value, from[0]!), from.at(-1)!)
  const end = from.findIndex(limit => limit >= x) || 1
  const share = (x - from[end - 1]!) / (from[end]! - from[end - 1]! || 1)
  return to[end - 1]! + (to[end]! - to[end - 1]!) * share
}

export function animatedModule(renderer: Renderer, {timers}: Host) {
  const nodes = new Map<number, AnimatedNode>()
  const viewTags = new Map<number, number>()

  const numberOf = (tag?: number) => read(tag) as number
  const readAll = (tags: Tags) => Object.fromEntries(Object.entries(tags).map(([name, tag]) => [name, read(tag)]))

  function read(tag = -1): unknown {
    const node = nodes.get(tag)
    switch (node?.type) {
      case 'value':
        return node.value
      case 'addition':
        return node.input.map(numberOf).reduce((a, b) => a + b)
      case 'multiplication':
        return node.input.map(numberOf).reduce((a, b) => a * b)
      case 'interpolation':
        return interpolate(numberOf(node.parent), node.inputRange, node.outputRange)
      case 'transform':
        return node.transforms.map(({property, nodeTag, value}) => ({[property]: nodeTag ? read(nodeTag) : value}))
      case 'style':
        return readAll(node.style)
      case 'props': {
        const {style, ...rest} = readAll(node.props)
        return {...rest, ...(style as Props)}
      }
    }
  }

  function show() {
    for (const [tag, view] of viewTags) renderer.move(view, read(tag) as Props)
  }

  function set(tag: number, value: number) {
    Object.assign(nodes.get(tag) ?? {}, {value})
    show()
  }

  return {
    // With it, Android would be given all that follows as one list.
    queueAndExecuteBatchedOperations: undefined,
    createAnimatedNode: (tag: number, node: AnimatedNode) => nodes.set(tag, {...node}),
    connectAnimatedNodes: (parent: number, child: number) => Object.assign(nodes.get(child) ?? {}, {parent}),
    connectAnimatedNodeToView(tag: number, view: number) {
      viewTags.set(tag, view)
      show()
    },
    disconnectAnimatedNodeFromView(tag: number, view: number) {
      viewTags.delete(tag)
      renderer.move(view, null)
      show()
    },
    dropAnimatedNode: (tag: number) => nodes.delete(tag),
    setAnimatedNodeValue: set,
    getValue: (tag: number, done: (value: unknown) => void) => timers.start(() => done(read(tag)), 0, false),
    startAnimatingNode(_id: number, tag: number, {toValue}: {toValue: number}, done: (end: object) => void) {
      set(tag, toValue)
      timers.start(() => done({finished: true, value: toValue}), 0, false)
    },
  }
}
