/*
 * Gets a union token once the auction has loaded, then reads the union's clock with it and moves
 * the page's deadline. The two effects form a chain: the first stores a token, an empty one after
 * a failure, and the second runs whenever the token or the end time changes. Each ignores an
 * answer that comes after its cleanup.
 */
import {useEffect, useEffectEvent, useState} from 'react'
import {SheetBody} from '@/Kit/dialogs'
import {NotContent} from '@/Kit/NotContent'
import {sheet} from '@/Kit/popups'
import type {Live} from '@/Pages/Auctions/Live/useLiveLot'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type AuctionDetail, AuctionStatus} from '@/Service/records/auction'
import type {UnionToken} from '@/Service/records/bidding'
import {topScreen} from '@/State/navigator'
import {time2timestamp} from '@/Utils/dates'
import {isUnion} from './rules'

/**
 * For an auction held with the asset union: gets its token at each load, and sets the count-down by its clock.
 * While that clock cannot be read, the device's stands in for it.
 */
export function useAssetUnion(auction: AuctionDetail, {loaded, finishTime, setDeadline}: Live<AuctionDetail>) {
  const [token, setToken] = useState<UnionToken>()
  const union = isUnion(auction)
  const ends: Record<number, string | undefined> = {
    [AuctionStatus.notStarted]: auction.beginTime,
    [AuctionStatus.bidding]: finishTime,
  }
  const end = ends[auction.status]
  // Calls the latest `setDeadline` without making it a dependency, so a new function does not
  // cause another reading of the clock.
  const moveDeadline = useEffectEvent(setDeadline)

  useEffect(() => {
    if (!union || !loaded) return
    let current = true
    let closeRetry: (() => void) | undefined

    async function getSYPToken() {
      // Taken before the wait, so that no retry sheet opens over another screen if the user has
      // moved on meanwhile.
      const screen = topScreen()
      const answer = await Api.SYP.getSYPToken()
      if (!current) return
      if (!failed(answer)) return setToken({token: answer.token, appId: answer.appId})
      // The empty token is still truthy, so the second effect goes on to set a deadline.
      setToken({})
      if (!screen.isShown()) return
      const next = await sheet<() => unknown>(
        close => {
          // Lets the cleanup close an open sheet; it then yields no action and `next?.()` does
          // nothing.
          closeRetry = close
          return <Retry onLeave={() => close(screen.leave)} onRetry={() => close(getSYPToken)} />
        },
        {title: '网络连接小插曲'},
      )
      next?.()
    }

    getSYPToken()
    return () => {
      current = false
      closeRetry?.()
    }
  }, [union, loaded])

  useEffect(() => {
    if (!token || !end) return
    let current = true
    Api.SYP.sypSubjectTime(token).then(answer => {
      // A failed, zero or non-numeric result falls through to the device's clock.
      const unionNow = (!failed(answer) && Number(answer.result)) || Date.now()
      // The time left is measured on the union's clock and added to the device's. With the end at
      // 12:00, the union at 11:50 and the device at 11:53, the deadline becomes 12:03 on the
      // device, ten minutes away.
      const left = time2timestamp(end) - unionNow
      if (current && left > 0) moveDeadline(Date.now() + left)
    })
    return () => {
      current = false
    }
  }, [token, end])

  return token ?? noToken
}

/**
 * One shared object, so callers get the same reference in each render until a token is stored.
 */
const noToken: UnionToken = {}

function Retry({onLeave, onRetry}: {onLeave: () => void; onRetry: () => void}) {
  return (
    <SheetBody
      actions={[
        {text: '返回首页', look: 'plain', run: onLeave},
        {text: '刷新一下', run: onRetry},
      ]}>
      <NotContent text="看起来服务器暂时没搭上话呢~" />
    </SheetBody>
  )
}
