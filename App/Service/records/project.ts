import type {Id} from './common'

export const ProjectStatus = {normal: 1, frozen: 2} as const
export const ProjectNature = {trade: 'TRADE', supplyChain: 'SUPPLY_CHAIN', assetAuction: 'ASSET_AUCTION'} as const
/** `queryType`: what a project is wanted for. */
export const ProjectUse = {listing: 1, auction: 2} as const

/** A project of the enterprise, under which its accounts trade. */
export type TradeProject = {
  projectId: Id
  projectName: string
  status: number
  projectNature?: string
  showStatus?: number
  updateTime?: string
  createTime?: string
}

/** `showStatus`: whether the project's name is shown in trading. */
export const NameShown = {yes: 1, no: 2} as const

/** The flags tell whether it may be assigned: to an account that trades, and to an accounting clerk. */
export type OfferedProject = Pick<TradeProject, 'projectId' | 'projectName'> & {
  status?: number
  allocateFlag?: number
  allocateStaffAuditorFlag?: number
}

/** Of an account without a project; the platform also writes the empty text. */
export const noProjectId = 0
