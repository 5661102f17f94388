import {StyleSheet, View} from 'react-native'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {useIsNarrow} from '@/Kit/useColumnWidth'
import type {Price} from '@/Service/records/lot'
import {Colors} from '@/Theme/Colors'
import {isHidden, yuan} from '@/Utils/format'

export const bidRowHeight = 40

/** How the marks look: the colour of a leading bid's, the text of any other's. */
export type MarkLook = {leadColor: string; out: string}

const auctionLook: MarkLook = {leadColor: '#F98700', out: '出局'}

/** Plain values, not the pushed record: a row whose bid is unchanged is not drawn again. */
type Props = {
  /** Without it the row has no mark. */
  leading?: boolean
  markLook?: MarkLook
  name: string
  price: Price
  quantity: string
  time: string
  onHiddenPrice: () => unknown
}

export function BidRow({leading, markLook = auctionLook, name, price, quantity, time, onHiddenPrice}: Props) {
  // On a narrow phone the day stands above the time, to leave room for the name.
  const when = useIsNarrow() ? time.replace(' ', '\n') : time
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
          style={[bidColumns.mark, styles.mark, leading && {backgroundColor: markLook.leadColor}]}>
          {leading ? '领先' : markLook.out}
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
        {when}
      </Text>
    </View>
  )
}

export const bidColumns = StyleSheet.create({
  row: {height: bidRowHeight, flexDirection: 'row', alignItems: 'center', gap: 6},
  mark: {width: 32},
  price: {minWidth: 62},
  quantity: {minWidth: 46, flexShrink: 0},
})

const styles = StyleSheet.create({
  mark: {paddingVertical: 2, borderRadius: 4, overflow: 'hidden', backgroundColor: Colors.ground},
  time: {marginLeft: 4},
  digits: {fontVariant: ['tabular-nums']},
})
