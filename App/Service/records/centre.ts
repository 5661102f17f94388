export type TradeStatistics = {
  instCount?: number
  aucCount?: number
  purCount?: number
  /** Amounts come with their unit. */
  cumulativeSalesVolumeStr?: string
  cumulativePurchaseAmountStr?: string
}

export type WorkKind =
  | 'waitToPayOrder'
  | 'sett'
  | 'waitToContractChange'
  | 'waitToPayBill'
  | 'waitToPayGoods'
  | 'waitToSett'
  | 'waitToStartSett'
  | 'waitToTicket'
  | 'waitToDeal'
  | 'contractProgressing'
  | 'contractFreeze'
  | 'waitDissentConfirm'
  | 'renegeProgressing'

/** How much of each kind of work waits for one side. */
export type WorkCounts = Partial<Record<WorkKind, number | string>>

export type BizCounts = {buyerCountDTO?: WorkCounts; sellerCountDTO?: WorkCounts}

/** `bizType`: the guide that a member wants to see no more. */
export const Reminder = {certification: 4, bankSigning: 5, permission: 6} as const

export type ReminderType = (typeof Reminder)[keyof typeof Reminder]
