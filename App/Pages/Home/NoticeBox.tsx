/*
 * Draws the home page card that sets announcements beside an optional price poster. The
 * announcements pass through inPairs, and the Ticker shows each pair as one row of two columns, 65
 * high. The whole left side is a single tap target that leads to BiddingResult, so a single
 * announcement cannot be opened from here. The gold poster stands at the right only while
 * premiumOffered is true, and its tap hands showPremiumPrompt to openPriceInquiry.
 */
import ChartNoAxesCombined from 'lucide-react-native/icons/chart-no-axes-combined'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Megaphone from 'lucide-react-native/icons/megaphone'
import {StyleSheet} from 'react-native'
import {showPremiumPrompt} from '@/Components/Lot/PriceText'
import {openPriceInquiry} from '@/Components/Premium/openPriceInquiry'
import {Card, Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {PortalAnnouncement} from '@/Service/records/home'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {withoutYear} from '@/Utils/dates'
import {Poster} from './Poster'
import {inPairs} from './rules'
import {Ticker} from './Ticker'

type Props = {announcements: PortalAnnouncement[]; premiumOffered: boolean}

export function NoticeBox({announcements, premiumOffered}: Props) {
  return (
    <Card style={styles.box}>
      <Tap label="秒杀公告" onPress={() => navigator.navigate('BiddingResult')} style={styles.notices}>
        <Row gap={5}>
          <Megaphone size={17} color={Colors.mainTone} />
          <Text size="large" color="word" bold fill>
            秒杀公告
          </Text>
          <ChevronRight size={16} color={Colors.gray9} />
        </Row>
        <Ticker
          height={65}
          rows={inPairs(announcements)}
          row={([left, right]) => (
            <Row>
              <Announcement announcement={left} />
              <Announcement announcement={right} />
            </Row>
          )}
        />
      </Tap>
      {premiumOffered && (
        <Tap label="价格查询" onPress={() => openPriceInquiry(showPremiumPrompt)} style={styles.inquiry}>
          <Poster
            paint="gold"
            icon={ChartNoAxesCombined}
            size={28}
            title="价格查询"
            text="每日行情"
            low
            style={Helpers.fill}
          />
        </Tap>
      )}
    </Card>
  )
}

function Announcement({announcement}: {announcement?: PortalAnnouncement}) {
  // A pair may lack its right half. The empty column still fills its share of the row, so the left
  // announcement keeps half the width instead of stretching.
  if (!announcement) return <Column fill />
  const {onShelfTime, goodsName, aucTurnover, unitName} = announcement
  return (
    <Column fill gap={1}>
      <Text size="small" color="gray9" lines={1}>
        {withoutYear(onShelfTime)}
      </Text>
      <Text color="word" bold lines={1}>
        {goodsName}
      </Text>
      <Text size="small" color="mainTone" lines={1}>
        {aucTurnover}
        {unitName || '套'}
      </Text>
    </Column>
  )
}

/**
 * The notices take whatever width the 96 of the inquiry leaves. Without the poster they fill the
 * card, with no other change to the layout.
 */
const styles = StyleSheet.create({
  box: {flexDirection: 'row', paddingVertical: 10, paddingRight: 10},
  notices: {flex: 1, gap: 4, paddingTop: 2},
  inquiry: {width: 96},
})
