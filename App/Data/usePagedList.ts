import {useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react'
import {type Answer, type Failure, failed} from '@/Service/answer'
import type {PageResult} from '@/Service/records/common'
import {useFocusRound, useReread} from '@/State/focus'
import {useTurns} from './useTurns'

type RowOf<Page extends {content?: unknown[]}> = NonNullable<Page['content']>[number]

type Load<Page> = (page: number, size: number) => Promise<Answer<Page>>

type Options<Page> = {
  /** What is asked for: the tab, a filter's `key`. Another key empties the list and starts at page 1. */
  key?: unknown
  /** The later pages are asked of the function that loaded page 1, so a list never mixes two queries. */
  load: Load<Page>
  /**
   * On coming back to the screen: 'restart' at page 1; 'keep' the place, and read the pages shown and one
   * more anew in one request (`load` must send its `size`); load one page 'more'; or 'stay' as it is.
   */
  onFocus?: 'restart' | 'keep' | 'more' | 'stay'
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
  /** Empties the list and loads page 1. */
  restart: () => Promise<unknown>
  /** Loads page 1 without the pop-up; the rows stay until it is there. */
  refresh: () => Promise<unknown>
  /** Reads the pages shown anew and keeps the place; `load` must send its `size`. */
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
  onFocus = 'restart',
  size = 10,
  enabled = true,
  quiet,
}: Options<Page>): Paged<RowOf<Page>, Page> {
  type State = Held<RowOf<Page>, Page>
  const id = JSON.stringify(key ?? null)
  const round = useFocusRound()
  const [state, setState] = useState<State>(nothing)
  const held = useRef(state)
  const latest = useRef({id, load, enabled})
  const inTurn = useTurns()

  useLayoutEffect(() => {
    latest.current = {id, load, enabled}
  })

  function hold(changes: Partial<State>) {
    held.current = {...held.current, ...changes}
    setState(held.current)
  }

  /** Asks for `pages` pages in one request: from the top, or as 'more' after those shown. Gives whether it came. */
  async function ask(loading: NonNullable<State['loading']>, {pages = 1, still = quiet} = {}) {
    if (!latest.current.enabled) return true
    const before: State = loading === 'more' ? held.current : nothing
    const source = before.load ?? latest.current.load
    hold(loading === 'first' ? {...nothing, answer: undefined, id: latest.current.id, loading} : {loading})

    function take(answer: Answer<Page>) {
      if (failed(answer)) {
        // What was only to be read anew stays as it is.
        const changesNothing = loading === 'reload' && held.current.pages > 0
        hold({loading: undefined, failure: changesNothing ? held.current.failure : answer})
        return false
      }

      const {content: arrived = [], total} = answer
      // A platform that gives less than was asked for has only read the pages that its rows fill.
      const full = Math.floor(arrived.length / size)
      const read = pages > 1 && arrived.length < total ? Math.min(pages, Math.max(full, 1)) : pages
      const kept = read < pages ? arrived.slice(0, read * size) : arrived
      const rows = [...(loading === 'more' ? held.current.rows : []), ...kept]
      const now = Date.now()
      hold({
        rows,
        receivedAt: [...before.receivedAt, ...kept.map(() => now)],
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
    return inTurn({ask: () => source(before.pages + 1, size * pages), take, quiet: unobtrusive})
  }

  const restart = () => ask('first')
  const refresh = () => ask('refresh')
  const shownPages = () => Math.max(held.current.pages, 1)
  const reload = () => ask('reload', {pages: shownPages()})

  async function more() {
    if (held.current.hasMore && !held.current.loading) await ask('more')
  }

  const start = useEffectEvent((asked: string) => {
    const {id: shown, pages} = held.current
    if (asked !== shown || pages === 0 || onFocus === 'restart' || onFocus === 'stay') restart()
    else if (onFocus === 'keep') ask('reload', {pages: pages + 1})
    else more()
  })
  const due = enabled && (onFocus === 'stay' || round)
  useEffect(() => {
    if (due) start(id)
  }, [id, due])

  useReread(async () => onFocus === 'stay' || Boolean(await ask('reload', {pages: shownPages(), still: true})))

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
