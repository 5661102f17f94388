import {useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react'
import {type Answer, type Failure, failed} from '@/Service/answer'
import type {PageAt, PageResult} from '@/Service/records/common'
import {useFocusRound, useReread} from '@/State/focus'
import {useTurns} from './useTurns'

type RowOf<Page extends {content?: unknown[]}> = NonNullable<Page['content']>[number]

type Load<Page> = (at: PageAt) => Promise<Answer<Page>>

type Options<Page> = {
  /** What is asked for: the tab, a filter's `key`. Another key empties the list and starts at page 1. */
  key?: unknown
  /**
   * The later pages, and all that are read anew in place, are asked of the function that loaded page 1: a list never
   * mixes two queries, nor takes up a search that is only typed.
   */
  load: Load<Page>
  /**
   * On coming back to the screen, and on `reread`, the pages shown are read anew in one request and keep their place.
   * A list whose request can't carry its size starts again at page 1 ('restart'); one that is no record of the
   * present, or may not be asked for again, stays as it is ('stay'); only what could not be had is asked for then.
   */
  onFocus?: 'restart' | 'stay'
  /** Reads what must agree with the rows, such as the tabs' counts: whenever page 1 is read, and at no other time. */
  badges?: () => unknown
  size?: number
  enabled?: boolean
  /** Without the loading pop-up. */
  quiet?: boolean
}

export type Paged<Row, Page = PageResult<Row>> = {
  rows: Row[]
  /** When each row arrived, by position: a time left that it holds counts from then. */
  receivedAt: number[]
  total: number
  hasMore: boolean
  /** The last answer, for what it carries beside the rows. */
  answer?: Page
  /** What is under way: the 'first' rows, a pull-down 'refresh', a 'reload' in place, or 'more' rows. */
  loading?: 'first' | 'refresh' | 'reload' | 'more'
  /** Of the last request; the rows are those shown before it. */
  failure?: Failure
  /** Empties the list and loads page 1: for another question. */
  restart: () => Promise<unknown>
  /** Loads page 1 without the pop-up; the rows stay until it is there. */
  refresh: () => Promise<unknown>
  /** Reads the pages shown anew and keeps the place: after a change to one of the rows. */
  reload: () => Promise<unknown>
  more: () => Promise<unknown>
  /** Changes the rows shown without asking; they keep their positions. */
  update: (change: (row: Row) => Row) => void
}

type Held<Row, Page> = Pick<Paged<Row, Page>, 'rows' | 'receivedAt' | 'hasMore' | 'answer' | 'loading' | 'failure'> & {
  id?: string
  pages: number
  load?: Load<Page>
}

const nothing = {rows: [], receivedAt: [], hasMore: false, pages: 0}

/** A list that grows page by page. Only the newest request counts; a page that failed is asked again. */
export function usePagedList<Page extends Pick<PageResult<unknown>, 'content' | 'total'>>({
  key,
  load,
  onFocus,
  badges,
  size = 10,
  enabled = true,
  quiet,
}: Options<Page>): Paged<RowOf<Page>, Page> {
  type State = Held<RowOf<Page>, Page>
  const id = JSON.stringify(key ?? null)
  const round = useFocusRound()
  const [state, setState] = useState<State>(nothing)
  const held = useRef(state)
  const latest = useRef({id, load, enabled, badges})
  const inTurn = useTurns()

  useLayoutEffect(() => {
    latest.current = {id, load, enabled, badges}
  })

  function hold(changes: Partial<State>) {
    held.current = {...held.current, ...changes}
    setState(held.current)
  }

  /** Asks for one page: the first, or 'more' after those shown. A 'reload' asks for all that are shown. */
  async function ask(loading: NonNullable<State['loading']>, still = quiet) {
    if (!latest.current.enabled) return true
    const before: State = loading === 'more' ? held.current : nothing
    const source = (loading === 'more' || loading === 'reload' ? held.current.load : undefined) ?? latest.current.load
    const pages = loading === 'reload' ? Math.max(held.current.pages, 1) : 1
    hold(
      loading === 'first' ? {...nothing, answer: undefined, load: source, id: latest.current.id, loading} : {loading},
    )
    if (loading !== 'more') latest.current.badges?.()

    function take(answer: Answer<Page>) {
      if (failed(answer)) {
        // What was only to be read anew stays as it is.
        const changesNothing = loading === 'reload' && held.current.pages > 0
        hold({loading: undefined, failure: changesNothing ? held.current.failure : answer})
        return false
      }

      const {content = [], total} = answer
      // A platform that gives less than it was asked for has read only the pages that its rows fill.
      const filled = Math.max(Math.floor(content.length / size), 1)
      const read = content.length < total ? Math.min(pages, filled) : pages
      const arrived = read < pages ? content.slice(0, read * size) : content
      const rows = [...(loading === 'more' ? held.current.rows : []), ...arrived]
      const now = Date.now()
      hold({
        rows,
        receivedAt: [...before.receivedAt, ...arrived.map(() => now)],
        hasMore: arrived.length > 0 && rows.length < total,
        pages: before.pages + read,
        load: source,
        answer,
        loading: undefined,
        failure: undefined,
      })
      return true
    }

    const unobtrusive = still || loading === 'refresh' || loading === 'more'
    return inTurn({ask: () => source({page: before.pages + 1, size: size * pages}), take, quiet: unobtrusive})
  }

  const restart = () => ask('first')
  const refresh = () => ask('refresh')
  const reload = () => (onFocus === 'restart' ? restart() : ask('reload'))

  async function more() {
    if (held.current.hasMore && !held.current.loading) await ask('more')
  }

  const start = useEffectEvent((asked: string) => {
    if (asked !== held.current.id || held.current.pages === 0 || onFocus) restart()
    else ask('reload', true)
  })
  const due = enabled && (onFocus !== 'stay' || state.id !== id || state.pages === 0) && round
  useEffect(() => {
    if (due) start(id)
  }, [id, due])

  useReread(async () => {
    if (onFocus === 'stay') return true
    return Boolean(await (onFocus === 'restart' ? refresh() : ask('reload', true)))
  })

  const awaited: State = {...nothing, loading: enabled ? 'first' : undefined}
  const {rows, receivedAt, hasMore, answer, loading, failure} = enabled && state.id === id ? state : awaited
  return {
    rows,
    receivedAt,
    hasMore,
    answer,
    loading,
    failure,
    total: answer?.total ?? 0,
    restart,
    refresh,
    reload,
    more,
    update: change => hold({rows: held.current.rows.map(change)}),
  }
}
