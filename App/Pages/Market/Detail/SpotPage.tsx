/*
 * Lays out the detail page shared by listed lots and purchase requests: pictures, price, key
 * figures, the other party and the sections of terms. The caller turns its record into a SpotFace
 * first, so what is written here comes mostly from that face, and the raw lot is read for the
 * price, the goods and the owner. `face.market` is the switch between the mall and the
 * direct-purchase look. SpotPage builds the bottom bar from the caller's actions and leaves the
 * price block to PriceCard.
 */
import ClipboardList from 'lucide-react-native/icons/clipboard-list'
import FilePen from 'lucide-react-native/icons/file-pen-line'
import Receipt from 'lucide-react-native/icons/receipt-text'
import Truck from 'lucide-react-native/icons/truck'
import Wallet from 'lucide-react-native/icons/wallet'
import {StyleSheet, View} from 'react-native'
import {FloatingPriceBadge} from '@/Components/Contract/FloatingPriceBadge'
import {FlowSection, type FlowStep} from '@/Components/Lot/FlowSection'
import {Gallery} from '@/Components/Lot/Gallery'
import {GoodsSection} from '@/Components/Lot/GoodsSection'
import {BuyerFeeStrip, MarketBanner} from '@/Components/Lot/MarketMarks'
import {PartyCard, PartySection, useOwnerContact} from '@/Components/Lot/Party'
import {PriceText} from '@/Components/Lot/PriceText'
import {ShareButton} from '@/Components/Lot/ShareButton'
import {TaxTag} from '@/Components/Lot/TaxTag'
import {KeyTerms, termSection} from '@/Components/Lot/TermRows'
import {lowestPrice} from '@/Components/Lot/terms'
import {type Action, Actions} from '@/Kit/Button'
import {Card, Column, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {SectionTabs} from '@/Kit/SectionTabs'
import {Text} from '@/Kit/Text'
import type {Id} from '@/Service/records/common'
import {CodeOf} from '@/Service/records/lot'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {floatingPrice, posterOf, type SpotFace, type SpotLot} from './spotTerms'

export const title = '商品详情'
export const marketTitle = '定价直采详情'

const flow: FlowStep[] = [
  [ClipboardList, '下单订货'],
  [Wallet, '在线付款'],
  [FilePen, '签订合同'],
  [Truck, '交收验货'],
  [Receipt, '验票结算'],
]

type Shown = {lot: SpotLot; face: SpotFace}

/** The page of a listed lot or a purchase request. Without `actions` it has no bottom bar at all. */
export function SpotPage({id, lot, face, actions}: Shown & {id: Id; actions?: Action[]}) {
  // Fetched once here and handed to both PartyCard and PartySection, so the two places that show
  // the owner share one contact.
  const contact = useOwnerContact(lot)
  // Stays undefined when the caller gives no actions, which also removes the share button, as that
  // lives in the same bar.
  const bar = actions && (
    <Row>
      <ShareButton bizId={id} bizType={CodeOf.spotLot} poster={posterOf(lot, face)} />
      <View style={Helpers.fill}>
        <Actions actions={actions} />
      </View>
    </Row>
  )
  // A face with `market` swaps the title, adds the banner and drops the trade flow and the seal
  // hint. It also gives GoodsSection an empty picture list, where other pages pass undefined.
  return (
    <Page title={face.market ? marketTitle : title} footer={bar}>
      <SectionTabs
        head={
          <>
            <Gallery pictures={face.pictures} videos={face.videos} />
            <Column gap={Metrics.gap} style={styles.cards}>
              <PriceCard lot={lot} face={face} />
              {face.market && <MarketBanner />}
              <KeyTerms figures={face.figures} terms={face.mainTerms} />
              {!face.market && <FlowSection title="交易流程" steps={flow} />}
            </Column>
          </>
        }
        lower={<PartyCard name={lot.entName} contact={contact} masked={face.party.masked} tellsSeal={!face.market} />}
        sections={[
          {title, content: <GoodsSection title={title} lot={lot} files={face.files} pictures={face.market && []} />},
          {title: face.party.title, content: <PartySection {...face.party} contact={contact} />},
          termSection('交易信息', face.trade),
          termSection('交收信息', face.delivery),
          termSection('合同约定', face.contract),
        ]}
      />
    </Page>
  )
}

/**
 * The price can be a range from lowestPrice up to instPrice. The floating badge and the fee strip
 * depend on the face, so a purchase request, whose face sets neither, shows just price, name and
 * number.
 */
function PriceCard({lot, face}: Shown) {
  return (
    <Card gap={6}>
      <Row>
        <PriceText amount={lot.instPrice} from={lowestPrice(lot)} per={lot.unitName} size="hero" />
        {face.floating && <FloatingPriceBadge message={floatingPrice.message} />}
      </Row>
      <Row gap={6}>
        <TaxTag flag={lot.taxPriceFlag} />
        <Text size="regular" color="word" bold lines={1}>
          {lot.goodsName}
        </Text>
      </Row>
      <Text size="small" color="gray9">
        {face.number}
      </Text>
      {face.market && <BuyerFeeStrip fee={face.market.fee} />}
    </Card>
  )
}

const styles = StyleSheet.create({cards: {padding: Metrics.gap}})
