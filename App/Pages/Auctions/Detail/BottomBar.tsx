import {StyleSheet} from 'react-native'
import {ShareButton} from '@/Components/Lot/ShareButton'
import {Button} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Barred, SignUpButtons} from '@/Pages/Auctions/SignUp/SignUpButtons'
import {useSignUpGate} from '@/Pages/Auctions/SignUp/useSignUpGate'
import type {AuctionDetail} from '@/Service/records/auction'
import {CodeOf, type EntAndContact} from '@/Service/records/lot'
import {useCan, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {formatNum} from '@/Utils/format'
import {posterOf} from './auctionTerms'
import {jumpNotice} from './notices'
import {ResponseTime} from './ResponseTime'
import {mayOfferPrice} from './rights'
import {mayBid} from './rules'

type Props = {auction: AuctionDetail; seller?: EntAndContact; lastTimePrice: number; onBid: () => unknown}

export function BottomBar({auction, seller, lastTimePrice, onBid}: Props) {
  const can = useCan()
  const user = useUser()
  const bids = mayOfferPrice(auction, user, can)
  const signNow = useSignUpGate(auction)
  return (
    <>
      {bids && <ResponseTime />}
      <Row>
        <ShareButton bizId={auction.aucId} bizType={CodeOf.auction} poster={posterOf(auction, seller)} codeOptional />
        <NoticeButton aucId={auction.aucId} />
        <SignUpButtons auction={auction} signNow={signNow} />
        {bids ? <BidButton lastTimePrice={lastTimePrice} onBid={onBid} /> : mayBid(auction) && <Barred />}
      </Row>
    </>
  )
}

export const NoticeButton = ({aucId}: {aucId: number}) => (
  <Button text="竞买公告" look="hollow" onPress={() => jumpNotice(aucId)} style={styles.notice} />
)

export function BidButton({lastTimePrice, onBid}: Pick<Props, 'lastTimePrice' | 'onBid'>) {
  return (
    <Tap label="立即出价" harmless onPress={onBid} style={[Helpers.center, styles.bid]}>
      <Text size="large" color="white" bold>
        立即出价
      </Text>
      {lastTimePrice > 0 && (
        <Text size="tiny" color="white" lines={1}>{`上一次出价${formatNum(lastTimePrice)}元`}</Text>
      )}
    </Tap>
  )
}

const styles = StyleSheet.create({
  // Fills the bar when it stands alone, and hardly grows beside another button.
  notice: {flexGrow: 1},
  bid: {
    flexGrow: 100,
    flexShrink: 1,
    paddingHorizontal: 10,
    height: Metrics.touch,
    borderRadius: 22,
    backgroundColor: Colors.mainTone,
  },
})
