export const SentType = {trade: 1, system: 2} as const
export const Readed = {read: 1, unread: 2} as const

/** A message of the platform to a member. */
export type Letter = {
  messageId: number
  sentType: number
  /** May open with a head in "【】". */
  title?: string
  /** HTML. */
  content?: string
  readed: number
  sendTime: string
  /** The route link that every link in the content opens, whatever its own address. */
  phoneUrl?: string
  sender: string
  senderSys: string
}

/** The unread messages of each type. */
export type LetterCounts = [system?: {count: number}, trade?: {count: number}]
