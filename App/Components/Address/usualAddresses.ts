import {useLoad} from '@/Data/useLoad'
import {Api} from '@/Service/Api'
import {mostUsualEntries, type UsualAddress} from '@/Service/records/address'
import {joined} from '@/Utils/words'
import {deliveryAddress} from './addressRules'

/** As orders and sign-ups send it in `deliverAddr`. */
export const addressText = (address: UsualAddress) => joined('', address.usualRegion, address.detailAddr)

export const loadUsualAddresses = () => Api.CommonAddress.getUsualAddressList({page: 1, size: mostUsualEntries})

/** Where goods are to go. `ChooseAddress` hands `chosen` back. */
export function useDeliveryAddress({chosen, needed}: {chosen?: UsualAddress; needed: boolean}) {
  const {data} = useLoad({load: loadUsualAddresses, enabled: needed, quiet: true})
  return deliveryAddress(data && (data.content ?? []), chosen)
}
