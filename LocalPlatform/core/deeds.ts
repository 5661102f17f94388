// Which lines the app must not repeat unasked: those that make records.
import {groups} from '@/Service/groups'
import {addressOf} from './addressBook'
import {report} from './faults'
import {deedsDone} from './store'

const {Auction, Bill, Breach, Contract, CZBank, GoodsInst, GoodsInStock, Objection, Order, Other, Pay, PurBuying} =
  groups

/** These answer, change or end one record, which this platform does once only. A bid is looked for, a face has a deed. */
const exempt = [
  ...[Order.confirmPay, Order.cancelTrdOrder, Order.cancelTrdOrderSell],
  ...[Bill.confirmCargo, Bill.sellerCancelSetBill, CZBank.confirmCargoCzcb, CZBank.accTermination],
  ...[Contract.confirmContractClose4NewBuyer, Contract.confirmContractClose4NewSeller],
  ...[Contract.confirmContractCloseApproval, Contract.applicantContractCloseApprovalPass],
  ...[Contract.dealContractCloseUnAuthSeller, Contract.confirmContractDelay, Contract.confirmContractDelaySale],
  ...[Contract.editSettInsTicket, Contract.editRestSettlePlan, Contract.editRestSettleBill],
  ...[Contract.comfirmRefund, Contract.comfirmAdancePayMent, Contract.goodsInstChangeConfirm],
  ...[Breach.confirmBreachDetail, Objection.updateRestDisManage, Objection.updateRestDisManageNew],
  ...[Objection.approvalAddDissent, Objection.approvalOperateDissent],
  ...[Auction.submitAuction, Auction.reviewPass, Auction.reviewReject, Auction.cancelReview],
  ...[Auction.cancelAdminReview, Auction.cancelOnShelfAuc, Auction.aucBid, Auction.applyAuctionSign],
  ...[GoodsInst.submitReview, GoodsInst.reviewPass, GoodsInst.reviewReject, GoodsInst.cancelReview],
  ...[GoodsInst.onSale, GoodsInst.offSale, GoodsInStock.signAndBid, GoodsInStock.goodsInstAucBid],
  ...[PurBuying.submitPurchase, PurBuying.offSale, PurBuying.cancelSupply],
  ...[Pay.createAdancePayMent, Pay.updateAdvancePayToPaying, Pay.approveRealAmount],
  ...[Other.faceCheck, Other.faceIdCardCheck],
]
const marked = Object.values(groups).flatMap(lines => Object.values(lines).filter(line => 'deed' in line && line.deed))
const mayMakeRecords = new Set([...exempt, ...marked].map(addressOf))

/** Reports a line that makes records and isn't marked with `once`: after a lost answer the app would repeat it. */
export function watchingDeeds<Data>(address: string, name: string, handle: () => Data) {
  const before = deedsDone()
  const data = handle()
  if (deedsDone() > before && !mayMakeRecords.has(address)) report(`${name} makes records: mark it with \`once\``)
  return data
}
