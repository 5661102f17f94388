import {FlowBizType} from '@/Service/records/funds'
import type {PayKind} from '@/Service/records/pay'
import type {RightCode} from '@/Service/records/rightCodes'

/** Where paid money lies: frozen in the payer's own account, with the payee, or with the platform. */
type Place = 'held' | 'payee' | 'platform'

/** The lines of a payable, in the order in which instalments fill them. */
export const lineTypes = {
  fee: {payClassType: 2, name: '服务费', goes: 'platform'},
  bond: {payClassType: 1, name: '保证金', goes: 'held'},
  advance: {payClassType: 3, name: '预付款', goes: 'payee'},
  goods: {payClassType: 4, name: '货款', goes: 'held'},
  /** A weighing fee or a penalty. */
  charge: {payClassType: 5, name: '费用', goes: 'payee'},
} as const satisfies Record<string, {payClassType: number; name: string; goes: Place}>

export type Line = keyof typeof lineTypes

type Terms = {
  payServiceType: number
  name: string
  /** The payer needs one of these permission codes. */
  rights?: RightCode[]
  /** Confirmed with the payment password at either bank. */
  byPassword?: true
  /** Its pay information names the seller's bank, since the payer chooses its own; any other names the payer's. */
  anyBank?: true
  /** May be paid offline, and in parts where the payment terms allow it. */
  offline?: true
  /** The business type of its offline payments in the fund records. */
  flowBizType?: number
}

/** After each kind: what its payables have as `ref`. */
// biome-ignore format: one kind a line
export const kinds: Record<PayKind, Terms> = {
  order: {payServiceType: 1, name: '订单', byPassword: true, anyBank: true, offline: true, rights: ['buy:orderManager:payTrdOrder', 'sale:orderManager:payTrdOrder']}, // trdOrderId
  signUp: {payServiceType: 2, name: '报名', byPassword: true, anyBank: true}, // aucId
  bill: {payServiceType: 3, name: '提单', anyBank: true, rights: ['buy:contractManager:checkRestSetBill', 'buy:contractManager:confirmCargo']}, // billId; bizCode is the billNo
  firstFee: {payServiceType: 4, name: '合同首款'}, // conCode, which is also the bizCode
  poundFee: {payServiceType: 5, name: '过磅', rights: ['buy:contractManager:paymentV2PoundFee', 'sale:contractManager:paymentV2PoundFee']}, // billId
  breachBond: {payServiceType: 6, name: '违约补缴', rights: ['buy:violation:paymentBreachBond', 'sale:violation:paymentBreachBond']}, // disManNo
  listingDeposit: {payServiceType: 7, name: '挂牌', rights: ['sale:listManager:getGoodsInstAucPayInfo']}, // instId
  advance: {payServiceType: 8, name: '合同', offline: true, flowBizType: FlowBizType.offlineAdvance, rights: ['buy:contractManager:createBuyAdancePayMent']}, // conCode
  purchaseFee: {payServiceType: 9, name: '采购', rights: ['buy:purchaseOnShelfManage:getPurchasePayInfo']}, // purId
  feeTopUp: {payServiceType: 10, name: '竞价补缴', byPassword: true, rights: ['sale:offerAuctionManager:getInBackPayInfo']}, // aucId
  feeStatement: {payServiceType: 11, name: '对账结算'}, // accountId
  delayPenalty: {payServiceType: 12, name: '合同延期'}, // conId
  auctionDeposit: {payServiceType: 13, name: '竞价发布', byPassword: true, rights: ['sale:offerAuctionManager:getAuctionPayInfo']}, // aucId
  refund: {payServiceType: 14, name: '退还', offline: true, flowBizType: FlowBizType.offlineRefund, rights: ['sale:contractManager:getRefundPayMent']}, // conCode
}
