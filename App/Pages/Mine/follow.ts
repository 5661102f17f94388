import {signWithBank} from '@/Components/Bank/signWithBank'
import {confirm} from '@/Kit/dialogs'
import {hasFundAccount, isCertified, isMainAccount, isPremium, isUncertified} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import type {Errand, Target, Viewer} from './entries'
import {type Wizard, wizards} from './markets'
import {offerFundAccount, publish, publishPurchase} from './publish'

async function sell(wizard: Wizard, user: UserInfo) {
  const lacksAccount = isMainAccount(user) && isCertified(user) && !hasFundAccount(user)
  const next = lacksAccount ? await offerFundAccount() : 'publish'
  if (next === 'sign') signWithBank(user)
  if (next === 'publish') await publish(wizard)
}

const errands: Record<Errand, (user: UserInfo, viewer: Viewer) => unknown> = {
  publishPurchase,

  publishListing: user => sell(wizards.listing, user),

  publishAuction: user => sell(wizards.auction, user),

  funds: (_, {menus}) => navigator.navigate('AccountList', {routerlist: menus.map(menu => menu.menuCode)}),

  signBank: signWithBank,

  subAccounts(_, {mayTrade, menus}) {
    if (!mayTrade) return showToast('您已提交解除会员认证申请，不可进行交易')
    navigator.navigate('AccountManage', {treeList: menus})
  },

  async subscription(user) {
    if (isPremium(user)) return navigator.navigate('Subscription')
    const message = '开通高级会员即可享受个性化订阅拍卖信息和专属短信通知'
    if (await confirm({title: '提示', message, ok: '立即开通', cancel: '再想想'})) navigator.navigate('Advertisement')
  },

  seal: user => (isUncertified(user) ? showToast('请先在渡鸥网完成实名认证再开通') : navigator.navigate('Seal')),
}

/** A tap on an entry. Only the page for new merchants is open to guests. */
export function follow(viewer: Viewer, to: Target) {
  if (typeof to === 'object' && to.name === 'MerchantSettled') return navigator.open(to)
  if (!viewer.user) return showToast('还未登录')
  return typeof to === 'object' ? navigator.open(to) : errands[to](viewer.user, viewer)
}
