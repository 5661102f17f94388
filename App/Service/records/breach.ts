/** `renegeType`, by what the breach arises from. Those of an objection are its `ObjectionKind`. */
export const BreachOrigin = {objection: [1, 2, 4, 5], auction: [6], order: [7, 8, 9], listing: [10]} as const

/** `status`. Several codes read the same to a member. */
export const BreachStatus = {
  pending: [1, 2, 3],
  withdrawn: [4],
  decided: [5],
  confirmedByOne: [6],
  toInspect: [7, 13, 15],
  finished: [8],
  compensating: [9, 10, 11, 12],
  confirmationFailed: [14],
} as const

/** The `status`es in which the platform's decision is shown. */
export const withDecision = [5, 6, 7, 8, 9]

/** `frontStatus`: the state on a list's card, as the platform sets it for the reader. */
export const BreachStage = {
  pending: 1,
  withdrawn: 2,
  toConfirm: 3,
  awaitingOther: 4,
  confirmationFailed: 5,
  toInspect: 6,
  checkingInvoice: 7,
  finished: 8,
  compensating: 9,
} as const

export const CompensationStatus = {unpaid: 1, paying: 2, paid: 3} as const

/** What one member receives out of a breach. */
export type Compensate = {compensateNo: string} & Partial<{
  status: number
  gmtCreate: string
  reason: string
  /** Less the `serviceCharge` it is the `accountAmount`, which arrives at `proceedsTime`. */
  compensateAmount: number
  serviceCharge: number
  accountAmount: number
  proceedsTime: string
  recipientEntId: number
  /** The reader has the breach's decision to confirm, within so many milliseconds. */
  showConfirmBtn: boolean
  compensateAutoOperateDate: number
}>

/** A listing comes under the keys of an auction. */
export type BreachedLot = {id: number} & Partial<{
  aucCode: string
  registerNum: number
  catName: string
  goodsName: string
  aucTurnover: number
  aucMiniturnover: number
  unitName: string
  unitPrice: number
  bidLadder: number
  aucDate: string
  seasonStartdate: string
  seasonEnddate: string
  finishTime: string
}>

/** The platform's case against a party at fault. Parties and applicants are `SideCode`s. */
export type Renege = {id: number; renegeNo: string} & Partial<{
  renegeType: number
  renegeTypeStr: string
  renegeParty: number
  gmtCreate: string
  status: number
  frontStatus: number
  /** 1: the reader has confirmed the decision. */
  confirmStatus: number
  /** Milliseconds until the platform confirms it by itself; negative after that. */
  autoOperateDate: number
  operateDate: string
  confirmDesc: string
  renegePrice: number
  /** 1: the buyer is to accept the goods, for which `freezeAmount` is frozen. */
  freezeBillPay: number
  freezeAmount: number
  /** Both 1: the party in breach has its margin to top up. */
  depositComplement: number
  compensateResult: number
  /** Who applied for arbitration, if anyone did. */
  applicant: number
  applyReason: string

  buyerEntName: string
  sellerEntName: string
  buyerEntGeneralName: string
  sellerEntGeneralName: string
  buyerContractPhoneNum: string
  sellerContractPhoneNum: string
  sellerDeposit: number
  buyerDeposit: number
  paymentType: number
  buyerDepositType: number
  buyerDepositTypeStr: string
  buyerDepositDesc: string

  certificates: {certificateType?: number; certificateUrl?: string; fileName?: string}[]
  compensates: Compensate[]
  dissent: {id: number} & Partial<{
    disManNo: string
    contract: {id: number; conNo?: string}
    billId: number
    billNo: string
    dissentApplicant: number
    gmtCreate: string
    endType: number
    dissentDesc: string
  }>
  auction: BreachedLot
  order: {id: number} & Partial<{
    trdOrderCode: string
    gmtCreate: string
    amount: number
    catName: string
    goodsName: string
    count: number
    unitName: string
  }>
}>

type Narrowed = {bizCode: string; gmtCreateStart: string; gmtCreateEnd: string}

export type BreachFilter = Narrowed & {operatorRole: number; renegeNo: string}

export type CompensationFilter = Narrowed & {renegeRole: number; compensateNo: string}
