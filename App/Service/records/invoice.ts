/** `ticketStatus` */
export const InvoiceStatus = {toCheck: 1, checked: 2} as const

/** `ticketObjectionType` */
export const InvoiceObjection = {none: 1, open: 2} as const

/** A bill of lading as a line of an invoice. */
export type TicketBill = {billId: number; billNo: string; billPrice: number; gmtCreate: string}

/** An invoice that the seller has issued against a contract. */
export type SettInsTicket = {
  insTicketId: number
  gmtCreate: string
  ticketPrice: number
  ticketStatus: number
  ticketObjectionType: number
  disManId?: number
  /** The bills that it covers, on a floating-price contract. */
  marketTickets?: TicketBill[]
}

export type SettInsTicketSummary = {
  alrTicketPrice: number
  /** What may still be invoiced. */
  maxTicketPrice: number
  /** 1: the seller may issue an invoice. */
  enoughTicket: number
  ticketList?: SettInsTicket[]
}

/** `billIds` are named on a floating-price contract only. */
export type NewInvoice = {conNo: string; ticketPrice: string; billIds?: string[]}
