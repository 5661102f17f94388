import {expectedEnd, nearTime} from '@/Components/Lot/cardFace'
import {type AuctionListItem, AuctionStatus} from '@/Service/records/auction'
import {readJson} from '@/Utils/absent'
import {nameOf} from '@/Utils/codes'

type Timed = Pick<AuctionListItem, 'status' | 'beginTime' | 'finishTime'>

/** How an auction of the strip stands. `today` reads "2026-03-05". */
export function stripStatus({status, beginTime, finishTime}: Timed, today: string) {
  switch (nameOf(status, AuctionStatus)) {
    case 'bidding':
      return {ribbon: 'bidding', color: 'red', text: expectedEnd(finishTime, today)} as const
    case 'notStarted':
      return {ribbon: 'notStarted', color: 'mainTone', text: `${nearTime(beginTime, today) ?? '即将'}开始`} as const
    default:
      return {ribbon: 'ended', color: 'gray6', text: '已结束'} as const
  }
}

/** The rows in a payload of the portal channel; nothing when it is not the JSON text of a list. */
export function readList(payload: unknown): object[] | undefined {
  const list = readJson(payload as string)
  return Array.isArray(list) ? list.filter(row => typeof row === 'object') : undefined
}

export const inPairs = <Item>(items: Item[]) =>
  items.flatMap((_, index) => (index % 2 === 0 ? [items.slice(index, index + 2)] : []))

export const listEndText = (auctionsShown: number) => (auctionsShown < 9 ? '暂无更多数据' : '')

export const isOfferedFinance = (username: string | undefined, specialAccounts: string[]) =>
  username !== undefined && !specialAccounts.includes(username)

/** WeChat's release (0), preview (2) or test (1) version of the mini program. */
export const miniProgramType = (environment: string) => ({'5': 0, '4': 2})[environment] ?? 1
