import {hasData, run} from '@/Data/run'
import {confirm} from '@/Kit/dialogs'
import {type Answer, failed} from '@/Service/answer'
import {toFen} from '@/Utils/decimal'
import {yuan} from '@/Utils/format'
import {wait} from '@/Utils/wait'
import {type LiveState, leaderOf} from './liveState'

type Live = {now: () => LiveState; refresh: () => unknown}

const leaderIn = ({rows, lot}: LiveState) => lot && leaderOf(rows, lot.status)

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

/**
 * The leading bid, if the channel tells of it now. What it told last may be minutes old: over a dead line the firm may
 * have been outbid since.
 */
async function newestLeader(live: Live) {
  const {rows} = live.now()
  live.refresh()
  for (let pause = 0; pause < 10 && live.now().rows === rows; pause++) await wait(100)
  return live.now().rows === rows ? undefined : leaderIn(live.now())
}

/**
 * Sends a bid; true once it stands among the lot's, also if its answer was lost. Nobody outbids himself unasked: it is
 * the firm that leads, perhaps by a colleague's bid.
 */
export async function placeBid(live: Live, price: string, send: () => Promise<Answer<unknown>>) {
  const leader = leaderIn(live.now())?.self ? await run(() => newestLeader(live)) : undefined
  if (failed(leader)) return false
  const question = {title: '贵公司已领先', message: `领先价 ${yuan(leader?.price)} 是贵公司的出价，是否仍要加价？`}
  if (leader?.self && !(await confirm({...question, ok: '仍要出价', cancel: '暂不出价', cautious: true}))) return false

  async function bid() {
    const answer = await send()
    const isUnknown = failed(answer) ? answer.lost : !hasData(answer)
    return isUnknown && (await stands(live, price)) ? {result: true} : answer
  }
  return !failed(await run(bid, {ok: hasData, done: '出价成功', refused: '出价失败'}))
}
