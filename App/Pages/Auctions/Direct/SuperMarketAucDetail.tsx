/*
 * Draws the detail page of one market lot and keeps it in step with the live reading. The route's
 * id goes to `useLiveLot`, and its result feeds the status band, the counts and the bid preview,
 * which are handed as children to a body of tabs and terms. The bottom bar exists only while the
 * auction has no result, and picks its buttons from the sign-up standing, the viewer's rights and
 * the width of the screen. Bidding and subscribing go back to the same `live` object.
 */
import Bell from 'lucide-react-native/icons/bell'
import FileText from 'lucide-react-native/icons/file-text'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {BarIcon} from '@/Components/Lot/BarIcon'
import {FlowSection} from '@/Components/Lot/FlowSection'
import {Gallery} from '@/Components/Lot/Gallery'
import {GoodsSection} from '@/Components/Lot/GoodsSection'
import {BuyerFeeStrip, MarketBanner} from '@/Components/Lot/MarketMarks'
import {PartyCard, PartySection, useOwnerContact} from '@/Components/Lot/Party'
import {ShareButton} from '@/Components/Lot/ShareButton'
import {subscribeTo} from '@/Components/Lot/SubscribeMark'
import {KeyTerms, termSection} from '@/Components/Lot/TermRows'
import {buyerFee} from '@/Components/Lot/terms'
import {Card, Column, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {SectionTabs} from '@/Kit/SectionTabs'
import {useIsNarrow} from '@/Kit/useColumnWidth'
import {AbsentLot} from '@/Pages/Auctions/Live/AbsentLot'
import {BidPreview} from '@/Pages/Auctions/Live/BidPreview'
import {type Live, useLiveLot} from '@/Pages/Auctions/Live/useLiveLot'
import {Barred, SignUpButtons} from '@/Pages/Auctions/SignUp/SignUpButtons'
import {signUpStanding} from '@/Pages/Auctions/SignUp/signUpRules'
import {signUpInMarket} from '@/Pages/Auctions/SignUp/useSignUpGate'
import {MarketSignUpOutcome} from '@/Pages/Auctions/SignUp/useSignUpOutcome'
import {type AuctionDetail, BidPolicy, hasResult} from '@/Service/records/auction'
import {CodeOf} from '@/Service/records/lot'
import {useParams} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {joined} from '@/Utils/words'
import {explainMargin, goodsFlow} from '../Detail/AuctionBody'
import {contractTerms} from '../Detail/auctionTerms'
import {BidButton, NoticeButton} from '../Detail/BottomBar'
import {CommonQuestions} from '../Detail/CommonQuestions'
import {jumpNotice, ResultNotice, WonNotice} from '../Detail/notices'
import {offerPrice} from '../Detail/offerPrice'
import {hearsLastMinute, masksSeller, mayBid} from '../Detail/rules'
import {StatusBand} from '../Detail/StatusStrip'
import {Counts, Heading} from '../Detail/Summary'
import {marketFamily} from './marketFamily'
import {
  marketDeliveryTerms,
  marketFigures,
  marketMainTerms,
  marketPoster,
  marketQuestions,
  marketTradeTerms,
} from './marketTerms'
import {bandOf, marketSteps} from './rules'

/**
 * Shared by the page with a lot and the one without, so the title stays the same when the lot
 * arrives.
 */
const title = '竞价直采详情'

/** A bidding lot of the direct-purchase market. */
export function SuperMarketAucDetail() {
  const {id} = useParams<'SuperMarketAucDetail'>()
  const live = useLiveLot(marketFamily, id)
  // The lot is tested first, so a page that has one keeps showing it whatever `live.reading` says.
  if (live.lot) return <MarketAuction auction={live.lot} live={live} />
  return <AbsentLot title={title} of={live.reading} />
}

function MarketAuction({auction, live}: {auction: AuctionDetail; live: Live<AuctionDetail>}) {
  const {rows, lastTimePrice} = live
  const {status, unitName} = auction
  // Becomes false once there is a result, which leaves the page without a footer. `onBid` hands
  // over the lot and `live` of the current render, so a press works with the figures last drawn.
  const bar = !hasResult(status) && (
    <MarketBar
      auction={auction}
      lastTimePrice={lastTimePrice}
      onBid={() => offerPrice(auction, live)}
      onSubscribed={live.reload}
    />
  )
  // The first row is taken as the top bid. With a unit price of 100 and a first bid of 130 the
  // band of a running auction shows 130, and with no rows it falls back to 100. The sign-up
  // outcome depends on `live.loaded`, not on the lot drawn above it.
  return (
    <Page title={title} footer={bar}>
      <Body auction={auction} remainDelayCount={live.remainDelayCount}>
        <StatusBand
          status={status}
          {...bandOf(auction, rows[0]?.price)}
          deadline={live.deadline}
          warns={hearsLastMinute(auction)}
        />
        <Column gap={Metrics.gap} style={styles.cards}>
          <Card gap={8}>
            <Heading
              auction={auction}
              name={joined('', auction.catName, auction.goodsName)}
              taxed={Boolean(unitName)}
            />
            <Counts auction={auction} watchers={live.currentPeople} bids={live.bidTime ?? 0} />
            <BuyerFeeStrip fee={buyerFee(auction)} />
          </Card>
          <WonNotice auction={auction} />
          {hasResult(status) && <ResultNotice id={auction.trdResultAnnouncementId} />}
          <BidPreview
            rows={rows}
            total={live.total}
            status={status}
            unitName={unitName}
            marks={is(auction.bidPolicy, BidPolicy.normal)}
            onMore={live.more}
          />
        </Column>
      </Body>
      {live.loaded && <MarketSignUpOutcome auction={live.loaded} />}
    </Page>
  )
}

type BodyProps = {auction: AuctionDetail; remainDelayCount?: number; children: ReactNode}

/** The page around its `children`, the part that pushes change. */
function Body({auction, remainDelayCount, children}: BodyProps) {
  // Asked for once and given to both the seller's tab and the card further down, so the two work
  // from one contact.
  const seller = useOwnerContact(auction)
  // The seller is masked unless the viewer owns the lot, is premium or has signed up. The same
  // flag must reach the tab and the card, or one would show what the other hides.
  const masked = masksSeller(auction, useUser())
  const project = {label: '项目名称', value: auction.projectName}
  // The order here is the order handed to the tabs. The goods tab gets no pictures, since those of
  // the lot go to the gallery in the head. `explainMargin` is wrapped in a function, which leaves
  // the moment of the call to `contractTerms`.
  const sections = [
    {
      title: '商品详情',
      content: <GoodsSection title="商品详情" lot={auction} files={auction.auctionFileDTOS} pictures={[]} />,
    },
    {title: '卖家信息', content: <PartySection title="卖家信息" contact={seller} project={project} masked={masked} />},
    termSection('交易信息', marketTradeTerms(auction)),
    termSection('交收信息', marketDeliveryTerms(auction)),
    termSection(
      '合同约定',
      contractTerms(auction, () => explainMargin(auction), {inMarket: true}),
    ),
  ]
  // The children end in a column that already has padding below, so this column drops its own at
  // the top; otherwise the gap between the cards would double.
  const head = (
    <>
      <Gallery pictures={auction.auctionImgDTOS} videos={auction.auctionVideoDTOList} />
      {children}
      <Column gap={Metrics.gap} style={[styles.cards, {paddingTop: 0}]}>
        <MarketBanner />
        <KeyTerms figures={marketFigures(auction)} terms={marketMainTerms(auction, remainDelayCount)} />
      </Column>
    </>
  )
  const lower = (
    <>
      <FlowSection title="交易流程" steps={goodsFlow} />
      <PartyCard name={auction.entName} contact={seller} masked={masked} tellsSeal={false} />
    </>
  )
  return (
    <SectionTabs head={head} lower={lower} sections={sections}>
      <CommonQuestions questions={marketQuestions} />
    </SectionTabs>
  )
}

type BarProps = {auction: AuctionDetail; lastTimePrice: number; onBid: () => unknown; onSubscribed: () => unknown}

/**
 * Combines three separate questions: which steps the market offers, how the sign-up stands, and
 * how much room there is. The steps come from `marketSteps`, so a change of rights or status
 * belongs there and not in the layout.
 */
function MarketBar({auction, lastTimePrice, onBid, onSubscribed}: BarProps) {
  const user = useUser()
  // `useCan` is a hook called inside an argument, so this line must stay unconditional.
  const offered = marketSteps(auction, user, useCan())
  // There is no room for another button beside the two of a rejected sign-up, nor, on a narrow phone, beside the bid.
  const isNarrow = useIsNarrow()
  // When crowded, the announcement shrinks from a wide button to an icon on the left. A bidder on
  // a narrow phone gets the icon and the bid button; on a wide one the wide notice button stays. A
  // rejected sign-up crowds the bar at any width.
  const crowded = signUpStanding(auction, user) === 'rejected' || (isNarrow && offered.bid)
  // The crowded icon does not ask for `offered.notice`, unlike the wide button and the sign-up
  // buttons. Someone signed up to a running auction who still may not offer a price sees `Barred`
  // in place of the bid button; anyone else without the right to bid sees nothing there.
  return (
    <Row gap={6}>
      <Row gap={0}>
        <ShareButton bizId={auction.aucId} bizType={CodeOf.auction} poster={marketPoster(auction)} />
        {offered.subscribe && <BarIcon icon={Bell} text="订阅" onPress={() => subscribeTo(auction, onSubscribed)} />}
        {crowded && <BarIcon icon={FileText} text="竞买公告" onPress={() => jumpNotice(auction.aucId)} />}
      </Row>
      {offered.notice && !crowded && <NoticeButton aucId={auction.aucId} />}
      {offered.notice && <SignUpButtons auction={auction} signNow={() => signUpInMarket(auction)} />}
      {offered.bid ? <BidButton lastTimePrice={lastTimePrice} onBid={onBid} /> : mayBid(auction) && <Barred />}
    </Row>
  )
}

const styles = StyleSheet.create({cards: {padding: Metrics.gap}})
