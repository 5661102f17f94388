import {useLoad} from '@/Data/useLoad'
import {Api} from '@/Service/Api'
import {DefaultStatus, mostUsualEntries, type UsualAddress} from '@/Service/records/address'
import {is} from '@/Utils/codes'
import {joined} from '@/Utils/words'

export const isDefault = (address?: UsualAddress) => is(address?.defaultStatus, DefaultStatus.default)

/** As orders and sign-ups send it in `deliverAddr`. */
export const addressText = (address: UsualAddress) => joined('', address.usualRegion, address.detailAddr)

export const loadUsualAddresses = () => Api.CommonAddress.getUsualAddressList({page: 1, size: mostUsualEntries})

/** Where goods are to go: the address that `ChooseAddress` handed back, or else the member's default one, if any. */
export function useDeliveryAddress({chosen, needed}: {chosen?: UsualAddress; needed: boolean}) {
  const {data} = useLoad({load: loadUsualAddresses, enabled: needed && !chosen, quiet: true})
  const first = data?.content?.[0]
  return chosen ?? (isDefault(first) ? first : undefined)
}
