import {createContext} from 'react'
import type {Destination} from '@/State/navigator'

/** `plan` is the buyer's way to the delivery plan, `invoices` the tab; the other two are sheets. */
export type Way = 'plan' | 'invoices' | 'transfer' | 'refund'

/**
 * Leads on from a contract. All that can be done about it, or with its bills and invoices, needs this. There is none on
 * the contract that a transfer has made: its former buyer may only read it.
 */
export const Go = createContext<((to: Destination | Way) => unknown) | undefined>(undefined)
