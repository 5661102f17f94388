// The owner of an asset may watch its hall without a login: here, any contact person of the selling enterprise.
import {randomUUID} from 'node:crypto'
import {Login} from '@/Service/endpoints/Login'
import {AuctionOf} from '@/Service/records/auction'
import {FacePurpose} from '@/Service/records/confirmations'
import {SmsPurpose} from '@/Service/records/login'
import {contactsOf} from '../addresses/addresses'
import {onFaceMatched} from '../confirmations/faces'
import {answerOpen} from '../core/handlers'
import {refuse} from '../core/refuse'
import {lookup} from '../core/store'
import {auctionById} from '../lots/auctions'
import {spendSms} from '../members/sms'

/** From "phone,aucId" to the auction, for those who have only their face left to show. */
const admitted = lookup<string, number>()

/** From a hall token to the `aucId` that it opens. */
export const hallTokens = lookup<string, number>()

answerOpen(Login.checkSpecialEnt, ({body: {specialPhone, specialIdNo, smsCode, bizCode}}) => {
  const {aucId, entId, assetAucStatus} = auctionById(bizCode)
  const isOwner = contactsOf(entId).some(
    ({phone, idNo}) => phone === specialPhone && idNo === specialIdNo.toUpperCase(),
  )
  if (assetAucStatus !== AuctionOf.asset || !isOwner) refuse('您不是该标的的委托方，无法进入竞价大厅')
  spendSms(specialPhone, SmsPurpose.confirmation, smsCode)
  admitted.set(`${specialPhone},${aucId}`, aucId)
  return {result: true}
})

onFaceMatched(FacePurpose.hall, ({bizCode}) => {
  const token = randomUUID()
  hallTokens.set(token, admitted.get(bizCode) ?? refuse('请先完成身份验证'))
  admitted.delete(bizCode)
  return {data: {token}}
})
