import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {StyleSheet} from 'react-native'
import {AuctionRow} from '@/Components/Lot/AuctionRow'
import {useLoad} from '@/Data/useLoad'
import {Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {Side} from '@/Service/records/common'
import type {TodayAuctionItem} from '@/Service/records/today'
import {useFocused} from '@/State/focus'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {DayList} from './DayList'
import {joinGroups} from './rules'

const endpoints = {buy: 'getTodayBuyer', sale: 'getTodaySaler'} as const

export function TodayBidding({side}: {side: Side}) {
  const focused = useFocused()
  const auctions = useLoad({key: side, load: () => Api.Auction[endpoints[side]]({aucDay: '1'})})
  return (
    <DayList
      loaded={auctions}
      rows={joinGroups(auctions.data ?? {})}
      card={lot => (
        <AuctionRow
          id={lot.aucId}
          title={lot.goodsName}
          count={lot.aucTurnover}
          price={lot.unitPrice}
          lot={lot}
          onDue={() => focused && auctions.reload()}>
          <SellerLine lot={lot} />
        </AuctionRow>
      )}
    />
  )
}

function SellerLine({lot: {entId, entName, entLogo, projectName}}: {lot: TodayAuctionItem}) {
  return (
    <Row spread style={[styles.line, Helpers.lineAbove]}>
      <Tap onPress={() => navigator.navigate('EnterpriseDetail', {item: {entId}})} style={styles.seller}>
        <Picture url={entLogo} standIn="head" size={20} radius={10} />
        <Text size="note" color="word" lines={1}>
          {entName}
        </Text>
        <ChevronRight size={14} color={Colors.gray9} />
      </Tap>
      {projectName ? (
        <Text size="small" color="gray9" lines={1} style={styles.project}>
          {projectName}
        </Text>
      ) : null}
    </Row>
  )
}

const styles = StyleSheet.create({
  line: {marginHorizontal: 10},
  seller: {flex: 1, height: Metrics.touch, flexDirection: 'row', alignItems: 'center', gap: 6},
  project: {maxWidth: '35%'},
})
