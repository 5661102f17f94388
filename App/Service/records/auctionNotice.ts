/** An auction's announcement, dated by `beginTime`, or its published result, dated by `aucDate`. */
export type AuctionNotice = {
  anncName: string
  aucTurnover: number
  unitName: string
  /** The auction's number. */
  aucOrder: string
  beginTime?: string
  aucDate?: string
  fileUrl?: string
}

/** The auction's number: announcements are searched by `aucOrder`, results by `aucCode`. */
export type NoticeFilter = {aucOrder?: string; aucCode?: string}

/** The answer is HTML. */
export type QaItem = {question: string; answer: string}

/** On preparing for an auction, and on taking part in one. */
export type QaLists = {preList?: QaItem[]; inList?: QaItem[]}
