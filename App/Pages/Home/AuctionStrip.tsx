/*
 * Draws the home page's strip of auctions from the list it is given, and opens an auction's
 * details on a tap. The first two auctions get a line with their status, the next four a smaller
 * tile with a ribbon. Both kinds take their status from `statusOf`, so they follow the same rules.
 */
import AlarmClock from 'lucide-react-native/icons/alarm-clock'
import Zap from 'lucide-react-native/icons/zap'
import {StyleSheet, View} from 'react-native'
import {LotCover} from '@/Components/Lot/LotCover'
import {TaxTag} from '@/Components/Lot/TaxTag'
import {Gradient} from '@/Kit/Gradient'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {useIsNarrow} from '@/Kit/useColumnWidth'
import type {AuctionListItem} from '@/Service/records/auction'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {timestampToDate} from '@/Utils/dates'
import {stripStatus} from './rules'

type Props = {auction: AuctionListItem}

/**
 * The clock is read when the strip is drawn. Nothing here ticks, so a status moves on only with
 * the next drawing.
 */
const statusOf = (auction: AuctionListItem) => stripStatus(auction, timestampToDate(Date.now()))
const open = ({aucId}: AuctionListItem) => navigator.navigate('AuctionCenterDetails', {id: aucId})

/** Two auctions with their times, and four more below them. Until they are known it keeps their room; without any it is absent. */
export function AuctionStrip({auctions}: {auctions?: AuctionListItem[]}) {
  // Places 0 and 1 lead, 2 to 5 follow, and whatever comes after the sixth is dropped. While the
  // auctions are unknown both lists are empty, which leaves the heading alone in the card.
  const [leading, further] = [auctions?.slice(0, 2) ?? [], auctions?.slice(2, 6) ?? []]
  // The size also goes into the height kept while loading: 213 + 62 = 275 on a narrow window, 213
  // + 74 = 287 otherwise. A change to the layout of the tiles needs a new 213, or the page will
  // jump when the auctions arrive.
  const coverSize = useIsNarrow() ? 62 : 74
  // An unknown list has no length and passes on to the empty card. This stands below `useIsNarrow`
  // because hooks must run in the same order at every drawing.
  if (auctions?.length === 0) return null
  return (
    <Card style={!auctions && {height: 213 + coverSize}}>
      <View style={styles.glow}>
        <Gradient from="#FFE3D6" to={Colors.white} vertical />
      </View>
      <Row gap={4}>
        <Zap size={18} color={Colors.red} fill={Colors.red} />
        <Text role="heading" size="regular" color="word" bold fill>
          热门秒杀
        </Text>
        <Text size="small" color="amber">
          源头好货 · 价高者得
        </Text>
      </Row>
      <Row gap={0}>
        {leading.map(auction => (
          <Leading key={auction.aucId} auction={auction} />
        ))}
      </Row>
      {further.length > 0 && (
        <>
          <Divider />
          <Row gap={0} align="flex-start" style={styles.furtherRow}>
            {further.map(auction => (
              <Further key={auction.aucId} auction={auction} coverSize={coverSize} />
            ))}
          </Row>
        </>
      )}
    </Card>
  )
}

/**
 * Its cover stays at 62 whatever the window's width, unlike the covers of the further tiles.
 */
function Leading({auction}: Props) {
  const {text, color} = statusOf(auction)
  return (
    <Tap onPress={() => open(auction)} style={styles.leading}>
      <Row gap={4}>
        <AlarmClock size={13} color={Colors[color]} />
        <Text size="small" color={color} bold lines={1}>
          {text}
        </Text>
      </Row>
      <Row>
        <LotCover url={auction.coverImgUrl} size={62} />
        <Column fill gap={5}>
          <Text color="word" bold lines={1}>
            {auction.goodsName}
          </Text>
          <TaxTag flag={auction.taxPriceFlag} />
        </Column>
      </Row>
    </Tap>
  )
}

function Further({auction, coverSize}: Props & {coverSize: number}) {
  return (
    <Tap onPress={() => open(auction)} style={styles.further}>
      <LotCover url={auction.coverImgUrl} ribbon={statusOf(auction).ribbon} size={coverSize} />
      <Text size="small" color="word" bold lines={1}>
        {auction.goodsName}
      </Text>
      <TaxTag flag={auction.taxPriceFlag} />
    </Tap>
  )
}

/**
 * The leading tiles take half the width each and the further ones a quarter, which matches the 2
 * and 4 cut from the list. The glow is placed absolutely, so it takes no room from the heading
 * drawn over it.
 */
const styles = StyleSheet.create({
  glow: {position: 'absolute', top: 0, left: 0, right: 0, height: 84},
  leading: {width: '50%', gap: 6, paddingRight: 6},
  furtherRow: {marginHorizontal: -4},
  further: {width: '25%', alignItems: 'center', gap: 4, paddingHorizontal: 2},
})
