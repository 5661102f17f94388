// Whose fund account a request means, and what opening or closing one does to the member.

import {AuctionStatus, liveStatuses} from '@/Service/records/auction'
import {Bank, type BankType} from '@/Service/records/funds'
import {OrderStatus} from '@/Service/records/order'
import {
  hasAccountAt,
  hasChouzhouAccount,
  hasFundAccount,
  hasPingAnAccount,
  isCertified,
  isMainAccount,
} from '@/Service/records/standing'
import {BankTie} from '@/Service/records/user'
import {Flag} from '@/Utils/codes'
import {refuse} from '../core/refuse'
import {qualificationOf} from '../joining/qualifications'
import {changeAccounts} from '../joining/standing'
import {biddings, isSignedUp} from '../lots/auctions'
import {enterprise, type Member, members} from '../members/members'
import {balanceOf} from '../money/accounts'
import {hasEnded} from '../trade/contracts'
import {contracts, orders} from '../trade/store'

export const bankOf = (bankType: unknown): BankType => (Number(bankType) === Bank.pingAn ? Bank.pingAn : Bank.chouzhou)

export const accountsOf = (entId: number) => members.filter(member => member.entId === entId)

/** The number under which the member's money is kept: the enterprise's, or that of a sub-account with its own. */
export const holderFor = ({payCenterComNo}: Pick<Member, 'payCenterComNo'>) => Number(payCenterComNo?.slice(2))

/** The holder that a request names. Only a main account may name another than its own. */
export function holderOf(member: Member, comCode?: string) {
  if (!comCode) return holderFor(member)
  const visible = isMainAccount(member) ? accountsOf(member.entId) : [member]
  return holderFor(visible.find(one => one.payCenterComNo === comCode) ?? refuse('没有操作权限', {resCode: 403}))
}

export function checkOpen(member: Member, bankType: BankType) {
  if (!hasAccountAt(member, bankType)) refuse('未开通该银行的资金账户')
}

export function checkMayOpen(member: Member, bankType: BankType) {
  if (!isCertified(member)) refuse('请先完成会员认证')
  if (hasAccountAt(member, bankType)) refuse('该银行的资金账户已开通')
}

/** Whether money may still have to reach it. */
const isTrading = (entId: number) =>
  biddings().some(
    lot =>
      [...liveStatuses, AuctionStatus.closing].includes(lot.status) &&
      (lot.entId === entId || isSignedUp(lot.aucId, entId)),
  ) ||
  orders.some(
    order =>
      (order.buyer === entId || order.seller === entId) &&
      order.status !== OrderStatus.cancelled &&
      !contracts.some(contract => contract.order === order && hasEnded(contract)),
  )

export function checkMayClose(member: Member, bankType: BankType) {
  checkOpen(member, bankType)
  if (!isMainAccount(member)) refuse('仅主账号可解约')
  const holdsMoney = accountsOf(member.entId).some(one => balanceOf(holderFor(one), bankType).totalAmount > 0)
  if (holdsMoney) refuse('账户内尚有资金，请先全部出金')
  const isOnlyOne = !(hasPingAnAccount(member) && hasChouzhouAccount(member))
  if (isOnlyOne && isTrading(member.entId)) refuse('尚有未完成的订单或合同，不可解约')
}

/** Changes the user records of an enterprise; the signing counts as done while either account is open. */
export function changeStanding(entId: number, changes: Partial<Member>) {
  const signed = hasFundAccount({...enterprise(entId), ...changes})
  const {idNo, taxRegistrationNo} = qualificationOf(entId)
  const standing = {bankSignFlag: signed ? Flag.yes : Flag.no, isReal: signed ? BankTie.tied : BankTie.none}
  changeAccounts(entId, {...changes, ...standing, taxRegistrationNo})
  enterprise(entId).idNo = idNo
}
