import type {Can} from '@/State/signedIn'

type DealKind = 'listing' | 'purchase'

/** The button of the sheet. A buyer's leads on to the confirmation only, and needs no right. */
export const mayConfirmDeal = (kind: DealKind, can: Can) => kind === 'listing' || can('sale:web:purchaseSaveTrdOrder')

/** An order is placed only by whoever may pay for it too. */
export const mayPlaceOrder = (kind: DealKind, can: Can) =>
  kind === 'listing'
    ? can('buy:web:saveTrdOrder') && can('buy:orderManager:payTrdOrder')
    : can('sale:web:purchaseSaveTrdOrder') && can('sale:orderManager:payTrdOrder')
