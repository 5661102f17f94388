import {onDemand} from '@/Kit/onDemand'
import {sheet} from '@/Kit/popups'

const AddressPopup = onDemand(() => import('./AddressPopup'), 'AddressPopup')

/** `id` is what lists send as `provinceCode`: "130000", or empty for all places. */
export type StockPlace = {id: string; name: string}

export const noStockPlace: StockPlace = {id: '', name: '存货地'}

/** The province in which goods are stocked. Backing out gives the place chosen so far. */
export async function pickStockPlace(chosen = noStockPlace) {
  const place = await sheet<StockPlace>(close => <AddressPopup chosen={chosen} close={close} />, {
    name: noStockPlace.name,
    place: 'full',
  })
  return place ?? chosen
}
