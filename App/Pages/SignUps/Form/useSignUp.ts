import {useDeliveryAddress} from '@/Components/Address/usualAddresses'
import {useServerAmounts} from '@/Components/Lot/useServerAmounts'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import type {Action} from '@/Kit/Button'
import {passes} from '@/Kit/Form'
import type {Params} from '@/routes'
import {Api} from '@/Service/Api'
import {Channel} from '@/Service/records/lot'
import {PayPageType} from '@/Service/records/pay'
import {offlineStatusOf} from '@/Service/records/signUp'
import {to} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {joined} from '@/Utils/words'
import {isCollected, paysNothingOnline} from './confirmationRules'

/** What both confirmations show and send, for a margin paid the given way. */
export function useSignUp({aucId = '', count = '', addressDatas}: Partial<Params<'SignUp'>>, marginWay: number) {
  const assetAucOfflineStatus = offlineStatusOf(marginWay)
  const loaded = useLoad({load: () => Api.Auction.getAuctionDetailBuyer({aucId})})
  const auction = loaded.data
  const quote = {count, aucId, price: auction?.unitPrice, assetAucOfflineStatus}
  const {data: amounts, ...quoting} = useServerAmounts(auction && quote, Api.Auction.countPrice)
  const delivery = useDeliveryAddress({
    chosen: addressDatas,
    needed: auction !== undefined && !isCollected(auction),
  })
  const deliverAddr = isCollected(auction) ? joined('', auction?.stockAddrStr, auction?.stockAddrDetail) : delivery.text

  const requote: Action = {text: '重新加载', when: quoting.failure, run: () => quoting.reload()}
  const checkAddress = () => passes([[deliverAddr === undefined, '请选择收货地址']])

  const lot = is(auction?.marketAucStatus, Channel.directPurchase)
    ? to('SuperMarketAucDetail', {id: aucId})
    : to('AuctionCenterDetails', {id: aucId})

  async function register() {
    if (!amounts || !checkAddress()) return
    const request = {aucId, count, deliverAddr, assetAucOfflineStatus}
    const isDone = paysNothingOnline(auction, marginWay, amounts)
    await run(() => Api.Auction.aucSign(request, lot), {
      loading: '提交中...',
      orLost: isDone,
      leaveFor: payInfo =>
        isDone
          ? to('AuctionCenterDetails', {id: aucId, souce: 'pay'})
          : to('AllPay', {enterInfo: {...payInfo, payPageType: PayPageType.signUp, aucId}, afterForm: true}),
    })
  }

  return {loaded, auction, amounts, addressLines: delivery.lines, register, requote}
}
