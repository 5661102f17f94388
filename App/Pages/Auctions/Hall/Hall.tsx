/*
 * Shows an asset auction to its selling side as one list, with the bids as rows and everything
 * else in the list's header. Both exported screens are the same `Hall` with a different
 * `HallSide`, which serves as the family for `useLiveLot` and supplies the word for watchers.
 * `Head` combines the auction's record with the live figures, and the wording comes from
 * `hallTerms`. The only thing to press that the hall adds itself is the auctioneer's sheet.
 */
import Eye from 'lucide-react-native/icons/eye'
import MessageSquareText from 'lucide-react-native/icons/message-square-text'
import Users from 'lucide-react-native/icons/users'
import {useEffect, useState} from 'react'
import {FlatList, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {DealStamp} from '@/Components/Deal/DealStamp'
import {Gallery} from '@/Components/Lot/Gallery'
import {TermRows} from '@/Components/Lot/TermRows'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {Sheet} from '@/Kit/popups'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import {type Live, useLiveLot} from '@/Pages/Auctions/Live/useLiveLot'
import {type AuctionDetail, AuctionStatus, isAsset, MarginWay} from '@/Service/records/auction'
import {useParams} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {joined} from '@/Utils/words'
import {Announcement, AuctioneerCard, Messages} from '../Detail/AuctioneerPanel'
import {isLive} from '../Detail/rules'
import {StatusBand} from '../Detail/StatusStrip'
import {Count} from '../Detail/Summary'
import {bidCells, bidTitles, extensionRule, hallBand, hallTerms, statusTag} from './hallTerms'
import {type HallSide, ownerHall, sellerHall} from './sides'

const title = '拍卖大厅'

export const AuctionCenterDetailsForSeller = () => <Hall side={sellerHall} />
/** The hall of the asset's owner. */
export const AuctionCenterDetailsForBuyer = () => <Hall side={ownerHall} />

/** Where an asset auction is watched by those who sell it: every bid, and nothing to do. */
function Hall({side}: {side: HallSide}) {
  // The type names both routes because one component serves them.
  const {id} = useParams<'AuctionCenterDetailsForSeller' | 'AuctionCenterDetailsForBuyer'>()
  const live = useLiveLot(side, id)
  // `lot` is what gets drawn, while `loaded` only drives the effect below.
  const {lot: auction, loaded} = live
  const {bottom} = useSafeAreaInsets()

  // Runs again for each new `loaded`. It only ever stores the online way: an auction with another
  // way of paying leaves the stored value as it was.
  useEffect(() => {
    if (loaded && isAsset(loaded) && is(loaded.buyerDepositType, MarginWay.online))
      Storage.set('payMarginWay', MarginWay.online)
  }, [loaded])

  // Has to stay below the hooks, which React needs to run in the same order in every render.
  if (!auction) return <DetailScreen title={title} of={live.reading} empty="暂无内容" />
  // With three bids the keys from the top are 3, 2, 1; a fourth on top takes key 4 and the others
  // keep theirs. This relies on the newest bid being first, as does the red colour of row 0. The
  // bottom inset is added to the padding so that the end of the list can scroll clear of the
  // system's edge.
  return (
    <Page title={title}>
      <FlatList
        role="list"
        aria-label="出价记录"
        data={live.rows}
        // Counted from the oldest, so that a bid keeps its row when another comes on top.
        keyExtractor={(_, index) => String(live.rows.length - index)}
        renderItem={({item, index}) => (
          <View role="listitem">
            <Cells texts={bidCells(item)} color={index === 0 ? 'red' : 'word'} />
          </View>
        )}
        ListHeaderComponent={<Head auction={auction} live={live} watchersWord={side.watchersWord} />}
        ListEmptyComponent={
          <View style={styles.record}>
            <NotContent text="暂无出价记录" />
          </View>
        }
        ListFooterComponent={<View style={[styles.record, styles.recordFoot]} />}
        contentContainerStyle={{paddingBottom: Metrics.gap + bottom}}
      />
    </Page>
  )
}

type HeadProps = {auction: AuctionDetail; live: Live<AuctionDetail>; watchersWord: string}

function Head({auction, live, watchersWord}: HeadProps) {
  // Until `bidTime` is known, an empty list may just mean that the bids have not been read, so
  // undefined is passed and a live band shows no price. A known count of zero passes the empty
  // rows, and the band falls back to the starting price.
  const bids = live.bidTime === undefined ? undefined : live.rows
  // Decides both the stamp and the margin that keeps the name from running under it.
  const dealt = is(auction.status, AuctionStatus.dealt)
  // The two counts fall back differently. A live `signCount` of 0 is shown even if the record says
  // 5, whereas a `currentPeople` of 0 gives way to the record's `crowdNum`. The ternary around the
  // auctioneer's part keeps a falsy licence number from being rendered itself, since React Native
  // wants text inside `Text`.
  return (
    <>
      <Gallery pictures={auction.auctionImgDTOS} videos={auction.auctionVideoDTOList} />
      <StatusBand status={auction.status} {...hallBand(auction, bids)} deadline={live.deadline} inHall />
      <Column gap={Metrics.gap} style={styles.cards}>
        <Card gap={8}>
          <Text size="regular" color="word" bold lines={2} style={dealt && styles.besideStamp}>
            {joined('', auction.catName, auction.goodsName)}
          </Text>
          <Row gap={16}>
            <Tag {...statusTag(auction)} />
            <Count icon={Users} text={`${live.signCount ?? auction.signNum ?? 0}人报名`} />
            <Count icon={Eye} text={`${live.currentPeople || auction.crowdNum || 0}${watchersWord}`} />
          </Row>
          {dealt && <DealStamp />}
        </Card>
        <Card gap={12}>
          {auction.assetAuctioneer?.licenseNumber ? <AuctioneerSpeech auction={auction} live={live} /> : null}
          <TermRows blank terms={hallTerms(auction, live.overPrice)} />
          <Divider />
          <Text size="small" color="gray9">
            {extensionRule}
          </Text>
        </Card>
      </Column>
      <View style={[styles.record, styles.recordHead]}>
        <TitleComp text={`出价记录(${live.rows.length})`} />
      </View>
      <Cells texts={bidTitles} color="gray9" />
    </>
  )
}

/**
 * Draws the titles and the bids alike, so the columns line up. The shares are 3, 3, 2 and 2, which
 * gives the number and the price about 30% of the width each and the other two about 20%. Keys
 * come from `bidTitles`, so `texts` must have no more entries than that list.
 */
function Cells({texts, color}: {texts: string[]; color: 'red' | 'word' | 'gray9'}) {
  return (
    <Row gap={2} style={[styles.record, styles.cells, Helpers.lineBelow]}>
      {texts.map((text, column) => (
        <Text
          key={bidTitles[column]}
          size="small"
          color={color}
          align="center"
          lines={1}
          style={{flex: column < 2 ? 3 : 2}}>
          {text}
        </Text>
      ))}
    </Row>
  )
}

/** The way to the auctioneer's sheet, and the sheet, which follows the pushes while it is open. */
function AuctioneerSpeech({auction, live}: Omit<HeadProps, 'watchersWord'>) {
  const [open, setOpen] = useState(false)

  // Only a live auction is refreshed, since its figures may still change. The refresh is not
  // awaited, so the sheet opens at once with what is already there.
  function show() {
    if (isLive(auction)) live.refresh()
    setOpen(true)
  }

  // The sheet is mounted only while open, so closing it discards its contents and not just hides
  // them.
  return (
    <>
      <Tap onPress={show} style={[Helpers.center, styles.speech]}>
        <MessageSquareText size={18} color={Colors.mainTone} />
        <Text color="mainTone" bold>
          拍卖师发言
        </Text>
      </Tap>
      {open && (
        <Sheet title="拍卖师发言" onClose={() => setOpen(false)}>
          <Column style={styles.sheet}>
            <AuctioneerCard auctioneer={auction.assetAuctioneer} />
            <Divider />
            {live.announcement && <Announcement {...live.announcement} />}
            <Messages messages={live.messages} />
          </Column>
        </Sheet>
      )}
    </>
  )
}

/**
 * The bid table is drawn as one white card from separate list parts: all share the side margin,
 * the head rounds the upper corners and the foot the lower ones. The sheet asks for a height of
 * 560 but may shrink where there is less room.
 */
const styles = StyleSheet.create({
  cards: {padding: Metrics.gap},
  record: {marginHorizontal: Metrics.gap, backgroundColor: Colors.white},
  recordHead: {
    padding: Metrics.padding,
    paddingBottom: 4,
    borderTopLeftRadius: Metrics.radius,
    borderTopRightRadius: Metrics.radius,
  },
  recordFoot: {height: Metrics.radius, borderBottomLeftRadius: Metrics.radius, borderBottomRightRadius: Metrics.radius},
  besideStamp: {marginRight: 64},
  cells: {height: 40, paddingHorizontal: 6},
  speech: {flexDirection: 'row', gap: 6, height: Metrics.touch, borderRadius: 8, backgroundColor: Colors.paleBlue},
  sheet: {height: 560, flexShrink: 1},
})
