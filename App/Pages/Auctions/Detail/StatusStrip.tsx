import {StyleSheet, View} from 'react-native'
import {NewCountDown} from '@/Components/Live/NewCountDown'
import {PriceText} from '@/Components/Lot/PriceText'
import {Gradient} from '@/Kit/Gradient'
import {Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {type AuctionDetail, AuctionStatus} from '@/Service/records/auction'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {isExtended, mayBid} from './rules'

type Look = {from: string; to: string; pale: string; word?: string}

const running: Look = {from: Colors.red, to: '#FF6A3D', pale: Colors.paleRed}
const ended: Look = {from: '#6B7685', to: '#98A2B0', pale: '#E9ECF1', word: '已结束'}
const looks: Record<number, Look> = {
  [AuctionStatus.notStarted]: {from: Colors.green, to: '#3CB7BE', pale: Colors.paleGreen},
  [AuctionStatus.bidding]: running,
  [AuctionStatus.paused]: running,
  [AuctionStatus.closing]: {from: Colors.mainTone, to: Colors.brightBlue, pale: Colors.paleBlue, word: '结果生成中'},
}

type Props = {auction: AuctionDetail; deadline?: number; remainDelayCount?: number}

/** The start price and the count-down, in the colour of the auction's status. */
export function StatusStrip({auction, deadline, remainDelayCount}: Props) {
  const {from, to, pale, word} = looks[auction.status] ?? ended
  const warns = mayBid(auction) || is(auction.loginEntId, auction.entId)
  return (
    <Row gap={0} align="stretch" style={[styles.strip, {backgroundColor: pale}]}>
      <View style={styles.price}>
        <Gradient from={from} to={to} />
        <Row gap={6}>
          <Text size="small" color="white">
            起始价
          </Text>
          {isExtended(auction, remainDelayCount) && <Tag text="延时阶段" tone="red" />}
        </Row>
        <PriceText amount={auction.unitPrice} color="white" />
      </View>
      <View style={[Helpers.center, styles.time]}>
        {word ? (
          <Text size="regular" bold style={{color: from}}>
            {word}
          </Text>
        ) : (
          <NewCountDown status={auction.status} deadline={deadline} warns={warns} />
        )}
      </View>
    </Row>
  )
}

const styles = StyleSheet.create({
  strip: {height: 58},
  price: {flexGrow: 1, justifyContent: 'center', paddingLeft: Metrics.padding, paddingRight: 6},
  time: {width: 188, flexShrink: 1},
})
