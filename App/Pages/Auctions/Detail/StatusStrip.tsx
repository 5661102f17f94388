import type {ComponentProps} from 'react'
import {StyleSheet, View} from 'react-native'
import {PriceText} from '@/Components/Lot/PriceText'
import {Gradient} from '@/Kit/Gradient'
import {Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {NewCountDown} from '@/Pages/Auctions/Live/NewCountDown'
import {type AuctionDetail, AuctionStatus, OfferStatus} from '@/Service/records/auction'
import type {Price} from '@/Service/records/lot'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {isAbsent} from '@/Utils/absent'
import {hearsLastMinute, isExtended, isLive} from './rules'

type Look = {from: string; to: string; pale: string}

const running: Look = {from: Colors.red, to: '#FF6A3D', pale: Colors.paleRed}
const ended: Look = {from: '#6B7685', to: '#98A2B0', pale: '#E9ECF1'}
const looks: Record<number, Look> = {
  [AuctionStatus.notStarted]: {from: Colors.green, to: '#3CB7BE', pale: Colors.paleGreen},
  [AuctionStatus.bidding]: running,
  [AuctionStatus.paused]: running,
  [AuctionStatus.closing]: {from: Colors.mainTone, to: Colors.brightBlue, pale: Colors.paleBlue},
}

const words: Record<number, string | undefined> = {
  [OfferStatus.closing]: '结果生成中',
  [OfferStatus.unsold]: '流拍',
  [OfferStatus.withdrawn]: '已撤回',
  [OfferStatus.takenOff]: '已下架',
}

type Props = {auction: AuctionDetail; deadline?: number; remainDelayCount?: number}

/** The start price and the count-down. */
export function StatusStrip({auction, deadline, remainDelayCount}: Props) {
  return (
    <StatusBand
      status={auction.status}
      label="起始价"
      price={auction.unitPrice}
      tag={isExtended(auction, remainDelayCount) ? '延时阶段' : undefined}
      word={isLive(auction) ? undefined : (words[auction.status] ?? '已结束')}
      deadline={deadline}
      warns={hearsLastMinute(auction)}
    />
  )
}

type BandProps = ComponentProps<typeof NewCountDown> & {
  label: string
  /** Absent while it is not known. */
  price?: Price
  tag?: string
  /** With either, no count-down. */
  word?: string
  time?: string
}

/** A price and the time, in the colour of the auction's status. */
export function StatusBand({label, price, tag, word, time, ...countDown}: BandProps) {
  const {from, to, pale} = looks[countDown.status] ?? ended
  return (
    <Row gap={0} align="stretch" style={[styles.strip, {backgroundColor: pale}]}>
      <View role="group" aria-label={label} style={styles.price}>
        <Gradient from={from} to={to} />
        <Row gap={6}>
          <Text size="small" color="white">
            {label}
          </Text>
          {tag ? <Tag text={tag} tone="red" /> : null}
        </Row>
        {isAbsent(price) ? (
          <Text size="title" color="white">
            --
          </Text>
        ) : (
          <PriceText amount={price} color="white" />
        )}
      </View>
      <View style={[Helpers.center, styles.time]}>
        {word ? (
          <Text size="regular" bold style={{color: from}}>
            {word}
          </Text>
        ) : null}
        {time ? (
          <Text size="small" color="gray6">
            {time}
          </Text>
        ) : null}
        {!word && !time && <NewCountDown {...countDown} />}
      </View>
    </Row>
  )
}

const styles = StyleSheet.create({
  strip: {height: 58},
  price: {flexGrow: 1, justifyContent: 'center', paddingLeft: Metrics.padding, paddingRight: 6},
  time: {width: 188, flexShrink: 1},
})
