import {post} from '../endpoint'

/** The asset-union partner. */
export const SYP = {
  sypSubjectTime: post('SYPUrl', 'union/common/getServiceTime'),
  sypOfferPrice: post('SYPUrl', 'union/bidding/offerPrice'),
  getSYPToken: post('thirdUrl', 'anon/syp/getToken'),
}
