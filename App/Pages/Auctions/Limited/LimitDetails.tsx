import {type ReactNode, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {FlowSection} from '@/Components/Lot/FlowSection'
import {Gallery} from '@/Components/Lot/Gallery'
import {FileRows, GoodsSection} from '@/Components/Lot/GoodsSection'
import {PartySection, useOwnerContact} from '@/Components/Lot/Party'
import {PriceText, showPremiumPrompt} from '@/Components/Lot/PriceText'
import {KeyTerms, termSection} from '@/Components/Lot/TermRows'
import {spotDeliveryTerms} from '@/Components/Lot/terms'
import {Button, TextButton} from '@/Kit/Button'
import {Card, Column, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Section} from '@/Kit/Rows'
import {SectionTabs} from '@/Kit/SectionTabs'
import {Text} from '@/Kit/Text'
import {AbsentLot} from '@/Pages/Auctions/Live/AbsentLot'
import {BidsHeading} from '@/Pages/Auctions/Live/BidPreview'
import {BidRecord, bidDayAndTime} from '@/Pages/Auctions/Live/BidRecord'
import {BidRow} from '@/Pages/Auctions/Live/BidRow'
import {useLiveLot} from '@/Pages/Auctions/Live/useLiveLot'
import type {BidPushInfoDetail} from '@/Service/records/bidding'
import type {LimitedSale} from '@/Service/records/limitedSale'
import {PayPageType} from '@/Service/records/pay'
import {useFocus} from '@/State/focus'
import {navigator, useParams} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {withUnit} from '@/Utils/words'
import {goodsFlow} from '../Detail/AuctionBody'
import {WonCard} from '../Detail/notices'
import {masksSeller} from '../Detail/rules'
import {bidOnSale, tellOfOpeningBid} from './bidOnSale'
import {limitedFamily} from './limitedFamily'
import {hasWon, offersBid, outMarkOf, standstillOf} from './rules'
import {type Ending, saleContractTerms, saleFigures, saleMainTerms, saleTradeTerms} from './saleTerms'

const title = '限时抢购详情'
const shownBids = 2
/** The heading counts no further. */
const mostCounted = 8

const openQuestions = () => navigator.navigate('Question')

/** A limited-time sale. Its deadline shows as a time only; when it passes, the sale is read anew. */
export function LimitDetails() {
  const {id} = useParams<'LimitDetails'>()
  const live = useLiveLot(limitedFamily, id)
  const user = useUser()
  const can = useCan()
  const openingBid = useRef<string>(undefined)
  useFocus(() => {
    const price = openingBid.current
    openingBid.current = undefined
    if (price) tellOfOpeningBid(live, price)
  })
  const sale = live.lot
  if (!sale) return <AbsentLot title={title} of={live.reading} />

  const standstill = standstillOf(sale, user, can)
  const bids = offersBid(sale, user, can)
  const toBid = () =>
    bidOnSale(live, (payInfo, price) => {
      openingBid.current = price
      const enterInfo = {...payInfo, payPageType: PayPageType.signUp, aucId: sale.aucId}
      navigator.navigate('OnLinePay', {enterInfo, backRouteName: 'LimitDetails', backRouteParams: {id}})
    })
  const bar = (bids || standstill) && (
    <Row>
      {bids && <Button text="出价" fill onPress={toBid} />}
      {standstill ? (
        <View style={[Helpers.fillCenter, styles.standstill]}>
          <Text size="large" color="gray6" bold>
            {standstill}
          </Text>
        </View>
      ) : null}
    </Row>
  )
  return (
    <Page title={title} footer={bar}>
      <Body sale={sale} finishTime={live.finishTime} remainDelayCount={live.remainDelayCount}>
        {hasWon(sale, live.rows) && <WonCard />}
        <Bids sale={sale} rows={live.rows} total={live.total} onMore={live.more} />
      </Body>
    </Page>
  )
}

function Body({sale, children, ...ending}: Ending & {sale: LimitedSale; children: ReactNode}) {
  const seller = useOwnerContact(sale)
  const masked = masksSeller(sale, useUser())
  const files = sale.auctionFileDTOS ?? []
  const goods = (
    <>
      <GoodsSection title="商品详情" lot={sale} pictures={sale.auctionImgDTOS ?? []} />
      <PartySection
        title="卖家信息"
        contact={seller}
        placeLabel="所在地"
        project={{label: '项目名', value: sale.projectName}}
        masked={masked}
      />
    </>
  )
  const sections = [
    {title: '商品详情', content: goods},
    termSection('交易信息', saleTradeTerms(sale)),
    termSection('交收信息', spotDeliveryTerms(sale)),
    termSection('合同约定', saleContractTerms(sale)),
  ]
  const head = (
    <>
      <Gallery pictures={sale.auctionImgDTOS} />
      <Column gap={Metrics.gap} style={styles.cards}>
        <Card gap={6}>
          <Text size="regular" color="word" bold lines={2}>
            {sale.goodsName}
          </Text>
          <PriceText amount={sale.unitPrice} per={sale.unitName} size="hero" />
        </Card>
        {children}
        <KeyTerms figures={saleFigures(sale)} terms={saleMainTerms(sale, ending, openQuestions)} />
        {files.length > 0 && (
          <Section title="相关附件">
            <FileRows files={files} />
          </Section>
        )}
      </Column>
    </>
  )
  const flow = (
    <FlowSection
      title="交易流程"
      steps={goodsFlow}
      right={<TextButton text="大家都在问 >" onPress={openQuestions} />}
    />
  )
  return <SectionTabs head={head} lower={flow} sections={sections} />
}

type BidsProps = {sale: LimitedSale; rows: BidPushInfoDetail[]; total: number; onMore: () => void}

function Bids({sale, rows, total, onMore}: BidsProps) {
  const [recordOpen, setRecordOpen] = useState(false)
  const markLook = {leadColor: Colors.red, out: outMarkOf(sale)}
  return (
    <Card rows>
      <BidsHeading
        title={`出价记录（${Math.min(total || 0, mostCounted)}）`}
        link={rows.length > shownBids ? '查看更多' : undefined}
        onLink={() => setRecordOpen(true)}
      />
      {rows.length === 0 && (
        <Text color="gray9" align="center" style={styles.noBids}>
          暂无出价
        </Text>
      )}
      <View role="list" aria-label="最新出价" style={styles.bids}>
        {rows.slice(0, shownBids).map((row, index) => (
          <BidRow
            key={index}
            leading={Boolean(row.ahead)}
            markLook={markLook}
            name={row.entName}
            price={row.price}
            quantity={withUnit(row.count, sale.unitName)}
            time={bidDayAndTime(row)}
            onHiddenPrice={showPremiumPrompt}
          />
        ))}
      </View>
      {recordOpen && (
        <BidRecord
          rows={rows}
          total={total}
          markLook={markLook}
          unitName={sale.unitName}
          onMore={onMore}
          onClose={() => setRecordOpen(false)}
        />
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  cards: {padding: Metrics.gap},
  standstill: {height: Metrics.touch, borderRadius: 22, backgroundColor: Colors.ground},
  bids: {paddingVertical: 4},
  noBids: {paddingTop: 18, paddingBottom: 10},
})
