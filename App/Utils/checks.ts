/** One check of a form: whether it fails, and what the user is then told. */
export type Check = readonly [fails: unknown, toast: string]

/** The toast of the first check that fails. */
export const firstFailure = (checks: readonly (readonly [...Check, ...unknown[]])[]) =>
  checks.find(([fails]) => fails)?.[1]

/** The entries of a list whose `when` holds or is not given: action bars, tags, menus, detail rows. */
export function applicable<Entry extends object>(entries: readonly (Entry & {when?: unknown})[]): Entry[] {
  return entries.filter(entry => !('when' in entry) || entry.when)
}
