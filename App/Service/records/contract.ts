import {Flag, is, isYes} from '@/Utils/codes'
import type {Id} from './common'
import type {DealTerms} from './dealTerms'

/** `status` */
export const ContractStatus = {toStart: 1, delivering: 2, completed: 3, ended: 4, overdue: 5} as const
/** The `status` that a frozen contract may come with, where `freezeStatus` usually says so. */
export const frozenStatus = 6

/** `contractCloseStatus`: a request to end the contract. */
export const CloseStatus = {
  asked: 1,
  agreed: 2,
  rejected: 3,
  /** A trader's request awaits its reviewer, who may withdraw it. */
  inReview: 6,
  withdrawn: 7,
  /** A sub-account's answer awaits its reviewer, who may return it. */
  traderAgreed: 8,
  traderRefused: 9,
  answerReturned: 10,
  none: 11,
} as const

/** `changeGoodsInstStatus`: the buyer's request to pass the contract on to another buyer. */
export const TransferStatus = {none: 1, asked: 2, agreed: 3, rejected: 4, done: 5, failed: 6} as const
/** After these the buyer may apply again. */
export const transfersToRepeat = [TransferStatus.rejected, TransferStatus.failed]

/** `delayTagStatus`, `extensionTagStatus` */
export const ChangeStatus = {asked: 1, granted: 2} as const

/** `advancePayStatus` */
export const AdvanceStatus = {due: 1, refundable: 2, refundToConfirm: 5} as const

/** `assLineStatus`: the seller's application to return a margin that the buyer paid offline. */
export const MarginRefund = {possible: 2, inReview: 3, rejected: 4, refunded: 5} as const

/** `dissentType` */
export const ObjectionKind = {inspection: 1, invoice: 2, shipment: 4, contract: 5} as const
/** `contractChangeType`, by which a list is filtered. */
export const ChangeFilter = {any: 1, delayAsked: 2, delayed: 3, endAsked: 6, dissolved: 7} as const

export const objectionNames: Record<number, string> = {
  [ObjectionKind.inspection]: '验货异议',
  [ObjectionKind.invoice]: '验票异议',
  [ObjectionKind.shipment]: '发货异议',
  [ObjectionKind.contract]: '合同异议',
}

export type FreezeReason = {freezeReasonTypeStr: string}

/** What has befallen a contract beside its delivery. In the plain flags 1 means yes. */
export type ContractEvents = {
  freezeStatus?: number
  freezeReasonList?: FreezeReason[]
  /** Dissolved. */
  stop?: number
  advancePayStatus?: number
  advancePayDate?: string
  assLineStatus?: number

  /** A delay or a renewal awaits the reader's answer. */
  delayStatus?: number
  extensionStatus?: number
  delayTagStatus?: number
  extensionTagStatus?: number
  /** A delay, and the end, may be asked for. */
  delayButtonStatus?: number
  canShowEndButton?: number
  delayPayEntId?: Id

  hasCloseInfo?: boolean
  contractCloseStatus?: number
  contractCloseStatusStr?: string
  contractCloseGmtCreate?: string
  buttonStr?: string

  /** An objection is open. */
  flag?: boolean
  dissentType?: number
  disMngId?: Id
  /** The breach record. */
  renegeId?: Id

  changeGoodsInstStatus?: number
  /** The buyer has accepted the terms of a transfer. */
  changeGoodsInstConfirmStatus?: number
  /** 1: the contract has been passed on and can no longer be delivered; else 2. */
  changeGoodsInstContractStatus?: number
}

/** Party A sells, party B buys. */
export type Contract = Omit<DealTerms, 'paymentDate' | 'deliverDate' | 'inspectticketDate' | 'remake'> &
  ContractEvents & {
    conId: number
    conCode: string
    trdOrderId: number
    gmtCreate: string
    gmtModified: string
    status: number
    /** 1: a payment is due. */
    payStatus: number

    partyAId: number
    partyAName: string
    partyALogo?: string
    partyAUserName: string
    partyAUserPhone: string
    partyBName: string
    partyBLogo?: string
    partyBUserName: string
    partyBUserPhone: string
    tradeChildAccountFlag?: number
    buyerPayBankType: number

    /** Quantity and amount delivered so far. */
    deliverCount: number
    deliverPrice: number
    /** The floating price now in force. */
    currentMarketChangePrice: number
    /** 1: the platform's trading fee applies. */
    marketConStatus: number
    marketConBuyerFeeRatio?: number
    /** The buyer's payments of that fee. */
    payStatementInFlows?: {gmtCreate: string; amount: number}[]

    settPlanNo: string
    settlePlanConfirmStatus?: number
    /** 1: the reader has a plan to confirm. */
    confirmStatus?: number
    firstConfirm?: number

    /** 1: that side has yet to sign. */
    buyerESignDisplayStatus: number
    sellerESignDisplayStatus: number

    /** The last days to pay, to deliver and to check the invoice. */
    paymentDate: string
    deliverDate: string
  }

const codeField = /^(status|stop|firstConfirm)$|(Status|Type|Flag)$/

/** The service sends a contract's codes now as numbers, now as texts. */
export const withNumericCodes = (contract: Contract) =>
  Object.fromEntries(
    Object.entries(contract).map(([field, value]) => [field, value && codeField.test(field) ? Number(value) : value]),
  ) as Contract

/** What the contract lists ask for; an empty text lets everything through. */
export type ContractFilter = {
  conCode?: string
  goodsName?: string
  sellerEntName?: string
  buyerEntName?: string
  projectName?: string
  gmtCreateStart?: string
  gmtCreateEnd?: string
  deliveryType?: number | string
  paymentType?: number | string
  /** 1 may still be changed, 2 delay asked, 3 delayed, 6 end asked, 7 dissolved. */
  contractChangeType?: number | string
  assetAucStatus?: number
  /** Statuses joined by commas. */
  status?: string
  freezeStatus?: number
  conIdList?: number[]
}

const noEndAsked = [CloseStatus.agreed, CloseStatus.withdrawn, CloseStatus.none]

/** A request to end the contract is under way, or was rejected. */
export const isEndAsked = ({contractCloseStatus: status}: ContractEvents) =>
  Boolean(Number(status)) && !is(status, ...noEndAsked)

/** The contract has been passed on, and can no longer be delivered. */
export const isPassedOn = (contract: ContractEvents) => isYes(contract.changeGoodsInstContractStatus)
/** Not the opposite: a contract that does not say is neither. */
export const isStillHeld = (contract: ContractEvents) => is(contract.changeGoodsInstContractStatus, Flag.no)

export const hasPlanToConfirm = (contract: Pick<Contract, 'confirmStatus'>) => isYes(contract.confirmStatus)
