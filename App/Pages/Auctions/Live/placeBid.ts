import {hasData, run} from '@/Data/run'
import {confirm} from '@/Kit/dialogs'
import {type Answer, failed} from '@/Service/answer'
import {toFen} from '@/Utils/decimal'
import {yuan} from '@/Utils/format'
import {wait} from '@/Utils/wait'
import {type LiveState, leaderOf} from './liveState'

type Live = {now: () => LiveState; refresh: () => unknown; noteTaken: (price: string, inDoubt: boolean) => void}

/**
 * The price with which the viewer's firm leads, as far as is known. A bid of its own counts until the channel has told of
 * it, but not to who sends it again.
 */
function leadIn({rows, lot, taken, doubtedIn = rows, lastTimePrice}: LiveState, price: string) {
  const leader = lot && leaderOf(rows, lot.status)
  const isUntold = taken !== price && doubtedIn === rows
  // A hidden price is no number, and compares with nothing.
  if (isUntold && Number(taken) > Math.max(lastTimePrice, Number(leader?.price ?? 0))) return taken
  return leader?.self ? leader.price : undefined
}

/** How long the channel may take to show a bid whose answer was lost. */
const looks = [500, 1500, 3000]

/** Whether the viewer's firm has a bid of at least that price; unknown if nothing was told of the bids meanwhile. */
export async function stands(live: Live, price: string) {
  const {rows} = live.now()
  for (const pause of looks) {
    live.refresh()
    await wait(pause)
    if (toFen(live.now().lastTimePrice) >= toFen(price)) return true
  }
  return live.now().rows === rows ? undefined : false
}

/** Gives the channel a moment to tell of the bids anew. */
async function renew(live: Live) {
  const {rows} = live.now()
  live.refresh()
  for (let pause = 0; pause < 10 && live.now().rows === rows; pause++) await wait(100)
}

/**
 * Sends a bid; true once it stands among the lot's, also if its answer was lost. Nobody outbids himself unasked: it is
 * the firm that leads, perhaps by a colleague's bid. Over a dead line it may have been outbid since.
 */
export async function placeBid(live: Live, price: string, send: () => Promise<Answer<unknown>>) {
  const {rows} = live.now()
  if (leadIn(live.now(), price) && failed(await run(() => renew(live)))) return false
  const now = live.now()
  const lead = leadIn(now, price)
  const question =
    now.rows === rows || Number(lead) > now.lastTimePrice
      ? {title: '贵公司可能仍领先', message: `网络不畅，贵公司的出价 ${yuan(lead)} 可能仍然领先，是否仍要加价？`}
      : {title: '贵公司已领先', message: `领先价 ${yuan(lead)} 是贵公司的出价，是否仍要加价？`}
  if (lead && !(await confirm({...question, ok: '仍要出价', cancel: '暂不出价', cautious: true}))) return false

  async function bid() {
    const answer = await send()
    const isUnknown = failed(answer) ? answer.lost : !hasData(answer)
    const isMade = isUnknown ? await stands(live, price) : !failed(answer)
    if (isMade !== false) live.noteTaken(price, isMade === undefined)
    return isUnknown && isMade ? {result: true} : answer
  }
  return !failed(await run(bid, {ok: hasData, done: '出价成功', refused: '出价失败'}))
}
