// The portal channel: announced auctions and the latest deals, pushed to everyone whenever they change.

import type {Socket} from 'socket.io'
import {AuctionStatus} from '@/Service/records/auction'
import {BizType} from '@/Service/records/common'
import type {PortalDeal, PortalLists} from '@/Service/records/home'
import {Channel} from '@/Service/records/lot'
import {clock, minute, nowAndThen, second, timeText} from '../core/clock'
import {offer} from '../core/dev'
import {onChannel, socketsOf} from '../core/push'
import {table} from '../core/store'
import {onWire} from '../core/wire'
import {findAuctions} from '../lots/auctionViews'
import {orders} from '../trade/store'

/**
 * `atAuction` sorts a deal into one of the two lists and is taken off before sending.
 */
type Reported = PortalDeal & {atAuction: boolean}

const channel = 'portalInfo'
const listLength = 10

/** The deals of members who are not in the store, oldest first. */
const othersDeals = table<Reported>()

export function reportDeal(goodsName: string, count: number, atAuction = false, at = clock.now()) {
  othersDeals.push({goodsName, count, unitName: '吨', gmtModified: timeText(at), atAuction})
}

function latestDeals(ofAuctions: boolean): PortalDeal[] {
  const ordered = orders.map(({terms: {goodsName, unitName}, count, gmtCreate, bizType}) => ({
    goodsName,
    count,
    unitName,
    gmtModified: gmtCreate,
    atAuction: bizType === BizType.auction,
  }))
  // The sort is stable, so reversing first puts the later entry ahead where two deals bear the
  // same time. The times are compared as text, which relies on `timeText` writing the larger units
  // first.
  return [...ordered, ...othersDeals]
    .filter(({atAuction}) => atAuction === ofAuctions)
    .reverse()
    .sort((a, b) => b.gmtModified.localeCompare(a.gmtModified))
    .slice(0, listLength)
    .map(({atAuction, ...deal}) => deal)
}

/**
 * The keys double as the names of the events that `pushChanges` emits.
 */
const portalLists = (): PortalLists => ({
  current_zb: findAuctions({status: AuctionStatus.notStarted, marketAucStatus: Channel.mall})
    .slice(0, listLength)
    .map(({beginsAt, goodsName, aucTurnover, unitName}) => ({
      onShelfTime: timeText(beginsAt),
      goodsName,
      aucTurnover,
      unitName,
    })),
  current_gp: latestDeals(false),
  current_jp: latestDeals(true),
})

/** Each connection keeps in its `data` what it has been sent. */
function pushChanges(sockets: Socket[]) {
  // Spares building the lists when nobody is connected.
  if (sockets.length === 0) return
  for (const [event, list] of Object.entries(portalLists())) {
    const text = JSON.stringify(onWire(list))
    // Comparing the serialized text means that a list goes out again only after its content has
    // changed for that socket.
    for (const socket of sockets.filter(({data}) => data[event] !== text)) {
      socket.data[event] = text
      socket.emit(event, text)
    }
  }
}

// A new connection has nothing noted in its `data` yet, so it receives all three lists at once.
onChannel(channel, socket => pushChanges([socket]))
clock.follow(() => pushChanges(socketsOf(channel)))

const usualGoods = ['重废', '钢筋切头', '中废', '打包压块', '钢板料', '冲压边角料', '钢刨花']

/** The nth of a sequence that looks like chance. */
function reportUsualDeal(nth: number, at?: number) {
  // The number of tons runs from 30 to 199, and every third deal is an auction. For nth = 5 the
  // goods are '冲压边角料', the tons 30 + 235 % 170 = 95, and 5 % 3 = 2 makes it an auction deal.
  reportDeal(usualGoods[nth % usualGoods.length]!, 30 + ((nth * 47) % 170), nth % 3 === 2, at)
}

/**
 * Deal 0 lies twelve steps back, about three and a half hours, and deal 11 one step, which keeps
 * `othersDeals` oldest first.
 */
export function seedPortal() {
  for (let nth = 0; nth < 12; nth++) reportUsualDeal(nth, clock.now() - (12 - nth) * (17 * minute + 23 * second))
}

// Taking the table's length as `nth` carries the sequence on where the seed stopped.
nowAndThen(20 * second, () => reportUsualDeal(othersDeals.length))
offer('Home and messages', "Put other members' deal on the ticker", {
  inputs: {goods: '重废', tons: 120},
  buttons: {
    'Spot deal': (_, {goods, tons}) => reportDeal(goods, tons),
    'Auction deal': (_, {goods, tons}) => reportDeal(goods, tons, true),
  },
})
