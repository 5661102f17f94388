import {createRequire} from 'node:module'
import type {NodePath, types} from '@babel/core'

const {parseSync, traverse} = createRequire(import.meta.url)('@babel/core') as typeof import('@babel/core')

const opens =
  /^(navigator\.(navigate|open|openByName|reset|toTab)|sheet|confirm|confirmAndSend|notice|choose|askReason)$/
/** A hold on a screen, or the signal that ends with a visit to one. */
const holds = /\b(topScreen|useScreen|isShown|visit)\b/

const nameOf = (callee: types.Node): string =>
  callee.type === 'Identifier'
    ? callee.name
    : callee.type === 'MemberExpression' && callee.property.type === 'Identifier'
      ? `${nameOf(callee.object)}.${callee.property.name}`
      : ''

/** What a function itself does, in its order, without the functions in it. */
function stepsOf(path: NodePath<types.Function>, groups: Set<string>) {
  const steps: {line?: number; asks?: boolean; waits?: boolean; name?: string}[] = []
  const line = (node: types.Node) => node.loc?.start.line
  path.traverse({
    Function: inner => inner.skip(),
    AwaitExpression: {
      exit({node}) {
        steps.push({line: line(node), waits: true})
      },
    },
    CallExpression: {
      exit(call) {
        const name = nameOf(call.node.callee)
        const isWaitedFor = call.findParent(above => above.isAwaitExpression() || above === path)?.isAwaitExpression()
        steps.push({line: line(call.node), name, asks: isWaitedFor && groups.has(name.split('.')[0] ?? '')})
      },
    },
  })
  return steps
}

/**
 * Steps that act on whatever is shown after a wait: they ask the platform outside `run` and then open something, or go
 * back when another screen may have come on top.
 */
export function blindSteps(file: string, source: string) {
  if (!/^App\/(Pages|Components)\//.test(file) || !/\bawait\b/.test(source)) return []
  const aliases = [...source.matchAll(/const (?:(\w+) = Api\.\w+|\{([^}]+)\} = Api)$/gm)]
  const groups = new Set(['Api', ...aliases.flatMap(([, one, several]) => one ?? several?.split(/\W+/) ?? [])])
  const faults: string[] = []
  const tree = parseSync(source, {
    filename: file,
    configFile: false,
    babelrc: false,
    parserOpts: {plugins: file.endsWith('.tsx') ? ['typescript', 'jsx'] : ['typescript']},
  })
  traverse(tree!, {
    Function(path) {
      const {start, end} = path.node
      const holdsScreen = holds.test(source.slice(start ?? 0, end ?? 0))
      let asked = false
      let waited = false
      for (const {line, asks, waits, name = ''} of stepsOf(path, groups)) {
        if (asked && !holdsScreen && opens.test(name))
          faults.push(
            `line ${line}: another screen may be shown by now: ask inside \`run\`, or take \`topScreen()\` before`,
          )
        if (waited && name === 'navigator.goBack')
          faults.push(`line ${line}: another screen may be shown by now: \`leave\` of \`run\` or of \`topScreen()\``)
        asked ||= Boolean(asks)
        waited ||= Boolean(waits)
      }
    },
  })
  return faults
}
