import {useState} from 'react'
import {passLogin, passSealPrompt, passTradeCheck} from '@/Components/Lot/tradeGate'
import {choose} from '@/Kit/dialogs'
import {sheet} from '@/Kit/popups'
import {type AuctionDetail, AuctionOf, MarginWay} from '@/Service/records/auction'
import {useFocus} from '@/State/focus'
import {Storage} from '@/State/Storage'
import {is} from '@/Utils/codes'
import {SignUpSheet} from './SignUpSheet'

const marginWays = [
  {label: '线上报名支付', value: MarginWay.online},
  {label: '线下报名支付', value: MarginWay.offline},
]

/** Gives what "立即报名" and "重新报名" do: the choice of the margin way, the checks, then the sign-up sheet. */
export function useSignUpGate(auction: AuctionDetail) {
  const [picked, setPicked] = useState<number>()
  useFocus(() => setPicked(undefined))
  const isAsset = is(auction.assetAucStatus, AuctionOf.asset)
  const offersChoice = isAsset && is(auction.buyerDepositType, MarginWay.offline)

  async function askMarginWay() {
    const way = await choose<number>(marginWays, {title: '报名支付方式', chosen: picked ?? auction.buyerDepositType})
    if (way) {
      setPicked(way)
      Storage.set('payMarginWay', way)
    }
    return way
  }

  return async function signNow() {
    if (!passLogin()) return
    const chosen = offersChoice ? await askMarginWay() : undefined
    if (offersChoice && !chosen) return
    const marginWay = chosen ?? auction.buyerDepositType
    if (isAsset || (await passTradeCheck())) await openSignUp(auction, marginWay)
  }
}

/** "立即报名" in the direct-purchase market, which offers no choice of the margin way. */
export async function signUpInMarket(auction: AuctionDetail) {
  if (passLogin() && (await passTradeCheck())) await openSignUp(auction)
}

async function openSignUp(auction: AuctionDetail, marginWay?: number) {
  if (!(await passSealPrompt(auction))) return
  await sheet(close => <SignUpSheet auction={auction} marginWay={marginWay} close={close} />, {title: '报名'})
}
