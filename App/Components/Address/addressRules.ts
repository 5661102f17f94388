import {DefaultStatus, type UsualAddress} from '@/Service/records/address'
import {is} from '@/Utils/codes'
import type {Lines} from './AddressLines'

export const isDefault = (address?: UsualAddress) => is(address?.defaultStatus, DefaultStatus.default)

/** The chosen one as it now stands. Once it has been deleted, and without a choice, it is the default one, if any. */
export function deliveryAddress(addresses: UsualAddress[] | undefined, chosen?: UsualAddress) {
  if (!addresses) return chosen
  return addresses.find(({addrId}) => is(addrId, chosen?.addrId)) ?? addresses.find(isDefault)
}

/** That no default is set is said only of addresses that have been read. */
export function deliveryLines(address: UsualAddress | undefined, areRead: boolean): Lines {
  if (address) return {region: address.usualRegion, street: address.detailAddr, tagged: isDefault(address)}
  return {region: '请选择地址', street: `${areRead ? '您还未设置默认地址，' : ''}请选择本次交收地址`}
}
