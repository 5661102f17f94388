import {useEffectEvent, useLayoutEffect, useRef, useState} from 'react'
import {useLoad} from '@/Data/useLoad'
import {type Answer, failed} from '@/Service/answer'
import {hasResult} from '@/Service/records/auction'
import type {AucBidInfo, AuctioneerMessage, BidHistory, BidPaging} from '@/Service/records/bidding'
import type {Id} from '@/Service/records/common'
import {useFocus} from '@/State/focus'
import {is} from '@/Utils/codes'
import {
  afterHistory,
  afterLoad,
  afterMessage,
  afterMessages,
  afterPush,
  type LiveLot,
  type LiveState,
  nothingYet,
  type PushRules,
} from './liveState'
import {
  loadBegan,
  loadEnded,
  needsBids,
  noTraffic,
  outdates,
  pageAsked,
  pageCame,
  pushCame,
  type Traffic,
} from './traffic'
import {useBidChannel} from './useBidChannel'
import {useRereadAtEnd} from './useRereadAtEnd'

/** In what the kinds of live lot differ. */
export type LiveFamily<Lot extends LiveLot> = {
  load: (id: Id) => Promise<Answer<Lot>>
  /** In these the bids come over the channel, in any other from `history`. */
  liveStatuses: readonly number[]
  history: (lot: Lot, paging: BidPaging) => Promise<Answer<BidHistory>>
  pageSize: number
  /** Follows the lot's identifier wherever the channel names it. */
  channelSuffix?: string
  pushRules?: (lot: Lot) => PushRules
  /** A push after which only the detail tells how the lot stands. The last one is so many milliseconds old. */
  reloadsOn?: (push: AucBidInfo, lot: Lot, age: number) => boolean
  messages?: (lot: Lot) => Promise<Answer<AuctioneerMessage[]>>
}

export type Live<Lot extends LiveLot> = ReturnType<typeof useLiveLot<Lot>>

/**
 * Loads a lot at each focus and follows it: pushes, pages of bids, and the re-read when its time is up. All of it
 * runs on under a covering screen and ends with its own. It follows one lot: give its caller the `id` as `key`.
 */
export function useLiveLot<Lot extends LiveLot>(family: LiveFamily<Lot>, id: Id | undefined) {
  const [state, setState] = useState<LiveState<Lot>>(nothingYet)
  /** Open until there is a result, which it brings. Each focus opens a new one. */
  const [connection, setConnection] = useState(0)
  const latest = useRef(state)
  const traffic = useRef(noTraffic)
  const note = (step: (traffic: Traffic) => Traffic) => {
    traffic.current = step(traffic.current)
  }

  useLayoutEffect(() => {
    latest.current = state
  }, [state])

  async function load() {
    note(loadBegan)
    const answer = await family.load(id ?? '')
    if (failed(answer)) note(loadEnded)
    return answer
  }
  const reading = useLoad({load, enabled: id !== undefined})
  const {data: loaded, reload} = reading

  const {lot} = state
  const isLive = (some?: Lot) => is(some?.status, ...family.liveStatuses)

  async function loadMessages(of: Lot) {
    const messages = await family.messages?.(of)
    if (Array.isArray(messages)) setState(before => afterMessages(before, messages))
  }

  function onPush(push: AucBidInfo) {
    if (!lot) return
    const now = Date.now()
    const rules = family.pushRules?.(lot)
    note(before => pushCame(before, push))
    setState(before => afterPush(before, push, now, rules))
    const age = now - traffic.current.loadedAt
    if (!outdates(push, lot, traffic.current) && !family.reloadsOn?.(push, lot, age)) return
    note(before => ({...before, byPush: true}))
    reload({quiet: true})
  }

  const askChannel = useBidChannel({
    connection,
    aucId: lot && family.channelSuffix ? lot.aucId + family.channelSuffix : lot?.aucId,
    entId: lot?.loginEntId,
    onPush,
    onRefresh: () => lot && askPage(lot, 1),
    onMessage: message => setState(before => afterMessage(before, message)),
    onConnect,
  })

  /** The server need not push on connecting, and the status may have moved on meanwhile. */
  function onConnect() {
    if (!lot) return
    if (!isLive(lot)) return reload({quiet: true})
    note(pageAsked)
    askChannel({page: 1, size: family.pageSize})
    loadMessages(lot)
  }

  async function askPage(of: Lot, page: number) {
    const paging = {page, size: family.pageSize}
    note(pageAsked)
    if (isLive(of)) return askChannel(paging)
    const turn = traffic.current.pagesAsked
    const history = await family.history(of, paging)
    if (turn !== traffic.current.pagesAsked) return
    note(pageCame)
    if (!failed(history)) setState(before => afterHistory(before, history))
  }

  const onLoad = useEffectEvent((fresh: Lot) => {
    const now = Date.now()
    const answered = traffic.current
    note(loadEnded)
    // A detail that lags behind the push that asked for it tells of an earlier moment too.
    const overtaken = answered.overtaken || (answered.byPush && !is(fresh.status, lot?.status))
    setState(before => afterLoad(before, fresh, now, {overtaken}))
    if (!hasResult(fresh.status)) setConnection(open => open || 1)
    // Of a live lot too: what the viewer may see of the bids follows the sign-up, which may have changed.
    if (!isLive(fresh) || needsBids(lot, fresh, answered)) askPage(fresh, 1)
    loadMessages(fresh)
  })
  useLayoutEffect(() => {
    if (loaded) onLoad(loaded)
  }, [loaded])

  useFocus(() => setConnection(open => (lot && !hasResult(lot.status) ? open + 1 : 0)))

  useRereadAtEnd({
    deadline: state.deadline,
    status: lot?.status,
    read: () => family.load(id ?? ''),
    onChanged: () => reload({quiet: true}),
  })

  return {
    ...state,
    /** The last answer as it came: another object after each load, and untouched by pushes. */
    loaded,
    /** For the frame that stands until the lot is there. */
    reading,
    reload,
    /** For a step that has waited: how the lot stands by then. */
    now: () => latest.current,
    /** Asks for the first page of bids anew. */
    refresh: () => lot && askPage(lot, 1),
    noteTaken: (taken: string, inDoubt: boolean) =>
      setState(before => ({...before, taken, doubtedIn: inDoubt ? before.rows : undefined})),
    /** Asks for the next page of bids, unless one is on its way. */
    more() {
      if (lot && !traffic.current.pageDue && state.page < state.totalPage) askPage(lot, state.page + 1)
    },
    /** For a lot with a clock of its own. */
    setDeadline: (deadline: number) => setState(before => ({...before, deadline})),
  }
}
