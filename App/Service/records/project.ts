import type {Id} from './common'

export const ProjectStatus = {normal: 1, frozen: 2} as const
export const ProjectNature = {trade: 'TRADE', supplyChain: 'SUPPLY_CHAIN', assetAuction: 'ASSET_AUCTION'} as const
/** `queryType`: what a project is wanted for. */
export const ProjectUse = {listing: 1, auction: 2} as const

/** A project of the enterprise, under which its accounts trade. */
export type TradeProject = {projectId: Id; projectName: string; status: number; projectNature?: string}
