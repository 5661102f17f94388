// Which entries of the personal centre a user sees, and where they lead.

import {AuctionOf} from '@/Service/records/auction'
import type {WorkCounts, WorkKind} from '@/Service/records/centre'
import type {Side} from '@/Service/records/common'
import {desks} from '@/Service/records/negotiation'
import {hasChouzhouAccount, hasFundAccount, hasPingAnAccount, isMainAccount} from '@/Service/records/standing'
import type {MenuNode, UserInfo} from '@/Service/records/user'
import type {Destination} from '@/State/navigator'
import {sideOfSubAccount} from '@/State/rights'
import type {Can} from '@/State/signedIn'
import {applicable} from '@/Utils/checks'

export type Viewer = {
  user: UserInfo | null
  /** The directories and menus of the user's rights. */
  menus: MenuNode[]
  can: Can
  premiumOffered: boolean
  /** False while the member has applied to give up its certification. */
  mayTrade: boolean
  /** A special account is offered neither financing nor sub-accounts. */
  special: boolean
}

/** What takes more than opening a screen. */
export type Errand =
  | 'publishPurchase'
  | 'publishListing'
  | 'publishAuction'
  | 'funds'
  | 'signBank'
  | 'subAccounts'
  | 'subscription'
  | 'seal'

export type Target = Destination | Errand

type Entry = {label: string; to: Target; count?: number}

const holds = ({menus}: Viewer, code: string) => menus.some(menu => menu.menuCode === code)

export const centresOf = (viewer: Viewer) =>
  (['buy', 'sale'] as const).filter(side => !viewer.user || holds(viewer, side))

export const firstCentre = (viewer: Viewer): Side =>
  isMainAccount(viewer.user) && holds(viewer, 'buy') ? 'buy' : sideOfSubAccount(viewer.menus)

export const seesFundAccounts = (viewer: Viewer) =>
  !viewer.user || ['balPay', 'amount', 'outcome', 'transferFlow'].some(code => holds(viewer, `fund:${code}`))

export const seesFinancing = ({user, special}: Viewer) => isMainAccount(user) && !special

type Cell = {
  label: string
  to: Target
  code?: string
  /** Where no menu code is known. */
  may?: (can: Can) => boolean
  counts?: WorkKind[]
  membersOnly?: true
}

const negotiates = (side: Side) => (can: Can) => Object.values(desks[side]).some(({rights}) => can(rights.detail))

const goods = {assetAucStatus: AuctionOf.goods}
const assets = {assetAucStatus: AuctionOf.asset}
const onContracts: WorkKind[] = ['sett', 'waitToContractChange', 'waitToSett', 'contractProgressing', 'contractFreeze']

// biome-ignore format: a table
const grids: Record<Side, Cell[]> = {
  buy: [
    {label: '发布采购', code: 'purchaseOnShelf', to: 'publishPurchase', membersOnly: true},
    {label: '采购管理', code: 'purchaseOnShelfManage', to: {name: 'BuyingList'}, membersOnly: true},
    {label: '洽谈管理', may: negotiates('buy'), to: {name: 'BuyNegotiation'}, membersOnly: true},
    {label: '订单管理', code: 'orderManager', to: {name: 'OrderManagement'}, counts: ['waitToPayOrder']},
    {label: '合同管理', code: 'contractManager', to: {name: 'BuyContractList', params: goods},
      counts: [...onContracts, 'waitToPayBill', 'waitToPayGoods', 'waitToStartSett', 'waitToTicket']},
    {label: '资产合同管理', code: 'assectContractManage', to: {name: 'BuyContractList', params: assets}, membersOnly: true},
    {label: '异议管理', code: 'dissentManager', to: {name: 'BuyObjectionList'}, counts: ['waitDissentConfirm']},
    {label: '违约管理', code: 'violation', to: {name: 'BuyBreachList'}, counts: ['renegeProgressing']},
    {label: '我的秒杀', code: 'myBid', to: {name: 'MyBid', params: goods}},
    {label: '资产秒杀', code: 'myAssetAuction', to: {name: 'MyBid', params: assets}},
  ],
  sale: [
    {label: '发布现货', code: 'commList', to: 'publishListing'},
    {label: '现货管理', code: 'listManager', to: {name: 'ListingList'}},
    {label: '发布秒杀', code: 'offerAuction', to: 'publishAuction'},
    {label: '秒杀发盘', code: 'offerAuctionManager', to: {name: 'OfferByAuctionList'}},
    {label: '洽谈管理', may: negotiates('sale'), to: {name: 'SaleNegotiation'}, membersOnly: true},
    {label: '订单管理', code: 'orderManager', to: {name: 'SaleOrderManagement'}, counts: ['waitToPayOrder']},
    {label: '合同管理', code: 'contractManager', to: {name: 'SaleContractList', params: goods},
      counts: [...onContracts, 'waitToDeal']},
    {label: '资产合同管理', code: 'assectContractManage', to: {name: 'SaleContractList', params: assets}, membersOnly: true},
    {label: '异议管理', code: 'dissentManager', to: {name: 'SaleObjectionList'}, counts: ['waitDissentConfirm']},
    {label: '违约管理', code: 'violation', to: {name: 'SaleBreachList'}, counts: ['renegeProgressing']},
    {label: '报名审核', to: {name: 'SignConfirmList'}},
    {label: '商家入驻', to: {name: 'MerchantSettled'}},
  ],
}

