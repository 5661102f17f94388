// What stands between each button and its sheet. Each gives false unless the sheet may open.
import {loadUsualAddresses} from '@/Components/Address/usualAddresses'
import {passLogin, passSealPrompt, passTradeCheck} from '@/Components/Lot/tradeGate'
import {accepted, run} from '@/Data/run'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import type {GoodsInst} from '@/Service/records/listing'
import type {Purchase} from '@/Service/records/purchase'
import {topScreen} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'

/** The login, then `steps`. While the platform answers, a link may show another lot: no sheet opens over that one. */
async function gate<Passed>(steps: () => Promise<Passed>) {
  const screen = topScreen()
  const passed = passLogin() && (await steps())
  return screen.isShown() && passed
}

/** Gives the buyer's usual addresses, which the sheet offers. */
export const mayNegotiateListing = () =>
  gate(async () => {
    if (!(await passTradeCheck())) return false
    const addresses = await run(loadUsualAddresses)
    return !failed(addresses) && (addresses.content ?? [])
  })

export const mayBuy = (lot: GoodsInst) => gate(async () => (await passTradeCheck()) && passSealPrompt(lot))

/** The member may trade, is a seller, and the platform must let them answer this request. */
async function passSellerCheck(askPlatform: () => Promise<Answer<unknown>>) {
  if (!(await passTradeCheck())) return false
  const entId = getUserInfo()?.entId ?? ''
  const maySell = await accepted(() => Api.GoodsInst.checkMenuExist({entId, menuCode: 'sale:commList'}), {
    refused: '请先开通卖方权限再供货',
  })
  return maySell && !failed(await run(askPlatform))
}

export const mayNegotiatePurchase = ({purId}: Purchase) =>
  gate(() => passSellerCheck(() => Api.PurBuying.trdPurchaseSellerComm({purId})))

export const maySupply = ({purId, esignType}: Purchase) =>
  gate(async () => (await passSellerCheck(() => Api.PurBuying.fixedPurOrder({purId}))) && passSealPrompt({esignType}))
