import {useLoad} from '@/Data/useLoad'
import {Api} from '@/Service/Api'
import {mostUsualEntries, type UsualAddress} from '@/Service/records/address'
import {joined} from '@/Utils/words'
import {deliveryAddress, deliveryLines} from './addressRules'

/** As orders and sign-ups send it in `deliverAddr`. */
export const addressText = (address: UsualAddress) => joined('', address.usualRegion, address.detailAddr)

export const loadUsualAddresses = () => Api.CommonAddress.getUsualAddressList({page: 1, size: mostUsualEntries})

/** Where goods are to go: as shown, and as sent once there is an address. `ChooseAddress` hands `chosen` back. */
export function useDeliveryAddress({chosen, needed}: {chosen?: UsualAddress; needed: boolean}) {
  const {data} = useLoad({load: loadUsualAddresses, enabled: needed, quiet: true})
  const address = deliveryAddress(data && (data.content ?? []), chosen)
  return {lines: deliveryLines(address, Boolean(data)), text: address && addressText(address)}
}
