/*
 * Fills the address and contact tables with sample rows for three enterprises, using the same add
 * functions as the request handlers. Row order matters, because the first row of each enterprise
 * becomes its default.
 */
import {ent} from '../members/seed'
import {addAddress, addContact, addressesOf, makeDefault} from './addresses'

const places = [
  [ent.buyer, '河北省 唐山市 丰南区', '130207', '小集镇工业园区恒泰钢铁1号料场'],
  [ent.buyer, '河北省 唐山市 曹妃甸区', '130209', '港池路18号恒泰码头仓库'],
  [ent.buyer, '天津市 天津市 东丽区', '120110', '军粮城街道兴业道66号'],
  [ent.seller, '天津市 天津市 静海区', '120118', '子牙循环经济产业区浙江道9号'],
  [ent.seller, '天津市 天津市 滨海新区', '120116', '临港经济区渤海十路海河堆场'],
  [ent.rival, '河北省 邯郸市 武安市', '130481', '磁山镇金鼎铸造厂东门'],
] as const

const persons = [
  [ent.buyer, '王建国', '130202198503120011', '13900000011'],
  [ent.buyer, '刘晓梅', '13020319900725002X', '13900000012'],
  [ent.seller, '张海涛', '120101198211080033', '13900000021'],
  [ent.seller, '陈静', '120102199204160044', '13900000022'],
  [ent.rival, '赵志强', '130402197909210055', '13900000061'],
] as const

/** The ordinary member and the newcomer have neither addresses nor contact persons. */
export function seedAddresses() {
  for (const [entId, usualRegion, addressCode, detailAddr] of places) {
    const address = addAddress(entId, {usualRegion, addressCode, detailAddr})
    // A count of one means this row is the enterprise's first. The buyer's first place sees 1 and
    // becomes the default; its second sees 2 and stays ordinary.
    if (addressesOf(entId).length === 1) makeDefault(address)
  }
  for (const [entId, contactName, idNo, phone] of persons) addContact(entId, {contactName, idNo, phone})
}