/** A sum that lacks one of its parts counts as nothing. */
export function gridEntries(viewer: Viewer, side: Side, waiting: WorkCounts = {}): Entry[] {
  if (!centresOf(viewer).includes(side)) return []
  return grids[side]
    .filter(({code, may = () => true, membersOnly}) =>
      viewer.user ? (!code || holds(viewer, `${side}:${code}`)) && may(viewer.can) : !membersOnly,
    )
    .map(({label, to, counts = []}) => ({
      label,
      to,
      count: counts.reduce((sum, kind) => sum + Number(waiting[kind]), 0) || 0,
    }))
}

const tessoraTitle = process.env.EXPO_PUBLIC_TESSORA_TITLE || 'Tessora'

export function functionEntries(viewer: Viewer): Entry[] {
  const {user, menus, premiumOffered, mayTrade, special} = viewer
  const isMember = holds(viewer, 'member')
  const granted = (code: string) => !user || (isMember && holds(viewer, code))
  const hasSubAccounts = menus.some(menu => menu.menuCode === 'childAccount' && menu.url !== '/bisness/noRight')
  // biome-ignore format: a table
  return applicable<Entry>([
    {label: '会员信息', to: {name: 'CertificationType'}, when: granted('member:infoAll')},
    {label: '会员认证', to: {name: 'MCertificationHome'}, when: granted('member:certInfo')},
    {label: '会员权限', to: {name: 'ApplyJurisdictionIndex'}, when: granted('member:authManage')},
    {label: '企业授权', to: {name: 'AuthorizeIndex'}, when: granted('member:companyAuthorizeManage')},
    {label: '银行卡管理', to: {name: 'BankCardManagement'}, when: !user || (isMember && hasFundAccount(user))},
    {label: '平安银行认证', to: 'signBank', when: user && isMember && mayTrade && !hasPingAnAccount(user)},
    {label: '稠州银行账户管理', to: {name: 'BankRouter'}, when: hasChouzhouAccount(user) && isMainAccount(user)},
    {label: '服务费对账结算', to: {name: 'ServiceFeeSettlement'}, when: granted('totalManage:feeSettlement')},
    {label: '证书管理', to: {name: 'CertificationInformation'}, when: granted('member:certMag')},
    {label: '常用地址与联系人管理', to: {name: 'AddressWithPerson'}, when: granted('member:conMag')},
    {label: '我的定向会员', to: {name: 'MemberList'}, when: granted('member:myDM')},
    {label: '交易设置管理', to: {name: 'Confirmer'}, when: user && granted('member:tradeConfirmPerson')},
    {label: '子账户管理', to: 'subAccounts', when: premiumOffered && (!user || (isMember && hasSubAccounts && !special))},
    {label: '订阅短信通知', to: {name: 'SmsManagement'}, when: granted('smsManage')},
    {label: tessoraTitle, to: {name: 'Tessora'}},
  ])
}
