import BadgeCheck from 'lucide-react-native/icons/badge-check'
import FileSearch from 'lucide-react-native/icons/file-search'
import Gavel from 'lucide-react-native/icons/gavel'
import Handshake from 'lucide-react-native/icons/handshake'
import Truck from 'lucide-react-native/icons/truck'
import Wallet from 'lucide-react-native/icons/wallet'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {FlowSection, type FlowStep} from '@/Components/Lot/FlowSection'
import {Gallery} from '@/Components/Lot/Gallery'
import {GoodsSection} from '@/Components/Lot/GoodsSection'
import {PartyCard, PartySection} from '@/Components/Lot/Party'
import {KeyTerms, termSection} from '@/Components/Lot/TermRows'
import {notice} from '@/Kit/dialogs'
import {SectionTabs} from '@/Kit/SectionTabs'
import type {AuctionDetail} from '@/Service/records/auction'
import {isAsset} from '@/Service/records/auction'
import type {EntAndContact} from '@/Service/records/lot'
import {useUser} from '@/State/signedIn'
import {Metrics} from '@/Theme/Metrics'
import {contractTerms, deliveryTerms, figures, mainTerms, sellerView, tradeTerms} from './auctionTerms'
import {CommonQuestions} from './CommonQuestions'
import {RoomForHallEntry} from './HallEntry'

export const goodsFlow: FlowStep[] = [
  [Wallet, '报名交保'],
  [Gavel, '出价竞拍'],
  [BadgeCheck, '竞拍成功'],
  [Handshake, '签订合同'],
  [Truck, '交收结算'],
]
const assetFlow: FlowStep[] = [
  [FileSearch, '阅读公告'],
  [Wallet, '报名交保'],
  [Gavel, '出价竞拍'],
  [BadgeCheck, '成交确认'],
  [Handshake, '办理交割'],
]

export const explainMargin = (auction: AuctionDetail) => notice({message: auction.buyerDepositDesc, ok: '确认'})

type Facts = {auction: AuctionDetail; seller?: EntAndContact}
type TermsProps = {auction: AuctionDetail; remainDelayCount?: number}

/** An auction's page around its `children`, the part that pushes change. Nothing else is drawn again for them. */
export function AuctionBody({auction, seller, remainDelayCount, children}: Facts & TermsProps & {children: ReactNode}) {
  const sections = useSections({auction, seller})
  const head = (
    <>
      <Gallery pictures={auction.auctionImgDTOS} videos={auction.auctionVideoDTOList} />
      {children}
      <AuctionTerms auction={auction} remainDelayCount={remainDelayCount} />
    </>
  )
  return (
    <SectionTabs head={head} lower={<FlowAndSeller auction={auction} seller={seller} />} sections={sections}>
      <CommonQuestions />
      {isAsset(auction) && <RoomForHallEntry />}
    </SectionTabs>
  )
}

function AuctionTerms({auction, remainDelayCount}: TermsProps) {
  return (
    <View style={styles.cards}>
      <KeyTerms figures={figures(auction)} terms={mainTerms(auction, remainDelayCount)} />
    </View>
  )
}

function FlowAndSeller({auction, seller}: Facts) {
  const {hasCard, masked} = sellerView(auction, useUser())
  return (
    <>
      <FlowSection title="竞拍流程" steps={isAsset(auction) ? assetFlow : goodsFlow} />
      {hasCard && <PartyCard name={auction.entName} contact={seller} masked={masked} />}
    </>
  )
}

function useSections({auction, seller}: Facts) {
  const {masked} = sellerView(auction, useUser())
  const asset = isAsset(auction)
  const title = asset ? '标的物介绍' : '商品详情'
  const project = {label: '项目名:', value: auction.projectName}
  const sellerSection = <PartySection title="卖家信息" contact={seller} project={project} masked={masked} />
  return [
    {
      title,
      content: (
        <>
          <GoodsSection title={title} lot={auction} files={auction.auctionFileDTOS} named={!asset} />
          {/* An asset's seller has no tab of its own. */}
          {asset && !masked && sellerSection}
        </>
      ),
    },
    {title: '卖家信息', content: sellerSection, when: !asset},
    termSection('交易信息', tradeTerms(auction)),
    termSection('交收信息', deliveryTerms(auction)),
    {
      ...termSection(
        '合同约定',
        contractTerms(auction, () => explainMargin(auction)),
      ),
      when: !asset,
    },
  ]
}

const styles = StyleSheet.create({cards: {padding: Metrics.gap, paddingTop: 0}})
