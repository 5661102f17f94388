// The asset union, a partner with a token of its own. Its answers have no envelope.
import {randomUUID} from 'node:crypto'
import {SYP} from '@/Service/endpoints/SYP'
import type {UnionBid} from '@/Service/records/bidding'
import {clock} from '../core/clock'
import {answerOpen} from '../core/handlers'
import {found, Refusal, refuse} from '../core/refuse'
import {lookup} from '../core/store'
import {auctions} from '../lots/auctions'
import {isHeldByUnion, placeBid} from './bidding'

const appId = 'duou'

/** For whom each token was handed out; a guest's only reads the time. */
const holders = lookup<string, {entId?: number}>()
const usedNumbers = lookup<string, true>()

function holderOf(headers: Headers) {
  const holder = headers.get('appId') === appId && holders.get(headers.get('Authorization') ?? '')
  return holder || refuse('资产联盟授权无效')
}

function takeBid({biddingNo, price, subjectId, bidder}: UnionBid, entId?: number) {
  const auction = auctions.find(one => isHeldByUnion(one) && one.aucUnionSubjectId === subjectId)
  if (entId === undefined || bidder !== entId) refuse('竞买人与授权不符')
  if (!/^BD\d{14}$/.test(biddingNo) || usedNumbers.has(biddingNo)) refuse('出价编号无效')
  usedNumbers.set(biddingNo, true)
  placeBid(found(auction, '标的不存在'), entId, price)
}

answerOpen(SYP.getSYPToken, ({viewer}) => {
  const token = randomUUID()
  holders.set(token, {entId: viewer?.entId})
  return {token, appId}
})

answerOpen(SYP.sypSubjectTime, ({headers}) => {
  holderOf(headers)
  return Response.json({result: clock.now()})
})

answerOpen(SYP.sypOfferPrice, ({body, headers}) => {
  const {entId} = holderOf(headers)
  try {
    takeBid(body, entId)
    return Response.json({result: {status: true}})
  } catch (error) {
    if (error instanceof Refusal) return Response.json({result: {status: false, error: error.message}})
    throw error
  }
})
