// What stands between each button and its sheet. True when the sheet may open.
import {passLogin, passSealPrompt, passTradeCheck} from '@/Components/Lot/tradeGate'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import type {GoodsInst} from '@/Service/records/listing'
import type {Purchase} from '@/Service/records/purchase'
import {showToast} from '@/Utils/feedback'
import {run} from '@/Utils/run'
import {getUserInfo} from '@/Utils/signedIn'

export const mayNegotiateListing = async () => passLogin() && passTradeCheck()

export const mayBuy = async (lot: GoodsInst) => passLogin() && (await passTradeCheck()) && passSealPrompt(lot)

/** The member must be a seller, and the platform must let them answer this request. */
async function passSellerCheck(askPlatform: () => Promise<Answer<unknown>>) {
  const entId = getUserInfo()?.entId ?? ''
  const seller = await run(() => Api.GoodsInst.checkMenuExist({entId, menuCode: 'sale:commList'}))
  if (failed(seller)) return false
  if (!seller.result) showToast('请先开通卖方权限再供货')
  return Boolean(seller.result) && !failed(await run(askPlatform))
}

export const mayNegotiatePurchase = async ({purId}: Purchase) =>
  passLogin() && passSellerCheck(() => Api.PurBuying.trdPurchaseSellerComm({purId}))

export const maySupply = async (lot: Purchase) =>
  passLogin() && (await passSellerCheck(() => Api.PurBuying.fixedPurOrder({purId: lot.purId}))) && passSealPrompt(lot)
