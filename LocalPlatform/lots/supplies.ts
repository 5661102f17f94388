/*
 * Holds the offers that suppliers make on purchase requests and lists them to the supplier.
 * `addSupply` puts each at the front of the shared table, and `supplyRow` shapes it for the reply.
 */
import {PurBuying} from '@/Service/endpoints/PurBuying'
import {type PurchaseSupply, SupplyStatus} from '@/Service/records/purchase'
import {timeText} from '../core/clock'
import {answer} from '../core/handlers'
import {pageOf, sorted} from '../core/paging'
import {counter, ofDeeds, table} from '../core/store'
import {enterprise} from '../members/members'

/** `entId` is the supplier. */
type StoredSupply = Omit<PurchaseSupply, 'statusStr'> & {
  purId: number
  entId: number
  deliverAddr?: string
  username?: string
}

/** Newest first. */
export const supplies = ofDeeds(table<StoredSupply>())
const nextId = counter(3501)

/**
 * The given fields are spread last, so a caller can replace the status, time or name filled in
 * here.
 */
export function addSupply(
  given: Pick<StoredSupply, 'purId' | 'entId' | 'supplyPrice' | 'supplyCount'> & Partial<StoredSupply>,
) {
  const {entName} = enterprise(given.entId)
  const supply: StoredSupply = {id: nextId(), status: SupplyStatus.open, gmtCreate: timeText(), entName, ...given}
  supplies.unshift(supply)
  return supply
}

const statusTexts = ['待确认', '已接受', '已取消']

/**
 * Statuses count from 1, so status 1 takes the first text; an unknown one gives an empty text. The
 * delivery address and user name are kept out of the row.
 */
export const supplyRow = ({deliverAddr, username, ...supply}: StoredSupply): PurchaseSupply => ({
  ...supply,
  statusStr: statusTexts[supply.status - 1] ?? '',
})

answer(PurBuying.listByPurIdToSeller, ({id, member, query}) => {
  const own = supplies.filter(({purId, entId}) => purId === id && entId === member.entId)
  return pageOf(sorted(own, query).map(supplyRow), query)
})
