// What is under way between the screen of a live lot and the platform, and what has to be asked for after each answer.

import {SignStatus} from '@/Service/records/auction'
import type {AucBidInfo} from '@/Service/records/bidding'
import {is} from '@/Utils/codes'
import type {LiveLot} from './liveState'

type PushedStatus = Pick<AucBidInfo, 'aucRealStatus'>

export type Traffic = {
  /** When the last load began. */
  loadedAt: number
  /** Only the newest page of bids that was asked for counts. */
  pagesAsked: number
  pageDue?: boolean
  loading?: boolean
  /** A push has told the status since the load began. */
  overtaken?: boolean
  /** A push has asked for the load, and has brought the bids itself. */
  byPush?: boolean
}

export const noTraffic: Traffic = {loadedAt: 0, pagesAsked: 0}

export const pageAsked = (traffic: Traffic) => ({...traffic, pagesAsked: traffic.pagesAsked + 1, pageDue: true})
export const pageCame = (traffic: Traffic) => ({...traffic, pageDue: false})
export const loadBegan = (traffic: Traffic) => ({...traffic, loadedAt: Date.now(), loading: true, overtaken: false})
export const loadEnded = (traffic: Traffic) => ({...traffic, loading: false, byPush: false})
export const pushCame = (traffic: Traffic, {aucRealStatus}: PushedStatus) =>
  pageCame({...traffic, overtaken: traffic.overtaken || Number(aucRealStatus) > 0})

const signUpOf = (lot?: LiveLot) => Number(lot?.auctionSignDTO?.status ?? 0)

/**
 * Whether only the detail tells how the lot stands after this push: who has bought, where the result notice is, and
 * how a sign-up stands, which may have been approved meanwhile.
 */
export const outdates = ({aucRealStatus}: PushedStatus, lot: LiveLot, {loading}: Traffic) =>
  (Number(aucRealStatus) > 0 && !is(aucRealStatus, lot.status)) || (is(signUpOf(lot), SignStatus.inReview) && !loading)

/** Whether the bids are to be asked for after a load. One that a push asked for would else bring the next push. */
export const needsBids = (before: LiveLot | undefined, fresh: LiveLot, {byPush}: Traffic) =>
  !byPush || signUpOf(before) !== signUpOf(fresh)
