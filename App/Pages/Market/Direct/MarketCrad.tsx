/*
 * Draws one lot of the direct-purchase market as a card for a two-column grid. The lot gives
 * picture, name, unit, fee and province, while the face gives what differs between auctions and
 * fixed-price listings: the price, the status strip, the watcher line and the screen that a tap
 * opens. The card itself thus needs no knowledge of which kind it shows.
 */
import {StyleSheet} from 'react-native'
import {shortProvince} from '@/Components/Lot/cardFace'
import {Place} from '@/Components/Lot/Place'
import {TaxTag} from '@/Components/Lot/TaxTag'
import {buyerFee} from '@/Components/Lot/terms'
import {Column, Divider, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {Picture} from '@/Kit/Picture'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {navigator} from '@/State/navigator'
import {Colors, tones} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {joined, phrase} from '@/Utils/words'
import type {MarketFace, MarketLot} from './marketCards'

export function MarketCrad({lot, face}: {lot: MarketLot; face: MarketFace}) {
  const {opens, price, least, taxPriceFlag, strip, watchers} = face
  // For a gray strip `ended` comes last in the style array and so overrides the tone's own
  // background. The watcher line ends in null instead of using &&, because a bare 0 or empty text
  // would otherwise land in a Column, and React Native accepts text only inside Text.
  return (
    <Tap role="link" onPress={() => navigator.open(opens)} style={styles.card}>
      <Picture url={lot.coverImgUrl} radius={0} style={styles.cover} />
      {strip && (
        <Text
          size="small"
          align="center"
          lines={1}
          style={[styles.strip, tones[strip.tone], strip.tone === 'gray' && styles.ended]}>
          {strip.text}
        </Text>
      )}
      <Column gap={6} style={styles.words}>
        <Row gap={4}>
          <TaxTag flag={taxPriceFlag} />
          <Text color="word" bold fill>
            {lot.goodsName}
          </Text>
        </Row>
        <Tag text={joined(' | ', '买家服务费', buyerFee(lot))} tone="red" />
        <Row gap={2} align="baseline" wrap>
          <Money amount={price} size="regular" color="market" />
          <Text size="tiny" color="market">
            {phrase('元/', lot.unitName)}
          </Text>
        </Row>
        <Row gap={2} spread wrap>
          <Text size="small" color="gray9">
            {least}
          </Text>
          <Place name={shortProvince(lot.province)} />
        </Row>
        {watchers ? (
          <>
            <Divider />
            <Text size="small" color="gray9">
              {watchers}
            </Text>
          </>
        ) : null}
      </Column>
    </Tap>
  )
}

/**
 * The cover is square-cornered, so overflow hidden is what rounds it to the card. Its height
 * follows the width: 160 wide gives 120 high, and cards keep their layout before the picture has
 * loaded.
 */
const styles = StyleSheet.create({
  card: {flexGrow: 1, borderRadius: Metrics.radius, overflow: 'hidden', backgroundColor: Colors.white},
  cover: {width: '100%', aspectRatio: 4 / 3},
  strip: {paddingVertical: 4},
  // The usual grey is the ground's, and would read as a gap in the card.
  ended: {backgroundColor: '#E4E8EE'},
  words: {padding: 10},
})
