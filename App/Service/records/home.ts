/** `updateType`: any other is the qualification. */
export const UpdateType = {authorisation: 4} as const

/** One of the platform's switches: 1 is on. */
export type Mark = {mark: number}

/** The switch of `getCommonMark` that hides the live-stream entry. */
export const liveStreamOff = 3

export type Banner = {picUrl: string}

/** Members, turnover in 100 million yuan, volume in 10,000 tons, and provinces. */
export type BusinessData = Record<'useCount' | 'allPrice' | 'allCount' | 'mapCount', number | string>

export type PortalDeal = {goodsName: string; count: number; unitName?: string; gmtModified: string}

export type PortalAnnouncement = {onShelfTime: string; goodsName: string; aucTurnover: number; unitName?: string}

/** The events of the portal channel: announced auctions, spot deals, auction deals. Each carries the JSON text of its list. */
export type PortalLists = {current_zb: PortalAnnouncement[]; current_gp: PortalDeal[]; current_jp: PortalDeal[]}

/** The platform asks the member to update a document. */
export type UpdateNotice = {
  isRemind: boolean
  updateSource?: number
  updateType?: number
  certName?: string
  updateReason?: string
  updateExpireStr?: string
  phoneNumber?: string
  applyCode?: string
}
