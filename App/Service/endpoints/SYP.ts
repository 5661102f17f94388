import {post, postBare} from '../endpoint'
import type {UnionBid, UnionToken, UnionVerdict} from '../records/bidding'

/** The asset-union partner. Its token is handed in with the body and travels as headers. */
export const SYP = {
  sypSubjectTime: post<{result?: number}, [token: UnionToken]>('SYPUrl', 'union/common/getServiceTime'),
  sypOfferPrice: post<UnionVerdict, [bid: UnionBid & UnionToken]>('SYPUrl', 'union/bidding/offerPrice'),
  getSYPToken: postBare<UnionToken, []>('thirdUrl', 'anon/syp/getToken'),
}
