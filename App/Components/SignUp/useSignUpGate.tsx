/*
 * Leads a buyer from the tap to the sign-up sheet through a chain of questions and checks, each of
 * which can end it. The margin way comes first, since the sheet needs it, then the login, the
 * trade check and the seal prompt. The hook keeps the way last picked as the preselection for the
 * next tap, until the focus effect clears it.
 */
import {useState} from 'react'
import {passLogin, passSealPrompt, passTradeCheck} from '@/Components/Lot/tradeGate'
import {choose} from '@/Kit/dialogs'
import {sheet} from '@/Kit/popups'
import {type AuctionDetail, AuctionOf, MarginWay} from '@/Service/records/auction'
import {useFocus} from '@/Utils/focus'
import {Storage} from '@/Utils/Storage'
import {SignUpSheet} from './SignUpSheet'

const marginWays = [
  {label: '线上报名支付', value: MarginWay.online},
  {label: '线下报名支付', value: MarginWay.offline},
]

/** Gives what "立即报名" and "重新报名" do: the choice of the margin way, the checks, then the sign-up sheet. */
export function useSignUpGate(auction: AuctionDetail) {
  const [picked, setPicked] = useState<number>()
  useFocus(() => setPicked(undefined))
  const isAsset = auction.assetAucStatus === AuctionOf.asset

  async function askMarginWay() {
    // Only an asset auction set to offline margin leaves the buyer a choice; in all other cases
    // the auction's own way holds and no dialog opens.
    if (!isAsset || auction.buyerDepositType !== MarginWay.offline) return auction.buyerDepositType
    const way = await choose<number>(marginWays, {title: '报名支付方式', chosen: picked ?? auction.buyerDepositType})
    if (way) {
      setPicked(way)
      Storage.set('payMarginWay', way)
    }
    return way
  }

  return async function signNow() {
    const marginWay = await askMarginWay()
    if (marginWay === undefined || !passLogin()) return
    // Asset auctions skip the trade check. The seal prompt runs only once the trade check has
    // passed or been skipped.
    if (!(isAsset || (await passTradeCheck())) || !(await passSealPrompt(auction))) return
    await sheet(close => <SignUpSheet auction={auction} marginWay={marginWay} close={close} />, {title: '报名'})
  }
}
