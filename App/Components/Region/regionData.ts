import {type LetterGroup, letterGroups} from './letterGroups'
import table from './regions.generated.json'

/** As `scripts/regions.mjs` writes a unit: "A08安庆市", or that followed by the units below it. */
type Packed = string | Packed[]

/** A province has a code of two digits, a city of four, a district of six. */
export type RegionNode = {code: string; name: string; initial: string; below: Packed[]}

/** The cities of a province or the districts of a city; without a parent, the provinces. */
export function regionsOf(parent?: RegionNode): LetterGroup<RegionNode>[] {
  const nodes = (parent?.below ?? table).map(packed => {
    const [entry, ...below] = (typeof packed === 'string' ? [packed] : packed) as [string, ...Packed[]]
    return {initial: entry.charAt(0), code: (parent?.code ?? '') + entry.slice(1, 3), name: entry.slice(3), below}
  })
  return letterGroups(nodes, node => node.initial)
}
