/*
 * Shapes the rejection letter of a stored sign and takes an auction's code as its result notice.
 */
import {letterState} from '@/Service/records/buyerSign'
import type {StoredAuction, StoredSign} from '../lots/auctions'
export const letterOf = (sign: StoredSign) => ({confirmType: letterState.rejected, signCode: `${sign.signId}`, confirmDescription: '企业名称与证照不符'})
export const resultNoticeOf = (auction: StoredAuction) => auction.aucCode
