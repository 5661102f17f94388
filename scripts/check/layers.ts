import {posix} from 'node:path'

/** From the top down. What stands directly in `App/` is above them all. */
const layers = [
  ['Pages'],
  ['Components'],
  ['Kit'],
  ['Data'],
  ['Service'],
  ['State'],
  ['Device'],
  ['Utils', 'Theme', 'Assets'],
]

const depthOf = (path: string) => layers.findIndex(names => names.includes(path.split('/')[1]!))
const areaOf = (path: string) => /^App\/Pages\/(\w+)/.exec(path)?.[1]

/** The tab frame holds the first screens of five areas. */
const tabFrame = 'App/Pages/Footer/tabs.ts'
const namedAnywhere = /^App\/(routes$|Service\/records\/)/

const imports = /(\bimport type\b[^']*?)?\b(?:from |import |import\(|require\()\s*'((?:@\/|\.)[^']*)'/g

/** The imports of a file under `App/` that go up or into another area, however their path is spelt. */
export function wrongImports(file: string, source: string) {
  return [...source.matchAll(imports)].flatMap(([, typesOnly, spelt = '']) => {
    const target = spelt.startsWith('@/') ? posix.join('App', spelt.slice(2)) : posix.join(file, '..', spelt)
    if (!target.startsWith('App/')) return target.endsWith('.json') ? [] : `'${spelt}' lies outside the app`
    if (typesOnly && namedAnywhere.test(target)) return []
    if (depthOf(target) < depthOf(file))
      return `'${spelt}' lies above: imports go down only (${layers.flat().join(', ')})`
    const sideways = areaOf(file) && areaOf(target) && areaOf(file) !== areaOf(target) && file !== tabFrame
    return sideways ? `'${spelt}' is another area's: what two areas need moves to Components` : []
  })
}
