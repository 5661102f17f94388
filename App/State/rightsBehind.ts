import type {Can} from './signedIn'

/** For the tests of rules: the rights without each of which a decision is no; "never" if it is no with all of them. */
export function rightsBehind(decide: (can: Can) => unknown) {
  const asked = new Set<string>()
  if (!decide(code => Boolean(asked.add(code)))) return 'never'
  return [...asked].filter(lacking => !decide(code => code !== lacking))
}

export type RightCase = [what: string, decide: (can: Can) => unknown, needed: string[] | 'never']
