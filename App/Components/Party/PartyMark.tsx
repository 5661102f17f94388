/*
 * Draws a side's round badge, picking character and colour by `side`.
 */
import {StyleSheet} from 'react-native'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import {Colors} from '@/Theme/Colors'

/** The round badge of the buyer or the seller. */
export function PartyMark({side}: {side: Side}) {
  return (
    <Text color="white" align="center" bold style={[styles.mark, styles[side]]}>
      {side === 'buy' ? '买' : '卖'}
    </Text>
  )
}

/**
 * Line height equals width and the radius is half of it, which makes the circle; `buy` and `sale`
 * must match the values of `Side`.
 */
const styles = StyleSheet.create({
  mark: {width: 32, lineHeight: 32, borderRadius: 16, overflow: 'hidden'},
  buy: {backgroundColor: Colors.orange},
  sale: {backgroundColor: Colors.mainTone},
})
