/*
 * Turns route parameters into the `Item` that the payment form works on. The kind is settled first
 * and picks the request; its answer then supplies the codes for the instalment query. A failure at
 * any step is returned as it is, for the caller to handle.
 */
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import {Payer, type PayInfo, type PayKind} from '@/Service/records/pay'
import {is} from '@/Utils/codes'
import {kindOf, type PayParams, type PayRoute, traitsOf} from './kinds'
import {pages} from './pages'
import {billItem, type Item} from './terms'

const {Pay} = Api

/**
 * Some kinds already carry their information in the parameters and return it without a request;
 * the `await` in `loadItem` takes both.
 */
type Fetch = (params: PayParams) => Promise<Answer<PayInfo>> | PayInfo | undefined

const bySeller = ({payer}: PayParams) => is(payer, Payer.seller)

const fetches: Record<Exclude<PayKind, 'bill'>, Fetch> = {
  order: params => (bySeller(params) ? Pay.sellerPayTrdOrder : Pay.payTrdOrder)(params.trdOrderId),
  signUp: ({enterInfo}) => enterInfo,
  feeTopUp: ({payInfo}) => payInfo,
  auctionDeposit: ({aucId}) => Pay.getAuctionPayInfo(aucId),
  listingDeposit: ({instId}) => Pay.getGoodsInstAucPayInfo(instId),
  purchaseFee: ({purId}) => Pay.getPurchasePayInfo(purId),
  advance: ({conCode}) => Pay.createAdancePayMent({conCode}),
  refund: ({conCode}) => Pay.getRefundPayMent({conCode}),
  firstFee: ({conCode}) => Pay.paymentFirstPayFeeQuery({contactNo: conCode}),
  poundFee: ({billId}) => Pay.paymentPoundFee({billId}),
  breachBond: ({disManNo}) => Pay.paymentBreachBond({disManNo}),
  feeStatement: ({accountId}) => Pay.getRestAccountPayInfo({accountId}),
  delayPenalty: ({delayNum, conId, delayPayEntId, ...params}) =>
    (bySeller(params) ? Pay.getSellerContractDelayPayInfo : Pay.getBuyerContractDelayPayInfo)({
      delayNum,
      conId,
      delayPayEntId,
    }),
}

/** Everything that decides the payment, so that nothing can be paid before all of it is known. */
export async function loadItem(route: PayRoute, params: PayParams): Promise<Answer<Item>> {
  const kind = kindOf(route, params)
  if (kind === 'bill') {
    const bill = await Pay.checkRestSetBill({billId: params.billId, conNo: params.conNo})
    return failed(bill) ? bill : {route, params, kind, ...billItem(bill)}
  }

  const info = kind && (await fetches[kind](params))
  if (failed(info)) return info
  // These two don't depend on each other and run together. The instalment query needs codes from
  // `info`, so it can't start earlier.
  const [instalments, banks] = await Promise.all([
    info && traitsOf(kind).checksInstalments
      ? Pay.checkPaymentType({bizCode: info.bizCode, payServiceType: info.payServiceType})
      : undefined,
    pages[route].asksBanks && Pay.kvrBankTypeQuery(),
  ])
  if (failed(instalments)) return instalments
  if (failed(banks)) return banks
  // Without information the kind is dropped too, and `info` becomes an empty object. The page
  // still opens, but it has no sum to pay.
  return {route, params, kind: info && kind, info: info ?? {}, instalments, banks}
}
