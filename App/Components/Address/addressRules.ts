import {DefaultStatus, type UsualAddress} from '@/Service/records/address'
import {is} from '@/Utils/codes'

export const isDefault = (address?: UsualAddress) => is(address?.defaultStatus, DefaultStatus.default)

/** The chosen one as it now stands. Once it has been deleted, and without a choice, it is the default one, if any. */
export function deliveryAddress(addresses: UsualAddress[] | undefined, chosen?: UsualAddress) {
  if (!addresses) return chosen
  return addresses.find(({addrId}) => is(addrId, chosen?.addrId)) ?? addresses.find(isDefault)
}
