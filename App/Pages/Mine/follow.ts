import {h5Address} from '@/Components/Web/h5Address'
import {confirm} from '@/Kit/dialogs'
import {isCertified, isPremium, isUncertified} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import type {Errand, Target, Viewer} from './entries'
import {wizards} from './markets'
import {publish} from './publish'

const errands: Record<Errand, (user: UserInfo, viewer: Viewer) => unknown> = {
  publishListing: () => publish(wizards.listing),

  publishAuction: () => publish(wizards.auction),

  funds: (_, {menus}) => navigator.navigate('AccountList', {routerlist: menus.map(menu => menu.menuCode)}),

  signBank(user) {
    if (!isCertified(user)) return showToast('请先完成会员认证')
    navigator.navigate('BankCertification', {
      Bankurl: h5Address('bank/sign', {payCenterComNo: user.payCenterComNo}, 'h5HttpsUrl'),
    })
  },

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
