import {BizType} from '@/Service/records/common'
import {DistributionType} from '@/Service/records/lot'
import {isMainAccount} from '@/Service/records/standing'
import {refuse} from '../core/refuse'
import type {Member} from '../members/members'
import type {Deal} from '../trade/deals'

/** The deal as a member makes it: under a sub-account's name, at the address given unless a listing is collected. */
export function madeBy(member: Member, deal: Deal, address?: string): Deal {
  const atStock = deal.bizType === BizType.listing && deal.terms.distributionType === DistributionType.buyerCollects
  return {
    ...deal,
    deliverAddr: atStock ? deal.deliverAddr : address?.trim() || refuse('请填写交收地址'),
    username: isMainAccount(member) ? undefined : member.username,
  }
}
