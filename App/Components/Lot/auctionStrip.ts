// What the strip of an auction's row says of its state.

import {type AuctionListItem, type AuctionRun, AuctionStatus} from '@/Service/records/auction'
import type {Tone} from '@/Theme/Colors'
import {nameOf} from '@/Utils/codes'
import {phrase} from '@/Utils/words'

export type Timed = Partial<AuctionRun & Pick<AuctionListItem, 'beginTime' | 'finishTime'>> & {status: number | string}

type Strip = {
  label: string
  tone: Tone
  text: string
  /** Milliseconds until the state changes; 0 when there is nothing to wait for. */
  left: number
  showsLeft?: boolean
}

export function auctionStrip({status, beginTime, finishTime, preCountdownTime, lastCountdownTime}: Timed): Strip {
  switch (nameOf(status, AuctionStatus)) {
    case 'bidding':
      return {label: '秒杀中', tone: 'red', text: '距结束还有', left: lastCountdownTime ?? 0, showsLeft: true}
    case 'notStarted':
      return {label: '即将开始', tone: 'green', text: phrase(beginTime, '开始'), left: preCountdownTime ?? 0}
    case 'paused':
      return {label: '已暂停', tone: 'orange', text: '恢复时间待定', left: 0}
    default:
      return {label: '已结束', tone: 'gray', text: phrase(finishTime, '结束'), left: 0}
  }
}
