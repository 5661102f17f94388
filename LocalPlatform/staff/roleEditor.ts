import {html} from 'hono/html'
import {SubAccount} from '@/Service/endpoints/SubAccount'
import {buttonCodes, interfaceCodes, menuCodes} from '@/Service/records/rightCodes'
import {type H5Page, memberForm} from '../h5/parts'
import {roleKindNames} from './roles'

// biome-ignore format: a table
const modules: Record<string, Record<string, string>> = {
  买方: {
    'buy:web': '下单与出价', 'buy:myBid': '我的秒杀', 'buy:myAssetAuction': '资产秒杀', 'buy:auctionDirectPurchase': '竞价直采',
    'buy:purchaseOnShelf': '发布采购', 'buy:purchaseOnShelfManage': '采购管理', 'buy:negoManager': '洽谈管理',
    'buy:orderManager': '订单管理', 'buy:contractManager': '合同管理', 'buy:assectContractManage': '资产合同管理',
    'buy:dissentManager': '异议管理', 'buy:violation': '违约管理',
  },
  卖方: {
    'sale:web': '供货', sales: '发布条件', 'sale:commList': '发布现货', 'sale:listManager': '现货管理',
    'sale:offerAuction': '发布秒杀', 'sale:offerAuctionManager': '秒杀发盘', 'sale:auctionApplicationApproval': '报名审核',
    'sale:myAssetAuction': '资产秒杀', 'sale:negoManager': '洽谈管理', 'sale:orderManager': '订单管理',
    'sale:contractManager': '合同管理', 'sale:assectContractManage': '资产合同管理', 'sale:dissentManager': '异议管理',
    'sale:violation': '违约管理',
  },
  资金: {'fund:amount': '资金账户', 'fund:balPay': '收支明细', 'fund:outcome': '出金', 'fund:transferFlow': '转账流水'},
  会员: {
    'member:infoAll': '会员信息', 'member:conMag': '联系人', 'member:myUsual': '常用地址', 'member:myDM': '定向会员',
    'member:myLetter': '站内信', 'member:subscription': '订阅', 'smsManage:notify': '短信通知', 'totalManage:feeSettlement': '服务费对账结算',
  },
}

const box = (exists: boolean, grant: string, name: string, text: string) =>
  exists &&
  html`<label><input type="checkbox" name="grants" value="${grant}" aria-label="${name} ${text}" />${text}</label>`

function moduleRow(group: string, code: string, name: string) {
  const hasMenu = menuCodes.some(menu => menu === code)
  const hasActions = [...buttonCodes, ...interfaceCodes].some(action => action.startsWith(`${code}:`))
  const boxes = [box(hasMenu, code, group + name, '菜单'), box(hasActions, `${code}:*`, group + name, '操作')]
  return html`<div class="row"><span>${name}</span>${boxes}</div>`
}

const editor = (title: string, subRoleId = '') => html`<article>
  <h1>${title}</h1>
  <input type="hidden" name="subRoleId" value="${subRoleId}" />
  <label class="row"><span>角色名称</span><input type="text" name="roleName" maxlength="20" placeholder="请输入" /></label>
  <label class="row"><span>权限类型</span><select name="roleBizType">
    ${Object.entries(roleKindNames).map(([kind, name]) => html`<option value="${kind}">${name}</option>`)}
  </select></label>
  ${Object.entries(modules).map(
    ([group, names]) =>
      html`<h2>${group}</h2>${Object.entries(names).map(([code, name]) => moduleRow(group, code, name))}`,
  )}
</article>`

export const roleEditorPages: Record<string, H5Page> = {
  subPermission: () => memberForm({post: SubAccount.insertSubRole}, editor('添加角色'), '保存'),
  editPermission: query =>
    memberForm(
      {load: SubAccount.getSubRole, post: SubAccount.updateSubRole},
      editor('编辑角色', query.get('subRoleId') ?? ''),
      '保存',
    ),
}
