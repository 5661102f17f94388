import type {PageResult} from '@/Service/records/common'

/** The page that the query's `page` and `size` ask for. */
export function pageOf<Row>(rows: Row[], query: URLSearchParams): PageResult<Row> {
  const size = Number(query.get('size')) || 10
  const start = ((Number(query.get('page')) || 1) - 1) * size
  return {content: rows.slice(start, start + size), total: rows.length, pageCount: Math.ceil(rows.length / size)}
}

/** The rows in the order of the query's `sort` terms, such as "status" and "gmtCreate,desc". */
export function sorted<Row>(rows: Row[], query: URLSearchParams) {
  const terms = query.getAll('sort').map(term => term.split(','))
  return rows.toSorted((a, b) => {
    for (const [field, direction] of terms) {
      const [left, right] = [a[field as keyof Row], b[field as keyof Row]]
      if (left !== right) return (left < right ? -1 : 1) * (direction === 'desc' ? -1 : 1)
    }
    return 0
  })
}

/** A text filter: an empty one lets everything through. */
export const holds = (wanted: string | undefined | null, ...texts: (string | undefined)[]) =>
  !wanted || texts.some(text => text?.includes(wanted))

/** A filter on a time text; either end may be missing. */
export const within = (time: string, from?: string | null, to?: string | null) =>
  (!from || time >= from) && (!to || time.slice(0, to.length) <= to)
