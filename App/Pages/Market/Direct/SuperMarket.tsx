/*
 * Runs the direct-purchase market: a search box over two tabs, auctions and fixed-price listings,
 * each a paged grid of cards. A Kind bundles what differs between the tabs, namely how to load a
 * page and how to turn a row into a MarketFace, and Grid works with either. The search filter
 * lives in SuperMarket, above the grids, so the words survive a change of tab. Signed-in members
 * may also get a notice about the fee on arrival.
 */
import {useEffect, useState} from 'react'
import {Keyboard, StyleSheet} from 'react-native'
import {MarketName} from '@/Components/Lot/MarketMarks'
import {type Filter, useFilter} from '@/Data/useFilter'
import {usePagedList} from '@/Data/usePagedList'
import {TextButton} from '@/Kit/Button'
import {notice} from '@/Kit/dialogs'
import {Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {PagedList} from '@/Kit/PagedList'
import {SearchBar} from '@/Kit/SearchBar'
import {Tabs} from '@/Kit/Tabs'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import {byToken} from '@/Service/byToken'
import {type AuctionListItem, AuctionOf, AuctionStatus} from '@/Service/records/auction'
import {numbered, type PageAt, type PageResult} from '@/Service/records/common'
import type {ListingRow} from '@/Service/records/listing'
import {Channel} from '@/Service/records/lot'
import {topScreen} from '@/State/navigator'
import {getToken} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {timestampToDate} from '@/Utils/dates'
import {MarketCrad} from './MarketCrad'
import {biddingFace, fixedFace, type MarketFace, type MarketLot} from './marketCards'

const {notStarted, bidding, closing, unsold, dealt} = AuctionStatus

/**
 * Ties loader and face to the same row type, so the rows a loader returns are the ones its face
 * function can read.
 */
type Kind<Lot> = {
  title: string
  load: (mixStr: string | undefined, at: PageAt) => Promise<Answer<PageResult<Lot>>>
  face: (lot: Lot, today: string) => MarketFace
}

const auctions: Kind<AuctionListItem> = {
  title: '竞价直采',
  face: biddingFace,
  // The statuses travel as one comma-separated text, and numbered() converts the page position for
  // this call, whereas the listings pass theirs on as it is.
  load: (mixStr, at) =>
    byToken(Api.Auction.getAuctionMobileList, Api.Anon.getAuctionCenterList)(
      {
        assetAucStatus: AuctionOf.goods,
        status: [notStarted, bidding, closing, unsold, dealt].join(),
        marketAucStatus: Channel.directPurchase,
        mixStr,
      },
      numbered(at),
    ),
}

const listings: Kind<ListingRow> = {
  title: '定价直采',
  face: fixedFace,
  // The token is read at each load, so a list loaded after login uses the member call. `sort`
  // follows the spread and therefore wins over any sort in `at`.
  load: (mixStr, at) =>
    (getToken() ? Api.GoodsInStock.getGoodsInstCenterList : Api.Anon.getGoodsInstCenterListAnon)(
      {...at, sort: ['status', 'onShelfTime,desc']},
      {marketInstStatus: Channel.directPurchase, mixStr},
    ),
}

/** The platform decides whom to remind that the buyer pays the fee here. */
async function remindOfFee() {
  // Taken before the request, so that the check after it can tell whether the member has moved on;
  // the notice then stays away.
  const screen = topScreen()
  const answer = await Api.MemberInfo.checkSuperMarketNotify()
  if (failed(answer) || !answer.flag || !screen.isShown()) return
  await notice({title: '温馨提示', message: '渡鸥超市的交易由买方承担服务费', modal: false})
}

/** The direct-purchase market. */
export function SuperMarket() {
  const [tab, setTab] = useState(0)
  const filter = useFilter({mixStr: ''})
  const {mixStr} = filter.values
  // Runs once, when the screen mounts; logging in while it stays open does not bring the reminder.
  useEffect(() => {
    if (getToken()) remindOfFee()
  }, [])

  // Applies with no changes of its own, since typing has already put the words into the filter.
  function search() {
    Keyboard.dismiss()
    filter.apply({})
  }

  const searchRow = (
    <Row gap={4} style={styles.search}>
      <SearchBar
        placeholder="搜索品种/品名/会员名/存货地"
        value={mixStr}
        onChangeText={mixStr => filter.type({mixStr})}
        onSearch={search}
      />
      <TextButton text="搜索" onPress={search} />
    </Row>
  )
  // The differing keys make React mount a new Grid for each tab. Without them it would keep one
  // Grid in that place and carry the list state of one kind over to the other.
  return (
    <Page title={<MarketName />} header={searchRow}>
      <Tabs tabs={[auctions, listings]} tab={tab} onTab={setTab} />
      {tab === 0 ? (
        <Grid key={tab} kind={auctions} filter={filter} />
      ) : (
        <Grid key={tab} kind={listings} filter={filter} />
      )}
    </Page>
  )
}

function Grid<Lot extends MarketLot>({kind, filter}: {kind: Kind<Lot>; filter: Filter<{mixStr: string}>}) {
  const list = usePagedList({
    key: filter.key,
    // An empty search box sends no mixStr at all instead of an empty one.
    load: at => kind.load(filter.values.mixStr || undefined, at),
  })
  // Worked out once per render and given to every card, so that all faces compare with the same
  // day.
  const today = timestampToDate(Date.now())
  // Up to 10 rows, five lines in two columns, the list ends silently.
  return (
    <PagedList
      list={list}
      columns={2}
      silentEnd={list.rows.length <= 10}
      card={lot => <MarketCrad lot={lot} face={kind.face(lot, today)} />}
    />
  )
}

const styles = StyleSheet.create({search: {paddingHorizontal: Metrics.gap, backgroundColor: Colors.white}})
