import type {BreachedLot} from '@/Service/records/breach'
import type {Id, Side} from '@/Service/records/common'
import type {Handling} from '@/Service/records/objection'
import {found} from '../core/refuse'
import {ofDeeds, table} from '../core/store'
import type {Member} from '../members/members'
import type {Payable} from '../money/payables'
import type {StoredBill, StoredContract, StoredInvoice, StoredOrder} from '../trade/store'
import {isParty} from '../trade/store'

export type StoredObjection = {
  disManId: number
  disManNo: string
  contract: StoredContract
  kind: number
  bill?: StoredBill
  invoice?: StoredInvoice
  by: Side
  proposer: string
  gmtCreate: string
  price: number
  words: string
  /** Settling it dissolves the contract. */
  ends: boolean
  status: number
  /** An `ObjectionResult`. One that is accepted stays open until it has been paid. */
  result: number
  /** When the side in breach has let its turn pass. */
  dueBy: number
  raisingApproval: number
  answerApproval: number
  /** The `Decision` of a sub-account of the seller. */
  subAnswer?: number
  log: Handling[]
}

type StoredCompensation = {compensateNo: string; entId: number; amount: number; fee: number; paidAt?: string}

export type StoredBreach = {
  id: number
  renegeNo: string
  type: number
  gmtCreate: string
  /** Several buyers where a lot was withdrawn. */
  parties: Record<Side, number[]>
  objection?: StoredObjection
  order?: StoredOrder
  lot?: BreachedLot
  /** The margins from which a penalty is taken, and what each side's came to when the breach was opened. */
  margins: Payable[]
  deposits: Record<Side, number>
  /** How much of the penalty the platform has in hand. */
  collected: number
  stage: 'pending' | 'withdrawn' | 'decided' | 'awaitingTopUp' | 'finished'
  atFault: Side
  applyReason?: string
  retractStatus?: number
  decision?: {penalty: number; note: string; at: number; confirmedBy: number[]; compensations: StoredCompensation[]}
}

export const objections = ofDeeds(table<StoredObjection>())
export const breaches = ofDeeds(table<StoredBreach>())

export const ownObjection = (member: Member, id?: Id) =>
  found(
    objections.find(row => row.disManId === Number(id) && isParty(member, row.contract.order)),
    '异议不存在',
  )

export const sideIn = ({entId}: Member, {parties}: StoredBreach) =>
  (['buy', 'sale'] as const).find(side => parties[side].includes(entId))

export const ownBreach = (member: Member, matches: (breach: StoredBreach) => unknown) =>
  found(
    breaches.find(breach => matches(breach) && sideIn(member, breach)),
    '违约单不存在',
  )

export const isUnfinished = ({stage}: StoredBreach) => stage !== 'finished' && stage !== 'withdrawn'

/** The latest one. */
export const arbitrationOf = (objection: StoredObjection) => breaches.findLast(row => row.objection === objection)
