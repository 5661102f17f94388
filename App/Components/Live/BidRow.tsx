/*
 * Draws one bid as a row of a list: an optional mark, the name, the price, the quantity and the
 * time. The name takes the width that the others leave. A price that `isHidden` recognises can be
 * tapped and calls `onHiddenPrice`, while any other is mere text. `bidColumns` is exported with
 * the row's measures, so that other rows can line up with it.
 */
import {StyleSheet, View} from 'react-native'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Price} from '@/Service/records/lot'
import {Colors} from '@/Theme/Colors'
import {isHidden, yuan} from '@/Utils/format'

/**
 * The row has this height whatever its texts are, so 5 rows take 200.
 */
export const bidRowHeight = 40

/** Plain values, not the pushed record: a row whose bid is unchanged is not drawn again. */
type Props = {
  /** Without it the row has no mark. */
  leading?: boolean
  /** The mark of a bid that does not lead. */
  outMark?: string
  name: string
  price: Price
  quantity: string
  time: string
  /**
   * A new function at each drawing would count as a changed value, so the caller should keep
   * passing the same one.
   */
  onHiddenPrice: () => unknown
}

/**
 * `leading` has three states: left out it draws no mark, true draws "领先", and false draws
 * `outMark`. False is therefore not the same as leaving it out.
 */
export function BidRow({leading, outMark = '出局', name, price, quantity, time, onHiddenPrice}: Props) {
  // Made once for both branches below, so that a hidden price and a shown one align alike.
  const priceText = (
    <Text size="note" color="red" align="right" bold lines={1} style={styles.digits}>
      {yuan(price)}
    </Text>
  )
  return (
    <View role="listitem" style={bidColumns.row}>
      {leading !== undefined && (
        <Text
          size="tiny"
          color={leading ? 'white' : 'gray9'}
          align="center"
          bold={leading}
          style={[bidColumns.mark, styles.mark, leading && styles.leading]}>
          {leading ? '领先' : outMark}
        </Text>
      )}
      <Text size="small" color={leading ? 'word' : 'gray6'} fill lines={1}>
        {name}
      </Text>
      {isHidden(price) ? (
        <Tap onPress={onHiddenPrice} hitSlop={13} style={bidColumns.price}>
          {priceText}
        </Tap>
      ) : (
        <View style={bidColumns.price}>{priceText}</View>
      )}
      <Text size="small" color="gray6" align="right" lines={1} style={bidColumns.quantity}>
        {quantity}
      </Text>
      <Text size="small" color="gray9" align="right" style={[styles.time, styles.digits]}>
        {time}
      </Text>
    </View>
  )
}

/**
 * Price and quantity have least widths, not fixed ones: a longer figure widens its column at the
 * cost of the name.
 */
export const bidColumns = StyleSheet.create({
  row: {height: bidRowHeight, flexDirection: 'row', alignItems: 'center', gap: 6},
  mark: {width: 32},
  price: {minWidth: 62},
  quantity: {minWidth: 46, flexShrink: 0},
})

/**
 * Digits of equal width keep prices and times in line from row to row. `leading` is applied after
 * `mark`, so its background wins.
 */
const styles = StyleSheet.create({
  mark: {paddingVertical: 2, borderRadius: 4, overflow: 'hidden', backgroundColor: Colors.ground},
  leading: {backgroundColor: '#F98700'},
  time: {marginLeft: 4},
  digits: {fontVariant: ['tabular-nums']},
})
