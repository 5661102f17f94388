import {useEffect} from 'react'
import {StyleSheet} from 'react-native'
import {useOwnerContact} from '@/Components/Lot/Party'
import {Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {AbsentLot} from '@/Pages/Auctions/Live/AbsentLot'
import {BidPreview} from '@/Pages/Auctions/Live/BidPreview'
import {LeadingBid} from '@/Pages/Auctions/Live/LeadingBid'
import {isOutbid, leaderOf} from '@/Pages/Auctions/Live/liveState'
import {sounds} from '@/Pages/Auctions/Live/sounds'
import {type Live, useLiveLot} from '@/Pages/Auctions/Live/useLiveLot'
import {useSignUpOutcome} from '@/Pages/Auctions/SignUp/useSignUpOutcome'
import {type AuctionDetail, BidPolicy, hasResult, isAsset} from '@/Service/records/auction'
import {useParams} from '@/State/navigator'
import {Metrics} from '@/Theme/Metrics'
import {is, isYes} from '@/Utils/codes'
import {AuctionBody} from './AuctionBody'
import {AuctioneerPanel} from './AuctioneerPanel'
import {auctionFamily} from './auctionFamily'
import {BottomBar} from './BottomBar'
import {HallEntry} from './HallEntry'
import {ResultNotice, WonNotice} from './notices'
import {offerPrice} from './offerPrice'
import {isLive} from './rules'
import {StatusStrip} from './StatusStrip'
import {Summary} from './Summary'
import {useAssetUnion} from './useAssetUnion'

const title = '秒杀详情'

export function AuctionCenterDetails() {
  const {id} = useParams<'AuctionCenterDetails'>()
  const live = useLiveLot(auctionFamily, id)
  if (live.lot) return <Auction auction={live.lot} live={live} />
  return <AbsentLot title={title} of={live.reading} />
}

/** Drawn at every push: hand a part the values it shows, not `live`, and it is left alone while they stay. */
function Auction({auction, live}: {auction: AuctionDetail; live: Live<AuctionDetail>}) {
  const {rows, total, lastTimePrice, timesOvertaken} = live
  const {status, unitName} = auction
  const unionToken = useAssetUnion(auction, live)
  const seller = useOwnerContact(auction)
  useSignUpOutcome(auction)

  const alerts = isAsset(auction) ? timesOvertaken : 0
  useEffect(() => {
    if (alerts > 0) sounds.overtaken()
  }, [alerts])

  const marks = is(auction.bidPolicy, BidPolicy.normal)
  const leader = marks && leaderOf(rows, status)
  const head = (
    <>
      <StatusStrip auction={auction} deadline={live.deadline} remainDelayCount={live.remainDelayCount} />
      {leader && <LeadingBid price={leader.price} name={leader.entName} own={leader.self} outbid={isOutbid(live)} />}
      <Column gap={Metrics.gap} style={styles.cards}>
        <WonNotice auction={auction} />
        <Summary auction={auction} watchers={live.currentPeople} bids={live.bidTime} onSubscribed={live.reload} />
        {isYes(auction.bidAssetAuctioneer) && (
          <AuctioneerPanel
            auctioneer={auction.assetAuctioneer}
            messages={live.messages}
            announcement={live.announcement}
          />
        )}
        {hasResult(status) && <ResultNotice id={auction.trdResultAnnouncementId} />}
        <BidPreview rows={rows} total={total} status={status} unitName={unitName} marks={marks} onMore={live.more} />
      </Column>
    </>
  )

  const bottomBar = isLive(auction) && (
    <BottomBar
      auction={auction}
      seller={seller}
      lastTimePrice={lastTimePrice}
      onBid={() => offerPrice(auction, live, unionToken)}
    />
  )

  return (
    <Page title={title} footer={bottomBar}>
      <AuctionBody auction={auction} seller={seller} remainDelayCount={live.remainDelayCount}>
        {head}
      </AuctionBody>
      {isAsset(auction) && <HallEntry auction={auction} />}
    </Page>
  )
}

const styles = StyleSheet.create({
  cards: {padding: Metrics.gap},
})
