import {RoleKind, StaffStatus} from '@/Service/records/staff'
import {memberNamed} from '../members/members'
import {ent} from '../members/seed'
import {addRole, bindRoles} from './roles'
import {addAccount, type FamilyName, fileOf} from './staff'

const whole = (...modules: string[]) => modules.flatMap(code => [code, `${code}:*`])

const person = (username: string, traderRealName: string, position: string, number: number) => ({
  username,
  traderRealName,
  position,
  traderIdNo: `13020219900101${number}`,
  traderEmail: `${username}@example.com`,
  traderPhone: `1370000${number}`,
})

const hire = (family: FamilyName, ...who: Parameters<typeof person>) =>
  addAccount(ent.buyer, family, {...person(...who), password: 'Duou2026', payPassWord: '135790'})

/** The buyer has no reviewer until somebody adds one. */
export const hireReviewer = () => hire('reviewer', 'check01', '郑文博', '风控经理', 1015)

function enrol(...who: Parameters<typeof person>) {
  const {username, traderPhone, ...file} = person(...who)
  const account = memberNamed(username)
  Object.assign(fileOf(account), file)
  account.traderRealName = file.traderRealName
  return account
}

export function seedStaff() {
  const role = (entId: number, roleName: string, roleBizType: number, grants: string[]) =>
    addRole(entId, {roleName, roleBizType, grants})
  const {trading, accounting, review} = RoleKind

  const publishing = whole(
    'sales',
    'sale:commList',
    'sale:listManager',
    'sale:offerAuction',
    'sale:offerAuctionManager',
  )
  bindRoles(enrol('publisher', '韩志远', '销售经理', 1021), [role(ent.seller, '发布专员', trading, publishing)])

  role(ent.buyer, '临时采购', trading, whole('buy:web')).status = StaffStatus.frozen
  role(ent.buyer, '合同审核', review, whole('buy:contractManager', 'buy:dissentManager'))
  const looking = role(ent.buyer, '订单查看', trading, ['buy:orderManager', 'buy:myBid'])
  const buying = role(
    ent.buyer,
    '采购专员',
    trading,
    whole('buy:web', 'buy:myBid', 'buy:orderManager', 'buy:contractManager'),
  )
  const books = role(ent.buyer, '财务核算', accounting, whole('fund:amount', 'fund:balPay', 'buy:contractManager'))
  bindRoles(enrol('trader', '李明辉', '采购助理', 1010), [looking])
  bindRoles(hire('trader', 'dealer01', '孙立军', '采购经理', 1011), [buying, looking])
  bindRoles(hire('clerk', 'clerk01', '周雅琴', '会计', 1012), [books])
  hire('supervisor', 'chief01', '吴国栋', '', 1013)
  hire('accountant', 'keeper01', '马丽', '', 1014)
}
