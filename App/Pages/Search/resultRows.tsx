/*
 * Picks the row for a lot by the name that nameOf gives its bizType. Matches and feed share the
 * listing card but differ for auctions and purchases. In both, the default branch stands for a
 * purchase.
 */
import {StyleSheet, View} from 'react-native'
import {AuctionRow} from '@/Components/Lot/AuctionRow'
import {LotCard} from '@/Components/Lot/LotCard'
import {Card} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {BizType} from '@/Service/records/common'
import type {BizInfoItem} from '@/Service/records/search'
import {nameOf} from '@/Utils/codes'

/** A lot that matches the search. */
export function MatchRow({item, onDue}: {item: BizInfoItem; onDue: () => unknown}) {
  // Only the auction row takes onDue; the other kinds leave it unused.
  switch (nameOf(item.bizType, BizType)) {
    case 'listing':
      return <LotCard kind="listing" lot={item} />
    case 'auction':
      // An empty goodsName also falls back to the category's name, because of || instead of ??.
      return (
        <AuctionRow
          id={item.bizId}
          title={item.goodsName || item.catName}
          count={item.count}
          price={item.price}
          lot={item}
          onDue={onDue}
        />
      )
    // Also reached by a bizType that is neither listing nor auction, which is then marked 采购.
    default:
      return (
        <View>
          <LotCard kind="purchase" lot={item} />
          <View style={styles.mark}>
            <Tag text="采购" tone="orange" />
          </View>
        </View>
      )
  }
}

/** A lot of the feed under the matches. */
export function FeedRow({item}: {item: BizInfoItem}) {
  // An auction is a LotCard here, so the feed needs no onDue.
  switch (nameOf(item.bizType, BizType)) {
    case 'listing':
      return <LotCard kind="listing" lot={item} />
    case 'auction':
      return <LotCard kind="auction" lot={item} />
    default:
      return (
        <Card>
          <Text color="gray6">采购</Text>
        </Card>
      )
  }
}

/**
 * The mark lies over the card's corner; without pointerEvents none it would catch taps meant for
 * the card.
 */
const styles = StyleSheet.create({
  mark: {position: 'absolute', top: 14, left: 14, pointerEvents: 'none'},
})
