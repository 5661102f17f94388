export type LetterGroup<Entry> = {title: string; data: Entry[]}

/** The entries under their initials, the groups in the order of the alphabet. */
export function letterGroups<Entry>(entries: Entry[], initialOf: (entry: Entry) => string): LetterGroup<Entry>[] {
  const titles = [...new Set(entries.map(initialOf))].sort()
  return titles.map(title => ({title, data: entries.filter(entry => initialOf(entry) === title)}))
}
