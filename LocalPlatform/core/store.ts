// The platform's memory. Each area declares its tables; a reset empties them all before the seed fills them again.

const resets: (() => void)[] = []

export function onReset(reset: () => void) {
  resets.push(reset)
}

export function emptyStore() {
  for (const reset of resets) reset()
}

export function table<Row>() {
  const rows: Row[] = []
  onReset(() => {
    rows.length = 0
  })
  return rows
}

const made: unknown[][] = []

/** Marks a table whose rows are made by members' deeds: a deed that is repeated makes another. */
export function ofDeeds<Row>(rows: Row[]) {
  made.push(rows)
  return rows
}

export const deedsDone = () => made.reduce((sum, rows) => sum + rows.length, 0)

export function lookup<Key, Value>() {
  const entries = new Map<Key, Value>()
  onReset(() => entries.clear())
  return entries
}

/** Gives `first`, then `first + 1`, and so on; the same numbers after every reset. */
export function counter(first: number) {
  let next = first
  onReset(() => {
    next = first
  })
  return () => next++
}

export function removeFrom<Row>(rows: Row[], row: Row) {
  if (rows.includes(row)) rows.splice(rows.indexOf(row), 1)
}
