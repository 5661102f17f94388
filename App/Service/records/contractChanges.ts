// What one side of a contract asks of the other: a delay, a renewal, an early end, a transfer.

import type {Id} from './common'

/** `funcStatus` of a renewal. */
export const RenewalStatus = {asked: 1, accepted: 2} as const

/** A request. There is none without a `funcId`, which every answer names. */
export type ConFunc = {
  funcId?: Id
  funcStatus?: number
  /** The days asked for, and further days that every new deadline adds. */
  delayNum?: number
  delayTimeOutNum?: number
  /** The quantity of a renewal. */
  extCount?: number
}

export type DelayInfo = {
  conFuncDTO?: ConFunc
  /** The last times to deliver, and to check the invoice, which is the contract's end. */
  deliverDate?: string
  inspectTicketDate?: string
}

export type DelayRequest = {delayNum: string; conId: Id; delayPayEntId?: Id}

export const longestDelay = 180

export type RenewalInfo = {conFuncDTO?: ConFunc}

/** `applicantRole`: a `reviewer` is the main account or an auditor. */
export const CloseRole = {reviewer: 1, trader: 2} as const

/** `stepStatus` is the `CloseStatus` that the step has led to. */
export type CloseStep = {
  gmtCreate?: string
  contractRole?: number
  applicantRole?: number
  stepStatus?: number
  /** Who approved a sub-account's answer. */
  auditor?: string
  remark?: string
  username?: string
}

export type CloseDetail = {
  applicant?: number
  applicantRole?: string
  rejectReason?: string
  closeSteps?: CloseStep[]
  conFuncDTO?: ConFunc
}

/** `result` is the `CloseStatus` of a sub-account's agreement or refusal, whoever sends it. */
export type CloseAnswer = {id?: Id; result: number; rejectReason: string}

/** A reviewer's or a counterpart's decision, under whichever name it is sent. */
export const Decision = {agree: 1, refuse: 2} as const

export type CloseReview = {result: number; remark?: string}

/** The buyer's request to pass a contract on; `status` is a `TransferStatus`. */
export type ChangeGoodsInst = {
  id?: Id
  conId?: Id
  conCode?: string
  status?: number
  newBuyerEntName?: string
  applyReason?: string
  /** The seller's opinion, also with an agreement. */
  rejectReason?: string
}

export type TransferRequest = {conCode: string; conId: Id; applyReason: string; newBuyerEntName: string}

export type TransferAnswer = Pick<ChangeGoodsInst, 'id' | 'conCode' | 'conId'> & {rejectReason: string; status: number}
