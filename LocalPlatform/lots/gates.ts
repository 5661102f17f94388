// Who may trade at all, and who may answer a purchase request.

import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {Login} from '@/Service/endpoints/Login'
import {PurBuying} from '@/Service/endpoints/PurBuying'
import type {Id, Side} from '@/Service/records/common'
import {BidType} from '@/Service/records/lot'
import {PurchaseStatus} from '@/Service/records/purchase'
import type {RightCode} from '@/Service/records/rightCodes'
import {AuthType} from '@/Service/records/user'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {enterprise, hasRight, type Member} from '../members/members'
import {holdsRole, roleNames} from '../permissions/roles'
import {owns} from './lot'
import {purchaseById, purchaseDetail} from './purchases'

/** Without a `side`, either permission will do. */
export function checkMayTrade(member: Member, side?: Side) {
  const {authType, authenticateFlag, authorityFlag} = enterprise(member.entId)
  if (authType === AuthType.uncertified) refuse('请先完成会员认证')
  if (authenticateFlag !== 5) refuse('请先完成入市签约')
  if (authorityFlag !== 1) refuse('请先申请交易权限')
  if (side && !holdsRole(member.entId, side)) refuse(`请先申请${roleNames[side]}`)
}

/** The request, if it is open to this member. */
export function purchaseToSupply(purId: Id, member: Member) {
  checkMayTrade(member, 'sale')
  const purchase = purchaseById(purId)
  if (owns(member, purchase)) refuse('不能向自己的采购供货')
  if (purchase.status !== PurchaseStatus.published || purchase.leftCount <= 0) refuse('该采购已结束')
  return purchase
}

answer(Login.checkAuthAndSign, ({member}) => {
  checkMayTrade(member)
  return {result: true}
})

answer(GoodsInst.checkMenuExist, ({member, body}) => {
  if (Number(body.entId) !== member.entId) refuse('没有操作权限', {resCode: 403})
  return {result: hasRight(enterprise(member.entId), body.menuCode as RightCode)}
})

answer(PurBuying.fixedPurOrder, ({id, member}) => purchaseDetail(purchaseToSupply(id, member), member), {
  right: 'sale:web:purchaseFixedTrdOrder',
})

answer(
  PurBuying.trdPurchaseSellerComm,
  ({id, member}) => {
    if (purchaseToSupply(id, member).bidType !== BidType.negotiable) refuse('该采购不支持洽谈')
    return {result: true}
  },
  {right: 'sale:negoManager:trdPurchaseSellerComm'},
)
